using Pemko.Game.Outreach.Review;
using Pemko.Game.Shell;

namespace Pemko.Game.Parents.Panel;

/// <summary>The pages for parents: their tabs and the way back. What lies on a tab is its own business.</summary>
public sealed class Setting_Panel_New : LiveInstance<Setting_Panel_New>, IHasTabs
{
    const string Openings = "SettingPanelLaunchCount", Stars = "StarForGame";
    const float SecondsUntilAsked = 1.3f;

    public Tabs Tabs { get; set; } = null!;

    public bool IsOnHomeTab => Tabs.Chosen == Tabs.First;

    Preferences Stored => World.Preferences;

    public void DeviceBackCall() => Tabs.Choose(Tabs.First!);

    protected override void OnEnabled()
    {
        Stored.SetInt(Openings, Stored.GetInt(Openings) + 1);
        NativeReview_Manager.Instance.RequestReviewFlow();
        CallAfter(SecondsUntilAsked, AskForReview);
    }

    protected override void OnStarted()
    {
        Stored.SetInt("IsSettingScreenOpenAnyTime", 1);
        Tabs.Choose(Tabs.First!);
    }

    /// <summary>
    /// Parents who wanted to rate the game are reminded. The others are asked how they like it once they know their pages. Nobody is asked who is busy with something else.
    /// </summary>
    void AskForReview()
    {
        if (StackManager.Instance.PeekScreen() != Object || NativeReview_Manager.Instance.Remind()) return;
        bool isTime = Stored.GetInt(Openings) == Stored.GetInt("NextAutoStarPopUpLaunchCount", 2);
        if (isTime && NativeReview_Manager.MayAskForStars) StackManager.Instance.SpawnUIScreen(Stars);
    }
}
