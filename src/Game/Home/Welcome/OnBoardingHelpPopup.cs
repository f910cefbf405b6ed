using Pemko.Game.Localisation;
using Pemko.Game.Packs;
using Pemko.Game.Shell;

namespace Pemko.Game.Home.Welcome;

/// <summary>
/// Welcomes grown-ups, once for all: a few words to them, and who makes the game. When it closes, life on the home screen begins. Languages in which the story
/// would be too long for a page have the first page only, which closes by itself.
/// </summary>
public sealed class OnBoardingHelpPopup : Component
{
    const float Ground = -280, Below = -800, RiseSeconds = .5f;

    int currentPageCount;

    /// <summary>The pages, in their order.</summary>
    public List<SceneObject> Pages { get; set; } = [];

    /// <summary>The dots that tell which page one is on.</summary>
    public List<SceneObject> Dots { get; set; } = [];

    public SceneObject? BottomButtonPanel { get; set; }
    public Button? nextbtn { get; set; }
    public Button? prevbtn { get; set; }
    public SceneObject Confetti { get; set; } = null!;

    /// <summary>Heard with the confetti.</summary>
    public SoundClip? audioClip { get; set; }
    public OnboardingCharacters? Pemko { get; set; }
    public OnboardingCharacters? Zuli { get; set; }
    public Skeleton? Father { get; set; }
    public Skeleton? Mother { get; set; }

    /// <summary>The words to parents.</summary>
    public Label _parrentTextMessage { get; set; } = null!;

    /// <summary>A picture of the film, which starts it. The mark on it is away in other languages: the film speaks English.</summary>
    public Button Film { get; set; } = null!;
    public SceneObject PlayICon { get; set; } = null!;

    static bool IsSecondPageAvailable => !LocaleManager.Has(LanguageTrait.OnePageOfWelcome);

    public void onNextButtonClick(SceneObject thisObject) => this.AnswerPress(thisObject, () => Turn(1));

    public void onPreviousButtonclick(SceneObject thisObject) => this.AnswerPress(thisObject, () => Turn(-1));

    public void closeButton(SceneObject thisObject) => this.AnswerPress(thisObject, AutoClose);

    public void onPlayVideoButtonClick(SceneObject thisObject) => this.AnswerPress(thisObject, PlayVideo, rest: 1);

    public void AutoClose() => StackManager.Instance.OnBackButtonPressed(true);

    protected override void OnStarted()
    {
        PreferedLangugaeController.Instance.isAppLaunchHelpShow = false;
        InputController.Instance.DisableInputForDelay(1);
        World.Preferences.SetInt("LanguageDetectionCompleted", 1);
        if (LocaleManager.InEnglish) SetInEnglish(_parrentTextMessage);
        else Film.Enabled = PlayICon.Active = false;
        if (IsSecondPageAvailable) CallRepeatedly(5, 3.5f, AnimateNextPrevious);
        else ShowOnlyFirst();
        ShowPage();
        World.Effects.Spawn("confetti_levelComplete", Confetti);
        StartRoutine(BackgroundMusicController.Instance.PlayClip(audioClip, 0));
        Pemko?.AnimationSequence();
        Zuli?.AnimationSequence();
    }

    protected override void OnDisabled()
    {
        if (World.IsEnding) return;
        PreferedLangugaeController.Instance.isAppLaunchHelpShow = true;
        MainScreen.Instance?.EnableChracterIntroFlow();
        InputController.Instance.DisableInputForDelay(1);
        DownLoadAssetDeliveryBundle.Instance.CheckForDownloadModeBundles();
    }

    /// <summary>The words are known, so they need no fitting.</summary>
    static void SetInEnglish(Label text)
    {
        text.Get<LocaleWiseFontSizeUpdate>()!.Enabled = text.Get<LineSpacing>()!.Enabled = false;
        (text.FontSize, text.LineSpacing, text.BestFit) = (26, 1.1f, false);
    }

    void ShowOnlyFirst()
    {
        if (BottomButtonPanel != null) BottomButtonPanel.Active = false;
        CallAfter(10, AutoClose);
    }

    /// <summary>From the last page Next leads into the game: whoever only wants to get on finds the way where it was before.</summary>
    void Turn(int pages)
    {
        if (currentPageCount + pages >= Pages.Count)
        {
            AutoClose();
            return;
        }
        currentPageCount = Math.Max(currentPageCount + pages, 0);
        ShowPage();
        if (currentPageCount == 0) Welcome();
        else Greet();
    }

    void ShowPage()
    {
        for (int i = 0; i < Pages.Count; i++)
        {
            Pages[i].Active = i == currentPageCount;
            Dots[i].Need("On").Active = i == currentPageCount;
        }
        prevbtn!.Object.Active = currentPageCount > 0;
    }

    void Welcome()
    {
        Rise(Pemko!, Pemko!.AnimationSequence);
        Rise(Zuli!, Zuli!.AnimationSequence);
    }

    void Greet()
    {
        Rise(Father!, () => Father!.Play("Hi_Anim"));
        Rise(Mother!, () => Mother!.Play("Hi_Anim"));
    }

    static void Rise(Component who, Action then)
    {
        var place = who.Object.Parent!;
        place.AnchoredPosition = place.AnchoredPosition with { Y = Below };
        place.AnimateAnchoredY(Ground, RiseSeconds).OnComplete(then);
    }

    /// <summary>Here it goes on.</summary>
    void AnimateNextPrevious()
    {
        if (nextbtn is { Object.ActiveInScene: true } next) next.Object.AnimateScale(1.3f, .25f).PingPong(4);
    }

    void PlayVideo()
    {
        PlayICon.Need("Hand").Active = false;
        World.Preferences.SetInt("AppLaunchCountForOurHelpStory_Video", 1);
        World.Preferences.SetInt("WhyItsFreeBadgeAnim", 1);
        StackManager.Instance.SpawnUIScreen("OurStory_Video", nonAutoScallingCanvas: true);
    }
}
