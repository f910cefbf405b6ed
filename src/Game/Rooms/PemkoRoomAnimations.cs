using Pemko.Game.Home;
using Pemko.Game.Shell;
using Pemko.Game.Shell.Keys;

namespace Pemko.Game.Rooms;

/// <summary>
/// Pemko's own room, from which he walks to his family and his friends. The three rooms lie in one strip, which moves along with him.
/// </summary>
public sealed partial class PemkoRoomAnimations : LiveInstance<PemkoRoomAnimations>
{
    const float Late = .75f, ShortWalk = 3.8f, LongWalk = 7.1f, LastSteps = .5f, StripFollows = .3f, BarTime = 1, BarHeight = 150;

    /// <summary>So fast he steps that his feet stay where he sets them.</summary>
    const float Stride = 1.5f;

    /// <summary>He and the rooms set off softly and come to rest with his last steps.</summary>
    static readonly ValueCurve pace = ValueCurve.Parse("0,0 0.12,0.0682,quad-in 0.88,0.9318,linear 1,1,quad-out");

    SideRoom? present;
    float home;

    public PemkoRoomCharacterAnimations Pemko { get; set; } = null!;
    public FamilyRoomAnimations Family { get; set; } = null!;
    public FreindsRoomAnimations Friends { get; set; } = null!;

    public RoomStrip Strip { get; set; } = null!;

    /// <summary>Family, friends, dance, instruments and balls.</summary>
    public SceneObject PemkoRoomBottompanel { get; set; } = null!;

    /// <summary>What lies in his own room.</summary>
    public SceneObject Own { get; set; } = null!;

    /// <summary>What keys reach in every room: the way out, and the bars, of which one is up.</summary>
    public List<SceneObject> Everywhere { get; set; } = [];

    /// <summary>Light out of which the child came, and through which it goes home.</summary>
    public Light Whitetransition { get; set; } = null!;

    /// <summary>His steps.</summary>
    public SoundSource HappyWalk { get; set; } = null!;

    internal PresentRoom PemkoState => present?.Room ?? PresentRoom.PemkoRoom;

    public void OnClickOfFamilyButton(SceneObject button) => this.AnswerPress(button, () => StartRoutine(Walk(Family)), after: Late);

    public void OnClickOfFriendsButton(SceneObject button) => this.AnswerPress(button, () => StartRoutine(Walk(Friends)), after: Late);

    /// <summary>Out of the room in which he stands: home to his own, and from there to the home screen.</summary>
    public void OnCloseButtonPressed(SceneObject button)
    {
        if (present == null) this.AnswerPress(button, () => StartRoutine(GoHome()));
        else this.AnswerPress(button, () => StartRoutine(Walk(null)), after: Late);
    }

    protected override void OnStarted()
    {
        home = Pemko.Object.AnchoredPosition.X;
        Pemko.Object.Need<PemkoTouchController>().Touched += () =>
        {
            CancelCall(LaughAtMonkey);
            present?.Interrupt();
        };
        LeadKeys();
    }

    /// <summary>They stay in the room in which he stands.</summary>
    void LeadKeys() =>
        Object.Need<ExplicitKeyboardNavigation>().Controls = [.. Everywhere.Append(present?.Object ?? Own).SelectMany(place => place.GetInChildren<Selectable>())];

    IEnumerator<Wait> GoHome()
    {
        using var rest = InputController.Instance.Hold();
        yield return Wait.For(StartRoutine(Whitetransition.Grow()));
        if (StackManager.Instance.IsInFront(Object))
        {
            StackManager.Instance.OnBackButtonPressed(true);
            if (StackManager.Instance.IsHomeInFront) MainScreen.Instance!.RoomLight.Shrink();
        }
        else Whitetransition.Shrink();          // a message has opened meanwhile
    }

    IEnumerator<Wait> Walk(SideRoom? to)
    {
        if (to == present) yield break;
        using var rest = InputController.Instance.Hold();
        float seconds = present != null && to != null ? LongWalk : ShortWalk;
        float target = to == null ? home : to.Centre + to.PemkoStands;
        var side = target > Pemko.Object.AnchoredPosition.X ? "Left" : "Right";     // his own left lies on the child's right

        if (present == null) PemkoRoomBottompanel.AnimateAnchoredY(-BarHeight, BarTime);
        else present.Leave();
        to?.Expect();

        Begin(Steps(side));
        Pemko.Skeleton.TimeScale = Stride;
        HappyWalk.Play();
        Pemko.Object.AnimateAnchoredX(target, seconds).Ease(pace);
        Strip.MoveTo(to, seconds, StripFollows, pace);
        yield return Wait.Seconds(seconds - LastSteps);

        Pemko.Skeleton.TimeScale = 1;
        Pemko.Room = to?.Room ?? PresentRoom.PemkoRoom;
        Pemko.Perform($"Common/Happy_Walk/Pe_Happy_Walk_{side}_R");
        yield return Wait.Seconds(LastSteps);
        HappyWalk.Stop();
        present = to;
        yield return Wait.Until(() => Pemko.IsFree && !Strip.IsMoving);

        LeadKeys();
        if (to == null) PemkoRoomBottompanel.AnimateAnchoredY(0, BarTime);
        else to.Arrive();
        CallAfter(BarTime, LeadKeysToBar);
    }

    void LeadKeysToBar() => Object.Need<ExplicitKeyboardNavigation>().LeadTo((present?.Bar ?? PemkoRoomBottompanel).GetInChildren<Selectable>().First());

    /// <summary>He leaves off whatever he was saying, and has forgotten the monkey.</summary>
    void Begin(IEnumerable<string> show)
    {
        CancelCall(LaughAtMonkey);
        Pemko.Hush();
        Pemko.Perform(show);
    }

    static IEnumerable<string> Steps(string side)
    {
        yield return $"Common/Happy_Walk/Pe_Idle_To_Happy_Walk_{side}";
        while (true) yield return $"Common/Happy_Walk/Pe_Happy_Walk_{side}";
    }
}
