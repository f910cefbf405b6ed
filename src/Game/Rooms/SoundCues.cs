namespace Pemko.Game.Rooms;

/// <summary>What is heard when a character begins an animation, or at a named moment of it. Several clips for one name take turns.</summary>
public sealed class SoundCues : Component
{
    readonly Dictionary<string, int> turns = [];

    public List<string> At { get; set; } = [];

    /// <summary>The clip for each name.</summary>
    public List<SoundClip> Clips { get; set; } = [];

    /// <summary>His voice, if his mouth should move with it.</summary>
    public SoundSource Source { get; set; } = null!;

    protected override void OnCreated()
    {
        var character = Object.Need<Skeleton>();
        character.Started += Play;
        character.Happened += Play;
    }

    void Play(string name)
    {
        var clips = Clips.Where((_, i) => At[i] == name).ToList();
        if (clips.Count == 0) return;
        int turn = turns.GetValueOrDefault(name);
        turns[name] = turn + 1;
        Source.PlayOneShot(clips[turn % clips.Count]);
    }
}
