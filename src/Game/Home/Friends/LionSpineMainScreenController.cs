using Pemko.Game.Shell;

namespace Pemko.Game.Home.Friends;

/// <summary>Pemko at home: he wakes up, idles with something special after every fourth quiet pass, and says hello when it is his turn.</summary>
public sealed class LionSpineMainScreenController : LiveInstance<LionSpineMainScreenController>
{
    const string Quiet = "Idle", Look = "Idle_EB", PointToPlay = "Showing_Alphabets", Hello = "Front_W_S_Hi";
    const string Waking = "MainWalk", Idling = "MainIdle";

    /// <summary>Quiet passes between two special ones.</summary>
    const int QuietPasses = 4;

    Routine? waking;

    public SoundClip? LionIntrodSound { get; set; }
    public SoundClip? LionLaughSound { get; set; }

    /// <summary>Quiet passes since the last special one.</summary>
    public int IdelCount { get; private set; }

    /// <summary>Its parity picks the next special one.</summary>
    public int OtherObjectCount { get; private set; } = 1;

    public string AnimationState { get; private set; } = "Normal";

    /// <summary>An activity was chosen: he says nothing more.</summary>
    public bool isPressedAnyMode { get; set; }

    /// <summary>He is to say hello as soon as he has finished what he does.</summary>
    public bool isShowIntroLionAnimation { get; private set; }

    public Skeleton LionSpineSkeletonGraphics => Object.Need<Skeleton>();

    SoundSource Voice => Object.Need<SoundSource>();

    public void MainLionWakeAnimation() => waking = StartRoutine(MainWakeAnimation());

    public void MainScreenLionIdleAnimation()
    {
        OtherObjectCount = 0;
        Idle();
    }

    public void Lion_IntroductionAnimation() => isShowIntroLionAnimation = true;

    public void Lion_StopIntroductionAnimation()
    {
        if (!isShowIntroLionAnimation) return;
        isShowIntroLionAnimation = false;
        Idle();
    }

    public bool isMainScreenEnable() => !isPressedAnyMode && StackManager.Instance.IsHomeInFront;

    public void stopPlayClipWhenPressedAnyMode() => Voice.Stop();

    public void LionAnimationsCompleteCallbacks(string animation)
    {
        if (AnimationState == Waking) return;           // a hello would be cut short
        if (isShowIntroLionAnimation && animation != Hello) Play(Hello);
        else if (isShowIntroLionAnimation)
        {
            CharacterIntroController.Instance.AgainCounterForAnimation();
            Lion_StopIntroductionAnimation();
        }
        else if (AnimationState == Idling) GoOn();
    }

    public void LionSkeletonAnimationsEventCallbacks(string happened)
    {
        var words = happened switch { "Lion_Lipsing" => LionIntrodSound, "Lion_Smiling" => LionLaughSound, _ => null };
        if (words == null || !isMainScreenEnable()) return;
        Voice.Stop();           // a child may have made him laugh
        Voice.PlayOneShot(words);
        if (words == LionIntrodSound) Listener.HearFrom(Object);
    }

    protected override void OnEnabled()
    {
        isPressedAnyMode = false;
        LionSpineSkeletonGraphics.Voice = Voice;
        LionSpineSkeletonGraphics.Completed += LionAnimationsCompleteCallbacks;
        LionSpineSkeletonGraphics.Happened += LionSkeletonAnimationsEventCallbacks;
        if (AnimationState is Waking or Idling) MainScreenLionIdleAnimation();
    }

    protected override void OnDisabled()
    {
        Lion_StopIntroductionAnimation();
        StopRoutine(waking);
        LionSpineSkeletonGraphics.Completed -= LionAnimationsCompleteCallbacks;
        LionSpineSkeletonGraphics.Happened -= LionSkeletonAnimationsEventCallbacks;
    }

    IEnumerator<Wait> MainWakeAnimation()
    {
        AnimationState = Waking;
        yield return Wait.Seconds(1);
        Play(Quiet);
        yield return Wait.Seconds(1);
        Play(Quiet);
        yield return Wait.Seconds(1);
        Play(PointToPlay);
        yield return Wait.Seconds(2.8);
        MainScreenLionIdleAnimation();
        if (isShowIntroLionAnimation) Play(Hello);
    }

    void Idle()
    {
        IdelCount = 0;
        AnimationState = Idling;
        Play(Quiet);
    }

    void GoOn()
    {
        if (++IdelCount == QuietPasses) Play(++OtherObjectCount % 2 == 1 ? Look : PointToPlay);
        else
        {
            if (IdelCount > QuietPasses) IdelCount = 0;
            Play(Quiet);
        }
    }

    void Play(string animation)
    {
        LionSpineSkeletonGraphics.Clear();
        LionSpineSkeletonGraphics.Play(animation);
    }
}
