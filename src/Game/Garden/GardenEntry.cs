using System.Numerics;

namespace Pemko.Game.Garden;

/// <summary>
/// How the garden begins: Pemko runs out of his house, comes to the bench and calls Zuli, who is there already. On the first visit a hand shows then how friends are
/// carried to a toy, until the child does so.
/// </summary>
public sealed class GardenEntry : Component
{
    const string KnowsCarrying = "IsIntroHandhelp";

    /// <summary>From the door to the bench, at the pace of his steps.</summary>
    const float WalkSeconds = 3, SkidSeconds = .4f, Scrolled = 250;
    static readonly Vector2 Door = new(300, -150), Start = new(650, 0), Beside = new(900, 0);

    /// <summary>The inside of the house, through which he runs.</summary>
    public SceneObject Room { get; set; } = null!;
    public SceneObject RunsFrom { get; set; } = null!;
    public SceneObject White { get; set; } = null!;
    public SceneObject Hand { get; set; } = null!;
    public SceneObject HelpTarget { get; set; } = null!;

    /// <summary>A child has carried a friend before.</summary>
    internal static bool IsCarryingKnown
    {
        get => World.Current.Preferences.GetInt(KnowsCarrying) == 1;
        set => World.Current.Preferences.SetInt(KnowsCarrying, value ? 1 : 0);
    }

    BackGroundMoving Garden => field ??= Object.Need<BackGroundMoving>();

    CharacterDragControl Pemko => Garden.Pemko;

    CharacterDragControl Zuli => Garden.Zuli;

    protected override void OnStarted()
    {
        White.AnimateOpacity(0, 1.5f).Delay(.2f).OnComplete(() => White.Active = false);
        Zuli.Do(LookOut());
        Pemko.Do(ComeIn());
    }

    /// <summary>She waits for him, as long as nobody carries him away.</summary>
    IEnumerable<string> LookOut()
    {
        Zuli.StandInGarden(Garden.Grounds[^1]);
        Zuli.Object.AnchoredPosition = Beside with { Y = Garden.Grounds[^1].Y };
        Zuli.CurrentStatus = Status.Intro;
        yield return "Look_Right/ZD_N_Look_Right_P";
        while (Pemko.CurrentStatus == Status.Intro) yield return "Look_Right/ZD_N_Look_Right";
    }

    IEnumerable<string> Answer()
    {
        Zuli.CurrentStatus = Status.Intro;
        yield return "Vocals/ZD_Hey_Zuli";
        yield return "Vocals/ZD_yes_Pemko _ZULI";
    }

    IEnumerable<string> ComeIn()
    {
        Pemko.CurrentStatus = Status.Intro;
        using (Garden.HoldScroll())
        {
            Pemko.SitOn(RunsFrom, default, 1.25f);
            Pemko.Say("lets_go_Starting");
            Pemko.Object.AnimateAnchoredX(Garden.ViewWidth / 2, 1.5f).Delay(.2f).Ease(Ease.QuadIn);
            yield return "Toy_Garden/Running_Going_To Garden";
            AudioControlNewCC.Instance?.StartBackgroundAudioClip();
            var ground = Garden.Grounds[^1];
            Pemko.StandInGarden(ground);
            Room.Active = false;
            (Pemko.Object.AnchoredPosition, Pemko.Object.Scale) = (Door, new(.88f));
            yield return "Common/Happy_Walk/Pe_Idle_To_Happy_Walk_Left";
            Pemko.Object.AnimateAnchoredPosition(Start with { Y = ground.Y }, WalkSeconds).Ease(Ease.Linear);
            Pemko.Object.AnimateScale(ground.Size, WalkSeconds).Ease(Ease.Linear);
            Garden.ScrollTo(Scrolled, WalkSeconds);
            for (double end = World.Clock.Now + WalkSeconds - SkidSeconds; World.Clock.Now < end;) yield return "Common/Happy_Walk/Pe_Happy_Walk_Left";
            yield return "Common/Happy_Walk/Pe_Happy_Walk_Left_R";
        }
        yield return "Pe_Hi_Im_Pemko";
        if (Zuli.CurrentStatus == Status.Intro) Zuli.Do(Answer());
        yield return "Vocals/Pe_Hey_Zuli";
        if (!IsCarryingKnown) StartRoutine(ShowCarrying());
    }

    IEnumerator<Wait> ShowCarrying()
    {
        var (waits, holds, him) = (Hand.Need("Hand-1"), Hand.Need("Hand-2"), Hand.Need("Held"));
        yield return Wait.Seconds(1);
        while (!IsCarryingKnown)
        {
            Hand.Active = true;
            Hand.AnchoredPosition = Pemko.Place + new Vector2(20, 90);
            Hold(false);
            yield return Wait.Seconds(.2f);
            Hold(true);
            Hand.AnimateAnchoredPosition(Garden.PlaceOf(HelpTarget) + new Vector2(0, 120), 2).Ease(Ease.SineInOut).OnComplete(() => Hold(false));
            double next = World.Clock.Now + 3;
            yield return Wait.Until(() => IsCarryingKnown || World.Clock.Now >= next);
        }
        Hand.Active = false;

        void Hold(bool yes) => (waits.Active, holds.Active, him.Active) = (!yes, yes, yes);
    }
}
