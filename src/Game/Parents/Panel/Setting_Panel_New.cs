using Pemko.Game.Family;
using Pemko.Game.Shell;

namespace Pemko.Game.Parents.Panel;

/// <summary>The pages for parents: their tabs and the way back. What lies on a tab is its own business.</summary>
public sealed class Setting_Panel_New : LiveInstance<Setting_Panel_New>, IHasTabs
{
    const string Openings = "SettingPanelLaunchCount", Stars = "StarForGame";
    const float SecondsUntilStars = 1.3f;

    public Tabs Tabs { get; set; } = null!;

    public bool IsOnHomeTab => Tabs.Chosen == Tabs.First;

    Preferences Stored => World.Preferences;

    public void DeviceBackCall() => Tabs.Choose(Tabs.First!);

    protected override void OnEnabled()
    {
        Stored.SetInt(Openings, Stored.GetInt(Openings) + 1);
        CallAfter(SecondsUntilStars, AskForStars);
    }

    protected override void OnStarted()
    {
        Stored.SetInt("IsSettingScreenOpenAnyTime", 1);
        Tabs.Choose(Tabs.First!);
    }

    /// <summary>Once parents know their pages they are asked how they like the game, unless they have said so or are busy with something else.</summary>
    void AskForStars()
    {
        bool isTime = Stored.GetInt(Openings) == Stored.GetInt("NextAutoStarPopUpLaunchCount", 2);
        bool mayAsk = MultiUserController.Instance.IsRateUsFlowEnable && Stored.GetInt("IsReviewFlowCompleted") == 0;
        if (isTime && mayAsk && StackManager.Instance.PeekScreen() == Object && StackManager.IsBuilt(Stars)) StackManager.Instance.SpawnUIScreen(Stars);
    }
}
