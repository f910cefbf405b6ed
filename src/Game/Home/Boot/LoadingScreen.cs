using Pemko.Game.Family;
using Pemko.Game.Localisation;

namespace Pemko.Game.Home.Boot;

/// <summary>
/// The first thing a family sees: the friends greet the child while the home screen is made ready behind them. No manager lives yet, so all that this screen
/// knows comes from what earlier runs stored. <c>LoadingScreen.Bar.cs</c> has the bar.
/// </summary>
public sealed partial class LoadingScreen : Component
{
    const double SecondsWithoutIntro = 3, SecondsForFriends = 1.2;

    /// <summary>What an earlier run stored for the caption, and its language.</summary>
    const string Words = "DisplayLoadingScreen", Language = "DisplayLoadingScreenLocale";

    /// <summary>However slow the machine is, nobody waits longer for what is made ready: the rest is made when it is needed.</summary>
    const double MostSeconds = 8;

    bool isCallCompletedVideo, isPrepared;

    public Label txtLoadingScreen { get; set; } = null!;
    public Intro_Video_Friends objIntro_Video_Friends { get; set; } = null!;

    /// <summary>Films are waiting; shown at every other start.</summary>
    public SceneObject yt_btn { get; set; } = null!;

    /// <summary>Pemko, who waits alone where a family did without the greeting.</summary>
    public SceneObject Waiting { get; set; } = null!;

    /// <summary>Holds the caption; the bar stands beside it.</summary>
    public SceneObject Caption { get; set; } = null!;

    public PetalCurtain Curtain { get; set; } = null!;

    Preferences Stored => World.Preferences;

    /// <summary>The greeting is over.</summary>
    public void OnAnimationCompletes()
    {
        if (isCallCompletedVideo) return;
        isCallCompletedVideo = true;
        StartRoutine(OpenMainScene());
    }

    protected override void OnEnabled()
    {
        objIntro_Video_Friends.Object.Active = false;
        (World.Mixer.MusicOn, World.Mixer.SoundOn) = (FamilySwitch.Music.WasOn, FamilySwitch.Sound.WasOn);
        if (!Stored.Has(Words)) SpeakLikeTheMachine();
        txtLoadingScreen.Text = Stored.GetText(Words, "Loading...");
        if (World.Fonts.NameFor(Stored.GetText(Language, "EN")) is { Length: > 0 } font) txtLoadingScreen.Font = font;
    }

    protected override void OnStarted()
    {
        StartRoutine(Show());
        StartRoutine(Prepare());
    }

    /// <summary>The very first start: nobody has chosen a language yet.</summary>
    void SpeakLikeTheMachine()
    {
        var code = LocaleManager.CodeOf(World.Device);
        if (code == "EN" || !World.Resources.Has($"Locales/strings-{code}.xml") || StringTable.Load(code) is not { } texts) return;
        Stored.SetText(Words, texts.TextOf("txtloading"));
        Stored.SetText(Language, code);
    }

    IEnumerator<Wait> Show()
    {
        if (!Stored.Has("IsShowCharIntroOnLaunch")) FamilySwitch.Greeting.Remember(true);
        if (!FamilySwitch.Greeting.IsOn)
        {
            Waiting.Active = true;
            yield return Wait.Seconds(SecondsWithoutIntro);
            OnAnimationCompletes();
            yield break;
        }
        objIntro_Video_Friends.videoId = World.Random.Next(1, 3);
        var ahead = objIntro_Video_Friends.Prepare();
        yield return Wait.Seconds(.2);
        yield return ahead.Ready;
        StartRoutine(objIntro_Video_Friends.StartVideoAnimations());
        yt_btn.Active = Stored.GetInt("CurrentLaunchCountForInitalHelp") % 2 == 1;
        StartRoutine(BarFill());
    }

    /// <summary>The first words belong to the friends: then the machine has time.</summary>
    IEnumerator<Wait> Prepare()
    {
        yield return Wait.Seconds(SecondsForFriends);
        yield return World.Prepare().Work(Rehearsal.Play).Ready;
        yield return World.Prepare("Prefabs/MainScene").Ready;
        isPrepared = true;
    }

    IEnumerator<Wait> OpenMainScene()
    {
        double end = World.Clock.Now + MostSeconds;
        yield return Wait.Until(() => isPrepared || World.Clock.Now >= end);
        Curtain.ChangeScene("Prefabs/MainScene");
    }
}
