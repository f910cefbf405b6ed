using Pemko.Game.Home;
using Pemko.Game.Home.Welcome;
using Pemko.Game.Outreach.Review;
using Pemko.Game.Outreach.Share;
using Pemko.Game.Packs;
using Pemko.Game.Parents.Panel;
using Pemko.Game.Shell;
using Pemko.Game.Shell.Keys;

namespace Pemko.Game.Outreach.Film;

/// <summary>Shows the film of our story: fetches it when it isn't there, and has the buttons around it.</summary>
public sealed class OurStory_Video : LiveInstance<OurStory_Video>
{
    const string Template = "Prefabs/zbeducation/drawn/film";
    const float PauseSeconds = 3, EnoughSeconds = 15;

    enum Sight { Poster, Download, Film, Still, End }

    StoryFilm? film;
    float seenUntil;

    /// <summary>The film is made below it.</summary>
    public SceneObject Holder { get; set; } = null!;

    /// <summary>Seen until the film is there.</summary>
    public SceneObject Poster { get; set; } = null!;
    public SoundSource Narrator { get; set; } = null!;
    public SoundSource Tune { get; set; } = null!;

    /// <summary>The picture itself pauses when it is pressed.</summary>
    public SceneObject btn_AllScreen { get; set; } = null!;
    public SceneObject btn_Play { get; set; } = null!;
    public SceneObject btn_Pause { get; set; } = null!;
    public SceneObject btn_Replay { get; set; } = null!;
    public SceneObject btn_share { get; set; } = null!;

    /// <summary>Says what the film is about while it stands still.</summary>
    public SceneObject btn_Motivations { get; set; } = null!;

    /// <summary>Dims a film that stands still.</summary>
    public SceneObject Dim { get; set; } = null!;

    /// <summary>How far the film is. Parents push it on and back.</summary>
    public Slider FillBar { get; set; } = null!;

    /// <summary>Seen while the film is on its way.</summary>
    public SceneObject btn_Download { get; set; } = null!;
    public Slider Bar_Progess { get; set; } = null!;
    public Label Bar_Text { get; set; } = null!;

    static OurStoryDownloadController Pack => OurStoryDownloadController.Instance;

    public void onPlayButtonPressed(SceneObject button) => this.AnswerPress(button, Begin, after: .2f);

    public void onPauseButtonPressed(SceneObject button) => this.AnswerPress(button, Pause, after: 0);

    /// <summary>Who passes the game on would rate it, too. At the first start a family doesn't know it yet.</summary>
    public void onShareButtonClicked(SceneObject button) => this.AnswerPress(button, () =>
    {
        if (PreferedLangugaeController.Instance.LaunchCountForInitalHelp > 1) Reviews.AskAtNextChance();
        SharesGame.Share();
    });

    /// <summary>A finger anywhere brings the pause button for a moment; with mouse and keys it pauses at once.</summary>
    public void onClickAnyPlace()
    {
        if (film is not { IsPlaying: true }) return;
        if (World.Device.HasKeyboard) Pause();
        else
        {
            btn_Pause.Active = true;
            CallAnew(PauseSeconds, HidePause);
        }
    }

    public void MoveTo(float time)
    {
        if (film == null) return;
        film.GoTo(time);
        if (btn_Replay.Active && time < film.Length) Show(Sight.Still);
    }

    protected override void OnEnabled()
    {
        AudioManager.Instance.StopBackgroundMusicinOurStory();
        OurStoryDownloadController.OnVideoDownloadCompleted.Hear(OnArrived);
        AssetBundleDownloader.AssetDownloadProgress.Hear(ShowProgress);
        NativeReview_Manager.Instance.RequestReviewFlow();
    }

    protected override void OnStarted()
    {
        if (Pack.CanBeWatched) Begin();
    }

    protected override void OnFrame()
    {
        if (film is not { IsPlaying: true }) return;
        seenUntil = MathF.Max(seenUntil, film.Time);
        FillBar.Value = film.Time;
    }

    protected override void OnDisabled()
    {
        World.Device.KeepsAwake = false;
        AudioManager.Instance.StartBackgroundMusicinOurStory();
        if (seenUntil >= EnoughSeconds && World.FindComponent<OnBoardingHelpPopup>() == null) NativeReview_Manager.Instance.AskSoon();
    }

    void Begin()
    {
        if (Pack.isVideoDownloadAtPath()) Play();
        else if (Pack.CanBeWatched)
        {
            Show(Sight.Download);
            Pack.StartVideoDownloading();
        }
        else SayOffline();
    }

    void Play()
    {
        Show(Sight.Film);
        if (film == null) StartRoutine(Open());
        else Start(film);
    }

    IEnumerator<Wait> Open()
    {
        film = World.Templates.Create(Template, Holder).Need<StoryFilm>();
        film.Object.MakeFirst();
        (film.Narrator, film.Tune) = (Narrator, Tune);
        film.Ended += OnEnded;
        FillBar.Max = film.Length;
        yield return film.Ready;
        Poster.Active = false;
        Start(film);
    }

    void Start(StoryFilm film)
    {
        World.Preferences.SetInt("isOurStoryVideoWatched", 0);
        film.Play();
        LeadKeysTo(btn_AllScreen);
    }

    void Pause()
    {
        film?.Pause();
        Show(Sight.Still);
    }

    void OnEnded() => Show(Sight.End);

    /// <summary>What lies over the picture.</summary>
    void Show(Sight sight)
    {
        bool isHalted = sight is Sight.Still or Sight.End;
        World.Device.KeepsAwake = sight == Sight.Film;
        CancelCall(HidePause);
        btn_Pause.Active = false;
        btn_Play.Active = btn_Motivations.Active = sight is Sight.Poster or Sight.Still;
        btn_Replay.Active = sight == Sight.End;
        btn_Download.Active = sight == Sight.Download;
        btn_share.Active = isHalted && Setting_Panel_New.Instance != null;          // a child would only meet the gate
        if (isHalted && !Dim.Active)
        {
            Dim.Need<Group>().Opacity = 0;
            Dim.AnimateOpacity(1, .3f);
        }
        Dim.Active = isHalted;
        if (isHalted) LeadKeysTo(btn_Replay.Active ? btn_Replay : btn_Play);
    }

    /// <summary>The same key stops the film and goes on with it.</summary>
    void LeadKeysTo(SceneObject button) => Object.Need<ExplicitKeyboardNavigation>().LeadTo(button.Need<Button>());

    void HidePause() => btn_Pause.Active = false;

    void OnArrived(bool isThere)
    {
        if (!isThere) SayOffline();
        else if (StackManager.Instance.PeekScreen() == Object) Play();
        else Show(Sight.Poster);
    }

    void SayOffline()
    {
        Show(Sight.Poster);
        Links.ShopController.SayOffline();
    }

    void ShowProgress(AssetInfo info)
    {
        if (info.Name != OurStoryDownloadController.bundleName) return;
        Bar_Progess.Part = info.Progress / 100;
        Bar_Text.Text = $"{info.Progress:0}%";
    }
}
