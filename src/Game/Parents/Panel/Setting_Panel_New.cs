using Pemko.Game.Outreach.Review;
using Pemko.Game.Shell;

namespace Pemko.Game.Parents.Panel;

/// <summary>The pages for parents: their tabs and the way back. What lies on a tab is its own business.</summary>
public sealed class Setting_Panel_New : LiveInstance<Setting_Panel_New>, IHasTabs
{
    const float SecondsUntilAsked = 1.3f;

    public Tabs Tabs { get; set; } = null!;

    public bool IsOnHomeTab => Tabs.Chosen == Tabs.First;

    public void DeviceBackCall() => Tabs.Choose(Tabs.First!);

    protected override void OnEnabled()
    {
        Reviews.CountVisit();
        NativeReview_Manager.Instance.RequestReviewFlow();
        CallAfter(SecondsUntilAsked, AskForReview);
    }

    protected override void OnStarted()
    {
        World.Preferences.SetInt("IsSettingScreenOpenAnyTime", 1);
        Tabs.Choose(Tabs.First!);
    }

    /// <summary>
    /// Parents who wanted to rate the game are reminded. The others are asked how they like it once they know their pages. Nobody is asked who is busy with something else.
    /// </summary>
    void AskForReview()
    {
        if (StackManager.Instance.PeekScreen() != Object || NativeReview_Manager.Instance.Remind()) return;
        if (Reviews.MayShowStars) StackManager.Instance.SpawnUIScreen("StarForGame");
    }
}
