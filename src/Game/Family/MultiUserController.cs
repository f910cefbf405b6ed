using Pemko.Game.Catalogue;
using Pemko.Game.Localisation;
using Pemko.Game.Shell;

namespace Pemko.Game.Family;

/// <summary>
/// The children who play here, and what is kept for each of them. This file has the start and the change from one child to another;
/// <c>.Values.cs</c> what is kept by key, <c>.Rewards.cs</c> what a child collected, <c>.Family.cs</c> adding, renaming and deleting.
/// </summary>
public sealed partial class MultiUserController : Singleton<MultiUserController>
{
    public const string DefaultChildName = "Child 1";

    /// <summary>The form of stored profiles that this game writes.</summary>
    public const int CurrentVersionForUpdateXML = 33;

    const string Current = "CurrentActiveChild", Version = "LastVersionForUpdateXML";

    ProfileStore store = null!;
    ChildList family = null!;
    ChildProfile? profile;

    /// <summary>Another child plays, or the same one under another name.</summary>
    public static Signal<Action> onCurrentChildChange { get; } = new();

    /// <summary>The modes that the child is shown may have changed.</summary>
    public static Signal<Action> onVisibleModeChange { get; } = new();

    /// <summary>Another child is about to play; nothing has been loaded yet.</summary>
    public static Signal<Action> onLoadChildData { get; } = new();

    /// <summary>A grown-up shows or hides the other apps.</summary>
    public static Signal<Action> onMoreAppData { get; } = new();

    public string CurrentActiveChildName { get; private set; } = DefaultChildName;

    /// <summary>Whether families may be asked for a rating.</summary>
    public bool IsRateUsFlowEnable { get; } = true;

    public bool isLoadFirstTime { get; private set; }

    /// <summary>The parents' area adds a child: it also gets the modes of all content that has arrived.</summary>
    public bool iSAddChildFromSet { get; set; }

    /// <summary>The story film is in English.</summary>
    public static bool IsOurstoryVideoEnable => LocaleManager.InEnglish && World.Current.Preferences.GetInt("IsDeviceSupportVideo", 1) == 1;

    /// <summary>Joins in once the scene has one.</summary>
    CSVDataReader? Catalogue => World.FindComponent<CSVDataReader>();

    Preferences Stored => World.Preferences;

    protected override void OnCreated()
    {
        base.OnCreated();
        if (Instance != this) return;
        store = new(World);
        isLoadFirstTime = true;
        using (World.Storage.Together())
        {
            if (Stored.GetText(Current) == "") BeginFirstStart();
            Stored.SetText("SelectChildName", "");
            LoadProfiles();
            CheckForUpdateXMLFileOrNot();
            Stored.SaveNow();
        }
        AudioManager.Instance.initAudioStatus();
        isLoadFirstTime = false;
    }

    /// <summary>Every machine that this game runs on can do both.</summary>
    protected override void OnEnabled()
    {
        Stored.SetInt("IsDeviceSupportVideo", 1);
        Stored.SetInt("IsAndroidVersionAboveSix", 1);
    }

    public void onMoreAppOptionClicked() => onMoreAppData.Tell(hear => hear());

    /// <param name="isChildChange">False only loads the child's profile; true also brings everything that follows the child.</param>
    public void SetCurrentActiveChild(string childName, bool isChildChange)
    {
        if (!isLoadFirstTime) onLoadChildData.Tell(hear => hear());
        using var together = World.Storage.Together();
        CurrentActiveChildName = childName;
        Stored.SetText(Current, childName);
        var stored = store.Load(childName);
        profile = stored ?? ChildProfile.New();
        if (profile.AddSwitches() || stored == null) SaveCurrentChild();
        if (isChildChange) BringChild();
        Stored.SaveNow();
    }

    internal void TellOfModes() => onVisibleModeChange.Tell(hear => hear());

    void BringChild()
    {
        Catalogue?.AddDataInReportCardList();
        Catalogue?.JsonParser.ParseJson_mode_1();
        family.Active = CurrentActiveChildName;
        store.Save(family);
        onCurrentChildChange.Tell(hear => hear());
        AudioManager.Instance.initAudioStatus();
        AudioManager.Instance.initPlayAudioFirstTime();
        TellOfModes();
    }

    void BeginFirstStart()
    {
        Stored.SetInt(Version, CurrentVersionForUpdateXML);
        Stored.SetText(Current, DefaultChildName);
        for (int mode = 39; mode <= 50; mode++) Stored.SetInt($"isHideNewTag_{mode}", mode == 43 ? 0 : 1);
        Stored.SetText("IsMergeLangBundlePatchCompleted", "1");
        Stored.SetInt("IsStickerEvent", 1);
        Stored.SetInt("EventScreenCount", 5);
    }

    void LoadProfiles()
    {
        var known = store.LoadList();
        family = known ?? ChildList.New();
        if (known == null) OnAddNewUser(DefaultChildName, true);
        else SetCurrentActiveChild(WhoPlays(), false);
    }

    /// <summary>The child who played last. One who is gone, or whose profile is, gives way to somebody who is there.</summary>
    string WhoPlays()
    {
        var last = Stored.GetText(Current);
        if (!family.Names.Contains(last)) last = family.Active ?? "";
        return family.Names.Contains(last) && store.Load(last) != null ? last : family.Names[0];
    }

    void CheckForUpdateXMLFileOrNot()
    {
        int version = Stored.GetInt(Version);
        if (version >= CurrentVersionForUpdateXML) return;
        var migration = new ProfileMigration(version, World);
        ChangeOtherChildren(migration.Update);
        if (migration.Update(profile!)) SaveCurrentChild();
        migration.UpdateStored();
        Stored.SetInt(Version, CurrentVersionForUpdateXML);
    }
}
