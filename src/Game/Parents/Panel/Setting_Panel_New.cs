using Pemko.Game.Shell;

namespace Pemko.Game.Parents.Panel;

/// <summary>The pages for parents: their tabs and the way back. What lies on a tab is its own business.</summary>
public sealed class Setting_Panel_New : LiveInstance<Setting_Panel_New>, IHasTabs
{
    public Tabs Tabs { get; set; } = null!;

    public bool IsOnHomeTab => Tabs.Chosen == Tabs.First;

    Preferences Stored => World.Preferences;

    public void DeviceBackCall() => Tabs.Choose(Tabs.First!);

    protected override void OnEnabled() => Stored.SetInt("SettingPanelLaunchCount", Stored.GetInt("SettingPanelLaunchCount") + 1);

    protected override void OnStarted()
    {
        Stored.SetInt("IsSettingScreenOpenAnyTime", 1);
        Tabs.Choose(Tabs.First!);
    }
}
