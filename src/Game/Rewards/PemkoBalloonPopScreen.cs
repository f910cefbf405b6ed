using Pemko.Game.Characters;
using Pemko.Game.Characters.Lent;
using Pemko.Game.Play;
using Pemko.Game.Shell;

namespace Pemko.Game.Rewards;

/// <summary>Twelve soap bubbles with something in each. Pemko pops one of his own, and the child all others; what it leaves pops by itself.</summary>
public sealed class PemkoBalloonPopScreen : RewardScreen
{
    const float UntilPopsItself = 10;

    /// <summary>At these pops of the child he looks up in wonder.</summary>
    const int Wonders = 4, WondersAgain = 10;

    int popedBalloonsCount, popSoundCounter;
    Loan? loan;
    Routine? idle;

    /// <summary>Holds the bubbles "Balloon_1" to "Balloon_12".</summary>
    public SceneObject BalloonParent { get; set; } = null!;

    /// <summary>They take turns.</summary>
    public List<SoundClip> lstPopSounds { get; set; } = [];
    public SoundClip? Grows { get; set; }
    public SoundSource Source { get; set; } = null!;

    protected override void PlayMusic() => BackgroundMusicController.Instance.GoodJobBackgroundMusic();

    public override void StartShow() => StartRoutine(StartAnimation());

    public IEnumerator<Wait> StartAnimation()
    {
        yield return Wait.Seconds(1);
        loan = MainScreen_Pemko.Instance!.OnInitCharacterInSpecificScreen_Pemko(_PemkoState.BalloonPop, Board);
        loan.Player.Touch.Active = true;
        Show("Intro/Pe_Woow_Pop_Bubble");
        yield return Wait.Seconds(.5);
        Source.PlayOneShot(Grows);
        foreach (var balloon in BalloonParent.Children)
        {
            balloon.Active = true;
            balloon.Scale = default;
            balloon.AnimateScale(1, .2f).Ease(Ease.BackOut);
            yield return Wait.Seconds(.1);
        }
        WaitAnew();
    }

    /// <summary>A finger went down on a bubble or slid onto it.</summary>
    public void Touch(SceneObject balloon)
    {
        if (!RightBalloonPop(balloon)) return;
        if (popedBalloonsCount is Wonders or WondersAgain) Show("Intro/Pe_Look_Bubble");
        WaitAnew();
    }

    /// <returns>false: it was popped already</returns>
    public bool RightBalloonPop(SceneObject balloon)
    {
        var image = balloon.Need("imgBalloon");
        if (!image.Active) return false;
        image.Active = false;
        World.Effects.Spawn("bubble pop", balloon);
        Source.PlayOneShot(lstPopSounds[popSoundCounter++ % lstPopSounds.Count]);
        if (++popedBalloonsCount == BalloonParent.Children.Count) OnCloseClick();
        return true;
    }

    protected override void OnDisabled() => GiveBack();

    protected override void OnStarted()
    {
        foreach (var balloon in BalloonParent.Children)
        {
            balloon.Active = false;
            balloon.Need<PressEvents>().Entered += () => Touch(balloon);
        }
    }

    void Show(string animation)
    {
        loan?.Rig.Clear();
        loan?.Rig.Play(animation);
    }

    void WaitAnew()
    {
        StopRoutine(idle);
        idle = StartRoutine(PopByThemselves());
    }

    IEnumerator<Wait> PopByThemselves()
    {
        yield return Wait.Seconds(UntilPopsItself);
        var left = BalloonParent.Children.ToList();
        left.Shuffle();
        foreach (var balloon in left)
            if (RightBalloonPop(balloon)) yield return Wait.Seconds(.2);
    }

    void OnCloseClick()
    {
        StopRoutine(idle);
        GamePlaySounds.Instance.PlayMotivationSound();
        GiveBack();
        GoOn();
    }

    /// <summary>However the screen ends, the Pemko beside the board has his place again.</summary>
    void GiveBack()
    {
        if (loan == null) return;
        loan.Dispose();
        loan = null;
        GameplayUI.Instance?.EnableLionCanvas();
    }
}
