using Pemko.Game.Family;
using Pemko.Game.Outreach.Film;
using Pemko.Game.Outreach.Review;
using Pemko.Game.Parents.Panel;
using Pemko.Game.Shell;

namespace Pemko.Game.Outreach.About;

/// <summary>Who makes the game: the story, a letter to parents and a thought, as far as the family's language has them.</summary>
public sealed class AboutusNew : LiveInstance<AboutusNew>
{
    const float SecondsToRead = 15;

    public Tabs Tabs { get; set; } = null!;
    public SceneObject ButtonOurStory { get; set; } = null!;
    public SceneObject ButtonForParents { get; set; } = null!;
    public SceneObject ButtonInspire { get; set; } = null!;

    /// <summary>Leads to the film, which speaks English.</summary>
    public SceneObject VideoContainer { get; set; } = null!;
    public SceneObject shareButton { get; set; } = null!;

    /// <summary>Only to be read: a family that is being welcomed shares nothing yet.</summary>
    public bool isFromOnBoarding { get; set; }

    /// <summary>Texts with a size of their own take the one of this page.</summary>
    public bool adjustTextSize { get; private set; }

    protected override void OnEnabled()
    {
        adjustTextSize = true;
        ConstantData.Instance.AboutUsNativeReview_IOS = true;
        Tabs.Changed += ShowButtons;
        CallAfter(SecondsToRead, AskForReview);
    }

    protected override void OnStarted()
    {
        if (StoryLanguages.IsFullContentOurStory) ButtonOurStory.Need<Tab>().Page = "Prefabs/Outreach/About/FullStory";
        ButtonForParents.Active = StoryLanguages.IsMessageForAdultsEnable;
        ButtonInspire.Active = StoryLanguages.IsInspringTextAvailable;
        // A language that has nothing else has at least the short story
        ButtonOurStory.Active = !StoryLanguages.IsShortStoryContent || !ButtonForParents.Active && !ButtonInspire.Active;
        Tabs.Choose(First.Need<Tab>());
    }

    protected override void OnDisabled()
    {
        adjustTextSize = false;
        ConstantData.Instance.AboutUsNativeReview_IOS = false;
        Tabs.Changed -= ShowButtons;
        CancelCall(AskForReview);
    }

    /// <summary>The letter to parents; but who comes from their own pages has pressed "Our story".</summary>
    SceneObject First => ButtonOurStory.Active && (!ButtonForParents.Active || Setting_Panel_New.Instance != null) ? ButtonOurStory
        : ButtonForParents.Active ? ButtonForParents : ButtonInspire;

    void AskForReview()
    {
        if (StackManager.Instance.PeekScreen() == Object) NativeReview_Manager.Instance.AskSoon();
    }

    void ShowButtons(Tab tab)
    {
        VideoContainer.Active = !isFromOnBoarding && MultiUserController.IsOurstoryVideoEnable;
        shareButton.Active = !isFromOnBoarding && tab.Object == ButtonOurStory;
    }
}
