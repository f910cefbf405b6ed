using System.Numerics;
using Pemko.Game.Family;
using Pemko.Game.Home;
using Pemko.Game.Localisation;
using Pemko.Game.ModeHost;
using Pemko.Game.Packs;
using Pemko.Game.Shell;

namespace Pemko.Game.Parents.Panel.Activities;

/// <summary>The activities that the child who plays now is offered, a switch for each. Four stay on at least.</summary>
public sealed class VisibleMode : Component
{
    const int Fewest = 4;
    const float SecondsToNew = 1.5f;
    const string LastLanguage = "LastLang_Locales";

    readonly List<ActivitySwitch> switches = [];

    /// <summary>Holds the switches.</summary>
    public SceneObject mainContainer { get; set; } = null!;

    public ScrollView List { get; set; } = null!;

    /// <summary>Shown while all are on.</summary>
    public SceneObject selectAlltoggle { get; set; } = null!;

    static ConstantData Play => ConstantData.Instance;

    bool AreAllOn => switches.TrueForAll(one => one.Toggle.IsOn);

    public void OnSelectAllButton(SceneObject button) => this.AnswerPress(button, () =>
    {
        if (AreAllOn)
        {
            SwitchOff(switches.Skip(Fewest));
            List.AnimateScroll(Vector2.UnitY, .7f);        // to those that stay on
        }
        else SwitchAllOn();
        ShowStored();
    }, after: .1f);

    /// <summary>The child plays with the new choice at once.</summary>
    public void OnPlayButtonPressed(SceneObject button) => this.AnswerPress(button, () =>
    {
        Play.isPlaybtnfromVisibleMode = GameUIController.Instance.NextOpen_ParentShareScreen != NEXTOPEN_PARENTSHARESCREEN.VisibleMode;
        MainScreen.Instance!.VisibleModePlaybuttonClick();
    });

    protected override void OnEnabled()
    {
        Play.isPlaybtnfromVisibleMode = false;
        AssetBundleDownloader.OnDownloadedAssetBundle.Hear(AddArrived);
    }

    protected override void OnStarted()
    {
        FollowLanguage();
        if (AddMissing()) List.AnimateScroll(Vector2.Zero, SecondsToNew);
        if (switches.Count(one => one.Toggle.IsOn) < Fewest) SwitchAllOn();
        ShowStored();
    }

    protected override void OnDisabled()
    {
        if (MainScreen.Instance is { } home) home.isVisibleModeFromMainscreen = false;
    }

    void AddArrived(AssetInfo pack)
    {
        if (pack.Status != MyAssetBundleStatus.Downloaded) return;
        AddMissing();
        ShowStored();
    }

    /// <summary>Whoever leaves a language whose letters are taught loses activities, and gets all others instead.</summary>
    void FollowLanguage()
    {
        string now = LocaleManager.CurrentCode, before = World.Preferences.GetText(LastLanguage, now);
        if (before != now && LocaleManager.Instance.GetLocaleFromCode(before)?.Has(LanguageTrait.TeachesLetters) == true) SwitchAllOn();
        World.Preferences.SetText(LastLanguage, now);
    }

    /// <returns>Whether one of them wears the mark of something new.</returns>
    bool AddMissing()
    {
        bool hasNew = false;
        foreach (var mode in OfferedActivities.All.Where(mode => !switches.Exists(one => one.Mode == mode.Id)).ToArray())
        {
            var made = ActivityCell.Make("Prefabs/Parents/ActivitySwitch", mode, mainContainer).Need<ActivitySwitch>();
            bool isNew = NewActivities.TakeMark(mode.Id);
            made.Show(mode.Id, FamilySwitch.Activity(mode.Id).IsOn, isNew);
            made.Toggle.Switched += on => Switch(made, on);
            switches.Add(made);
            hasNew |= isNew;
        }
        return hasNew;
    }

    void Switch(ActivitySwitch one, bool on)
    {
        AudioManager.Instance.PlayButtonClickSound();
        OfferedActivities.Switch([one.Mode], on);
        ShowStored();
    }

    static void SwitchOff(IEnumerable<ActivitySwitch> some) => OfferedActivities.Switch([.. some.Select(one => one.Mode)], false);

    /// <summary>Also those that only other languages have.</summary>
    static void SwitchAllOn() => OfferedActivities.Switch([.. ModeTable.Offered.Select(mode => mode.Id)], true);

    /// <summary>The last four can't be switched off.</summary>
    void ShowStored()
    {
        foreach (var one in switches) one.Toggle.IsOn = FamilySwitch.Activity(one.Mode).IsOn;
        bool mayGo = switches.Count(one => one.Toggle.IsOn) > Fewest;
        foreach (var one in switches) one.Toggle.Interactable = mayGo || !one.Toggle.IsOn;
        selectAlltoggle.Active = AreAllOn;
    }
}
