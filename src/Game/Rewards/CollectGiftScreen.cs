using Pemko.Engine.StateMachines;
using Pemko.Game.Characters;
using Pemko.Game.Shell;

namespace Pemko.Game.Rewards;

/// <summary>
/// Three presents. The child taps one; it may tease before it opens. A child who only watches gets one, too. <c>CollectGiftScreen.Opening.cs</c> has what
/// comes out.
/// </summary>
public sealed partial class CollectGiftScreen : PartyScreen
{
    const float UntilOpensItself = 9.5f;

    /// <summary>What a tap does: the present opens, shakes or jumps.</summary>
    const int Opens = 0, Jumps = 2;

    /// <summary>2 for every time a present has teased.</summary>
    int Counter;
    int _randomVar = -1;
    bool isTitleShown, isGiftBoxClicked, isEntrySoundPlayed;
    Routine? autoOpen, idle;

    /// <summary>Holds "GiftBox_1" to "GiftBox_3".</summary>
    public SceneObject AllBoxParent { get; set; } = null!;

    /// <summary>All want to see what is in it.</summary>
    public List<PartyFriend> Friends { get; set; } = [];

    public SceneObject hand_clickParent { get; set; } = null!;

    public SoundClip? Gift_Entry { get; set; }
    public SoundClip? Gift_Shake { get; set; }
    public SoundClip? Gift_Open { get; set; }
    public SoundClip? Gift_Tap { get; set; }
    public SoundClip? Gift_Jump { get; set; }

    /// <summary>The friends have seen it.</summary>
    public SoundClip? Cheering { get; set; }

    /// <summary>The toy is safe.</summary>
    public SoundClip? Gift_Keep { get; set; }

    static LionSpineAnimationController? Pemko => LionSpineAnimationController.Instance;

    IEnumerable<SceneObject> Boxes => AllBoxParent.Children;

    public override void StartShow() => StartRoutine(StartPemkoAnimation());

    public IEnumerator<Wait> StartPemkoAnimation()
    {
        InputController.Instance.DisableInputForDelay(2);
        ShowParty();
        WaitForTap();
        ChooseToy();
        foreach (var box in Boxes) Clips(box).Trigger("GiftEntry");
        yield return Wait.Seconds(.7);
        foreach (var friend in Friends) friend.Come();
        idle = StartRoutine(Wriggle());
        ShowTitle();
        Pemko?.StartRoutine(Pemko.ShowingAlphabats(.2f));
        yield return Wait.Seconds(TitleSeconds);
        isTitleShown = true;
        yield return Wait.Seconds(1.5);
        hand_clickParent.Active = !isGiftBoxClicked;
    }

    public void OnGiftBoxClick(SceneObject GiftBox)
    {
        if (InputController.canInput && isTitleShown && !isGiftBoxClicked) Touch(GiftBox, byChild: true);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        AnimationEventManager.OnAnimationEventFire.Hear(OnAnimationEvent);
        _randomVar = World.Random.Next(3);
    }

    protected override void OnDisabled() => Pemko?.StartRoutine(Pemko.Idle(false));

    /// <summary>Nobody opens a present while the program sleeps.</summary>
    protected override void OnPaused(bool paused)
    {
        if (!paused && !isGiftBoxClicked && autoOpen != null) WaitForTap();
    }

    static StateMachine Clips(SceneObject box) => box.Need<StateMachine>();

    void WaitForTap()
    {
        StopRoutine(autoOpen);
        autoOpen = StartRoutine(OpenByItself());
    }

    IEnumerator<Wait> OpenByItself()
    {
        yield return Wait.Seconds(UntilOpensItself);
        Touch(AllBoxParent.Need("GiftBox_" + World.Random.Next(1, 4)), byChild: false);
    }

    IEnumerator<Wait> Wriggle()
    {
        var boxes = Boxes.ToList();
        boxes.Shuffle();
        yield return Wait.Seconds(.5);
        foreach (var box in boxes)
        {
            yield return Wait.Seconds(.5);
            Clips(box).Trigger("GiftIdle");
        }
    }

    void Touch(SceneObject box, bool byChild)
    {
        Source.PlayOneShot(Gift_Tap);
        World.Effects.Spawn("Sticker_Tap_Star1", box, new(0, 50));
        if (byChild && _randomVar != Opens && (_randomVar != Jumps || Counter <= 1)) StartRoutine(Tease(box));
        else StartRoutine(Open(box));
    }

    /// <summary>Not yet! The present stays closed, and the child may try again.</summary>
    IEnumerator<Wait> Tease(SceneObject box)
    {
        StopRoutine(idle);
        Clips(box).Set("RandomAnimation", _randomVar);
        yield return Wait.Seconds(.1);
        DrawAgain(box);
        Clips(box).Set("RandomAnimation", _randomVar);
        Source.PlayOneShot(_randomVar == Opens ? null : _randomVar == Jumps ? Gift_Jump : Gift_Shake);
        yield return Wait.Seconds(.1);
        DrawAgain(box);
        if (!isGiftBoxClicked) WaitForTap();
    }

    void DrawAgain(SceneObject box)
    {
        Clips(box).Set("RandomAnimation", 0);
        Counter++;
        _randomVar = World.Random.Next(3);
    }
}
