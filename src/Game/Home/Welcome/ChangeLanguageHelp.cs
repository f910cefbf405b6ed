using Pemko.Game.Localisation;
using Pemko.Game.Outreach.Shop;
using Pemko.Game.Parents.Gate;
using Pemko.Game.Shell;

namespace Pemko.Game.Home.Welcome;

/// <summary>Shows a family around: one button after the other is lit, with a word on what it is for. English families begin with our story.</summary>
public sealed class ChangeLanguageHelp : Component
{
    const float SlideSeconds = .5f, Away = -3000, NoteSeconds = 4;

    /// <summary>This many of our films are known to it.</summary>
    const int Films = 6;

    public List<SceneObject> Pages { get; set; } = [];

    /// <summary>Says where all of this can be found later.</summary>
    public Group completeHelpText { get; set; } = null!;

    public int currentPageCount { get; private set; }

    public void onNextButtonClick(SceneObject button) => this.AnswerPress(button, Next);

    public void onCloseClick(SceneObject button) => this.AnswerPress(button, Close);

    public void onPlayVideoButtonClick(SceneObject button) => this.AnswerPress(button, () =>
    {
        World.Preferences.SetInt("AppLaunchCountForOurHelpStory_Video", 1);
        World.Preferences.SetInt("BadgeForWhyItsFree", 1);
        MainScreen.Instance?.SetBadgeAnimation();
        Next();
        StackManager.Instance.SpawnUIScreen("OurStory_Video", nonAutoScallingCanvas: true);
    });

    /// <summary>One of our films, by its name; all others do nothing.</summary>
    public void onVideosButtonClick(string VideoName)
    {
        if (InputController.canInput && Thing.On(Shelf.Films).Take(Films).FirstOrDefault(film => film.Name == VideoName) is { } film)
            GateTargets.Ask(NEXTOPEN_PARENTSHARESCREEN.HomeYoutubeVideo, film.Link);
    }

    public void onButtonClick(SceneObject button)
    {
        if (!this.AnswerPress(button)) return;
        completeHelpText.KillAnimations();
        completeHelpText.AnimateOpacity(1, SlideSeconds).OnComplete(() => completeHelpText.AnimateOpacity(0, SlideSeconds).Delay(NoteSeconds));
    }

    /// <summary>Its own screen, whatever it has opened meanwhile.</summary>
    public void Close() => StackManager.Instance.Remove(Object);

    protected override void OnStarted()
    {
        if (Pages.Count > 1 && !LocaleManager.InEnglish) currentPageCount = 1;
        Pages[currentPageCount].Active = true;
    }

    protected override void OnDisabled()
    {
        if (World.IsEnding) return;
        PreferedLangugaeController.Instance.isAppLaunchHelpShow = true;
        MainScreen.Instance?.EnableChracterIntroFlow();
        MainScreen.Instance?.OnScreenStatusUpdatedEventFire(true, "MainMenu");
    }

    /// <summary>One page leaves to the left while the next comes from the right.</summary>
    void Next()
    {
        if (currentPageCount + 1 >= Pages.Count)
        {
            Close();
            return;
        }
        InputController.Instance.DisableInputForDelay(.8f);
        completeHelpText.KillAnimations();
        completeHelpText.Opacity = 0;
        var (left, next) = (Pages[currentPageCount], Pages[++currentPageCount]);
        left.AnimateAnchoredX(Away, SlideSeconds).Ease(Ease.Linear).OnComplete(() => left.Active = false);
        next.AnchoredPosition = new(World.View.CanvasSize.X, 0);
        next.Active = true;
        next.AnimateAnchoredX(0, SlideSeconds).Ease(Ease.Linear);
    }
}
