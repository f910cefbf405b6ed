using System.Numerics;
using Pemko.Game.Characters;
using Pemko.Game.Play;
using Pemko.Game.Shell;

namespace Pemko.Game.Rewards;

#pragma warning disable CS8981      // templates and recordings know it by this name

/// <summary>
/// A party for the child: the friends dance and wave, and there are balloons to pop. Each tap keeps it going; when the child has had enough, all say goodbye
/// and it ends by itself.
/// </summary>
public sealed class goodjob : PartyScreen, IPlayScreen
{
    const float UntilNext = 10;

    /// <summary>This many pops by the child, and the party comes to its end; a balloon that is left then pops by itself.</summary>
    const int Enough = 8;

    const int PemkosGreetings = 2;

    const float BetweenFireworks = .35f;

    static readonly (string Effect, Vector2 Place)[] fireworks = [("firework ball sun", new(-60, 180)), ("firework ball berry", new(260, 130)), ("firework ball sky", new(80, 230))];

    int pops, pemkoTaps;
    bool isLastBalloonPoped, isFromNextPress, fromAutoNext, allowPemkoAudio;
    Routine? autoNext;

    public GoodJobBalloons BalloonPanel { get; set; } = null!;
    public PartyFriend Zuli { get; set; } = null!;
    public PartyFriend Qavo { get; set; } = null!;
    public PartyFriend Korvo { get; set; } = null!;

    /// <summary>The party begins with a firework.</summary>
    public SoundClip? Firework_Rise { get; set; }
    public SoundClip? Firework_Burst { get; set; }

    public SoundClip? Ribbon_Entry { get; set; }
    public SoundClip? shoutAudio { get; set; }
    public SoundClip? Applause { get; set; }
    public SoundClip? pemko_1 { get; set; }
    public SoundClip? pemko_2 { get; set; }

    protected override void PlayMusic() => BackgroundMusicController.Instance.GoodJobBackgroundMusic();

    static LionSpineAnimationController? Pemko => LionSpineAnimationController.Instance;

    IEnumerable<PartyFriend> Friends => [Korvo, Qavo, Zuli];

    bool IPlayScreen.LetsPemkoAnswer => allowPemkoAudio && pemkoTaps < PemkosGreetings;

    public override void StartShow() => StartRoutine(StartAnimation());

    public IEnumerator<Wait> StartAnimation()
    {
        ShowParty();
        Pemko?.StartRoutine(Pemko.GoodJobAnimation());
        Source.PlayOneShot(Firework_Rise);
        yield return Wait.Seconds(1.1);
        Source.PlayOneShot(Firework_Burst);
        foreach (var (effect, place) in fireworks)
        {
            World.Effects.Spawn(effect, Object, place);
            yield return Wait.Seconds(BetweenFireworks);
        }
        yield return Wait.Seconds(BetweenFireworks);
        Source.PlayOneShot(Ribbon_Entry);
        ShowTitle();
        yield return Wait.Seconds(.4);
        World.Effects.Spawn("confetti_levelComplete", Object);
        BackgroundMusicController.Instance.PlayAssetBundleSound("Good job", BackgroundMusicController.SoundType.motivational);
        Source.PlayOneShot(shoutAudio);
        Source.PlayOneShot(Applause, .5f);
        yield return Wait.Seconds(1.5);
        StartRoutine(BalloonPanel.MoveBalloonTop());
        yield return Wait.Seconds(3);
        Zuli.Come();
        yield return Wait.Seconds(.6);
        Qavo.Come();
        yield return Wait.Seconds(.3);
        Korvo.Come();
        allowPemkoAudio = true;
        GameplayUI.Instance?.Controls.IsNextSmall = true;       // whatever a child taps is fun here
        ShowNext();
        WaitAnew();
    }

    /// <summary>He is there all the time, and dances.</summary>
    public void PemkoClick()
    {
        if (!allowPemkoAudio || !InputController.canInput || Pemko is not { } pemko || pemko.Voice.IsPlaying && pemkoTaps > 0) return;
        if (++pemkoTaps <= PemkosGreetings) pemko.Voice.PlayOneShot(pemkoTaps == 1 ? pemko_1 : pemko_2);
        WaitAnew();
    }

    /// <summary>For the animations of its template.</summary>
    public void StopGoodJobFireWorkSound() => Source.Stop();

    /// <summary>Next doesn't break the party off, it ends it: everybody says goodbye.</summary>
    public override bool OnNextButtonClicked()
    {
        if (isFromNextPress) return true;
        isLastBalloonPoped = isFromNextPress = true;
        fromAutoNext = false;
        WaitAnew();
        return true;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        BalloonPanel.Popped += OnPopped;
        foreach (var friend in Friends) friend.Tapped += WaitAnew;
    }

    protected override void OnDisabled() => GameplayUI.Instance?.Controls.IsNextSmall = false;

    void OnPopped()
    {
        if (++pops >= Enough) isLastBalloonPoped = true;
        WaitAnew();
    }

    /// <summary>The child plays on. Nobody says goodbye before all have come, and nothing holds back those who do.</summary>
    void WaitAnew()
    {
        if (fromAutoNext || !allowPemkoAudio && !isFromNextPress) return;
        StopRoutine(autoNext);
        autoNext = StartRoutine(OnAutoNextButton());
    }

    IEnumerator<Wait> OnAutoNextButton()
    {
        if (!isLastBalloonPoped) yield return Wait.Seconds(UntilNext);
        fromAutoNext = true;
        yield return Wait.For(StartRoutine(BalloonPanel.PopAll()));
        yield return Wait.Seconds(1);
        foreach (var friend in Friends)
        {
            if (!friend.IsHere) continue;
            friend.Leave();
            yield return Wait.Seconds(friend == Zuli ? 2 : 1);
        }
        if (!isFromNextPress) yield return Wait.Seconds(2);
        yield return Wait.Until(() => InputController.canInput);
        GameplayUI.Instance?.NextButtonClick();
    }
}
