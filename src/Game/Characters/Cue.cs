using Pemko.Engine.Resources.Templates;

namespace Pemko.Game.Characters;

/// <summary>What is heard when a character begins an animation, or at a named moment of one.</summary>
public sealed class Cue : Component, IChecked
{
    int? turn;

    public string Animation { get; set; } = "";
    public string Moment { get; set; } = "";

    /// <summary>Several take turns; any of them begins.</summary>
    public List<SoundClip> Clips { get; set; } = [];

    /// <summary>It sounds from here, whoever speaks. None: the <see cref="Companion"/> says it.</summary>
    public SoundSource? Source { get; set; }

    Skeleton Skeleton => Object.Need<Skeleton>();

    protected override void OnCreated()
    {
        if (Animation != "") Skeleton.Started += name => Answer(name, Animation);
        if (Moment != "") Skeleton.Happened += name => Answer(name, Moment);
    }

    IEnumerable<string> IChecked.FindFaults()
    {
        if (Animation != "" && !Skeleton.Has(Animation)) yield return $"{Skeleton.Rig} can't do \"{Animation}\"";
    }

    void Answer(string name, string awaited)
    {
        if (name != awaited || !Enabled) return;
        turn = turn + 1 ?? World.Random.Next(Clips.Count);
        var clip = Clips[turn.Value % Clips.Count];
        if (Source is { } source) source.PlayOneShot(clip);
        else Object.Need<Companion>().CallOut(clip);
    }
}
