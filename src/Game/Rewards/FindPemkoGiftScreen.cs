using Pemko.Engine.StateMachines;
using Pemko.Game.Characters;
using Pemko.Game.Characters.Lent;
using Pemko.Game.Localisation;
using Pemko.Game.Play;
using Pemko.Game.Shell;

namespace Pemko.Game.Rewards;

/// <summary>
/// Hide-and-seek: Pemko goes away, three boxes change places, and the child taps one. Zuli may sit in the first one; in the second it is always Pemko.
/// <c>FindPemkoGiftScreen.Found.cs</c> has who comes out.
/// </summary>
public sealed partial class FindPemkoGiftScreen : PartyScreen
{
    const float UntilOpensItself = 10, BetweenPeeps = 2.4f, LeastWay = 1600;

    /// <summary>Whether this family has seen how it goes.</summary>
    const string Hint = "GiftHint";

    int userTouchCount;
    bool isEntrySoundPlayed, isShakeSoundPlayed, mayChoose;
    SceneObject? clickedGiftBox;
    Routine? autoOpen, peeping;

    /// <summary>Holds "GiftBox_1" to "GiftBox_3", and lets them change places.</summary>
    public StateMachine AllBoxParent { get; set; } = null!;

    public SceneObject hand_clickParent { get; set; } = null!;

    /// <summary>Whatever he says before he is found.</summary>
    public SoundSource Voice { get; set; } = null!;

    public SoundClip? Gift_Entry { get; set; }
    public SoundClip? Gift_Shake { get; set; }
    public SoundClip? Gift_Shake_Haha_1 { get; set; }
    public SoundClip? Box_Tap { get; set; }
    public SoundClip? Gift_ShuffleSound { get; set; }

    /// <summary>He tells the child what to do, in English.</summary>
    public SoundClip? IntroVocalSounds { get; set; }

    protected override void PlayMusic() => BackgroundMusicController.Instance.GoodJobBackgroundMusic();

    static LionSpineAnimationController? Pemko => LionSpineAnimationController.Instance;
    static MainScreen_Pemko Host => MainScreen_Pemko.Instance!;

    List<SceneObject> Boxes => [.. AllBoxParent.Object.Children.Where(child => child.Get<AnimationEventManager>() != null)];

    public override void StartShow() => StartRoutine(Enter());

    public void OnGiftBoxClick(SceneObject box)
    {
        if (!mayChoose || !InputController.canInput) return;
        userTouchCount++;
        Open(box, holdsZuli: userTouchCount == 1 && World.Random.Next(2) == 0);
    }

    /// <summary>The boxes stand still.</summary>
    public void ShuffleAnimCompletes()
    {
        Tell("Rest");
        mayChoose = true;
        autoOpen = StartRoutine(OpenByItself());
        peeping = StartRoutine(Peep());
        hand_clickParent.Active = World.Preferences.GetInt(Hint) == 0;
    }

    /// <summary>The child is on its way already when the stage slides off behind it.</summary>
    public override IEnumerator<Wait> Leave()
    {
        PartyBalloons.AnimateOpacity(0, .4f);
        yield return Wait.Seconds(.4);
        var picture = Object.CopyLook(GameplayUI.Instance!.gamePlayBackground.Object);
        float way = Math.Max(LeastWay, World.View.CanvasSize.X);
        picture.AnimateAnchoredX(-way, 1.5f).Delay(1).Ease(Ease.Linear).OnComplete(picture.Destroy);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        AnimationEventManager.OnAnimationEventFire.Hear(OnAnimationEvent);
    }

    /// <summary>However it ends, Pemko is back beside the board.</summary>
    protected override void OnDisabled()
    {
        if (Host is { pemkoIsOutside: true } host) host.StartRoutine(host.moveLionInside());
    }

    IEnumerator<Wait> Enter()
    {
        ShowParty();
        yield return Wait.Seconds(.6);
        Host.pemkoIsOutside = true;
        Pemko?.SideStepOutCC();
        yield return Wait.Seconds(.6);
        ShowTitle();
        foreach (var box in Boxes)
        {
            box.Need<StateMachine>().Trigger("Pemko_Entry");
            yield return Wait.Seconds(.15);
        }
        yield return Wait.Seconds(.6);
        if (LocaleManager.InEnglish && IntroVocalSounds is { } words) yield return Wait.For(StartRoutine(Speak(words)));
        else yield return Wait.Seconds(1.5);
        Shuffle();
    }

    /// <summary>The lids lift in turn: somebody is in there, but where?</summary>
    IEnumerator<Wait> Speak(SoundClip words)
    {
        Voice.PlayOneShot(words);
        foreach (var box in Boxes)
        {
            box.Need<StateMachine>().Trigger("Peep");
            yield return Wait.Seconds(words.Length / Boxes.Count);
        }
    }

    void Shuffle()
    {
        Tell("Gift_Shuffle");
        AllBoxParent.Trigger("shuffle");
        Source.PlayOneShot(Gift_ShuffleSound);
    }

    void Tell(string trigger)
    {
        foreach (var box in Boxes) box.Need<StateMachine>().Trigger(trigger);
    }

    IEnumerator<Wait> OpenByItself()
    {
        yield return Wait.Seconds(UntilOpensItself);
        Open(Boxes[World.Random.Next(3)], holdsZuli: false);
    }

    /// <summary>Somebody looks out of one box or another; it tells nothing.</summary>
    IEnumerator<Wait> Peep()
    {
        while (true)
        {
            yield return Wait.Seconds(BetweenPeeps);
            Boxes[World.Random.Next(3)].Need<StateMachine>().Trigger("Peep");
        }
    }

    void Open(SceneObject box, bool holdsZuli)
    {
        (mayChoose, clickedGiftBox, DoCallZuli) = (false, box, holdsZuli);
        StopRoutine(autoOpen);
        StopRoutine(peeping);
        hand_clickParent.Active = false;
        World.Preferences.SetInt(Hint, 1);
        box.MakeLast();
        World.Effects.Spawn("Sticker_Tap_Star1", box, new(0, 90));
        Source.PlayOneShot(Box_Tap);
        box.Need<StateMachine>().Trigger("Pemko_Open");
    }

    void OnAnimationEvent(string moment)
    {
        if (moment == "ShakeInIdle" && !mayChoose) return;      // he is still speaking
        if (moment == "Entry") PlayOnce(ref isEntrySoundPlayed, Source, Gift_Entry);
        if (moment is "Shake" or "ShakeInIdle") Source.PlayOneShot(Gift_Shake);
        if (moment == "ShakeInIdle") PlayOnce(ref isShakeSoundPlayed, Voice, Gift_Shake_Haha_1);
        if (moment == "Open") StartRoutine(DoCallZuli ? FindZuli() : FindPemko());
    }

    static void PlayOnce(ref bool wasPlayed, SoundSource source, SoundClip? clip)
    {
        if (!wasPlayed) source.PlayOneShot(clip);
        wasPlayed = true;
    }
}
