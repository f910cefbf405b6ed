using Pemko.Game.Characters;
using Pemko.Game.Shell;

namespace Pemko.Game.Garden;

/// <summary>A red egg with a face. Tapped, it dances, spins until it is dizzy, jumps or pulls a face, in turn; with a friend it sings.</summary>
public sealed class GardenEggControl : Component, IPointerClick
{
    const int Rounds = 3;

    static readonly string[][] reactions =
    [
        ["Garden/Red_Egg_Dance_2_Hand_P", .. Enumerable.Repeat("Garden/Red_Egg_Dance_2_Hand", Rounds), "Garden/Red_Egg_Dance_2_Hand_R"],
        ["Garden/Red_Egg_Dizziling_P", .. Enumerable.Repeat("Garden/Red_Egg_Dizziling", Rounds), "Garden/Red_Egg_Dizziling_R"],
        ["Garden/Red_Egg_Jump_Happy"],
        ["Garden/Red_Egg_Funny_Face_With_Hand", "Garden/Red_Egg_Funny_Face_With_Hand_R"],
    ];

    readonly HashSet<string> said = [];
    Performance performance = null!;
    CharacterDragControl? singer;
    int next;

    Skeleton Skeleton => field ??= Object.Need<Skeleton>();

    public bool IsBusy { get; private set; }

    public void OnPointerClick(PointerData pointer)
    {
        if (IsBusy || !InputController.canInput) return;
        performance.Begin(React(reactions[next]));
        next = (next + 1) % reactions.Length;
    }

    /// <summary>Sings a verse with the voice of its friend.</summary>
    internal void Sing(string verse, CharacterDragControl friend)
    {
        performance.Begin(Sing(verse));
        (singer, Skeleton.Voice) = (friend, friend.Voice);
    }

    /// <summary>The song is over. After one that was broken off it begins its answers anew.</summary>
    internal void Rest(bool isBrokenOff)
    {
        if (isBrokenOff) next = 0;
        performance.Begin(Idle());
    }

    protected override void OnCreated()
    {
        performance = new(Skeleton, Idle);
        Skeleton.Happened += OnMoment;
    }

    protected override void OnStarted() => performance.Begin(Idle());

    protected override void OnDestroyed() => performance.End();

    static IEnumerable<string> Idle() => [.. Enumerable.Repeat("Garden/Red_Egg_Idle", 4), "Garden/Red_Egg_Idle_EB"];

    IEnumerable<string> Sing(string verse)
    {
        IsBusy = true;
        try { yield return verse; }
        finally { Finish(); }
    }

    IEnumerable<string> React(string[] clips)
    {
        IsBusy = true;
        (Skeleton.Voice, Skeleton.SharesVoice) = (AudioControlNewCC.Instance!.Effects, true);
        try
        {
            foreach (var clip in clips) yield return clip;
        }
        finally { Finish(); }
    }

    void Finish()
    {
        (IsBusy, singer, Skeleton.Voice, Skeleton.SharesVoice) = (false, null, null, false);
        said.Clear();
    }

    /// <summary>Clips that repeat say their words once.</summary>
    void OnMoment(string name)
    {
        if (said.Add(name) && World.View.Shows(Object)) AudioControlNewCC.Instance?.Play(name, singer);
    }
}
