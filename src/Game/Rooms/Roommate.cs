using Pemko.Game.Characters;

namespace Pemko.Game.Rooms;

/// <summary>Someone at home in the rooms: breathes, blinks, and says the next of its lines when it is tapped. The voice of each line stands in the template.</summary>
public class Roommate : Companion
{
    int turn;
    Roommate[] others = [];

    /// <summary>Animations with which it answers, in turn. "a + b": one after the other.</summary>
    public List<string> Lines { get; set; } = [];

    /// <summary>What it does again and again while nobody wants anything of it.</summary>
    public List<string> Idles { get; set; } = ["Idle", "Idle", "Idle_EB"];

    /// <summary>Nobody wants anything of it just now.</summary>
    internal bool IsFree { get; private set; }

    /// <summary>At home they may all speak at once.</summary>
    internal override void CallOut(SoundClip clip) => Say(clip);

    internal void Hush() => Voice.Stop();

    internal void Answer() => Say(Lines[turn++ % Lines.Count]);

    internal void AnswerAnything() => Say(World.Random.AnyOf(Lines));

    /// <summary>Breaks off whatever it does or says.</summary>
    internal void Settle()
    {
        if (IsFree) return;
        Voice.Stop();
        Perform(Waiting());
    }

    protected override void OnStarted()
    {
        others = [.. PemkoRoomRewamp.Instance!.Object.GetInChildren<Roommate>().Where(one => one != this)];
        Object.Need<Watching>().Speaker = () => others.FirstOrDefault(one => one.Voice.IsPlaying)?.Skeleton;
        Perform(Waiting());
    }

    protected sealed override IEnumerable<string> Waiting()
    {
        IsFree = true;
        try
        {
            foreach (var animation in Live()) yield return animation;
        }
        finally { IsFree = false; }
    }

    void Say(string line) => Perform(line.Split(" + "));

    /// <summary>Never ends.</summary>
    protected virtual IEnumerable<string> Live()
    {
        while (true)
            foreach (var idle in Idles) yield return idle;
    }
}
