using System.Xml.Linq;
using Pemko.Game.Catalogue.Files;
using Pemko.Game.Shell;

namespace Pemko.Game.Catalogue.Children;

/// <summary>
/// The children who play here, and what is kept for each of them. This file has the start and the change from one child to another;
/// <c>MultiUserController.Values.cs</c> what is kept by key, <c>.Family.cs</c> adding, renaming and deleting, <c>.Rewards.cs</c> the collections.
/// </summary>
public sealed partial class MultiUserController : Singleton<MultiUserController>
{
    public const string DefaultChildName = "Child 1";

    /// <summary>The form of stored profiles that <see cref="CheckForUpdateXMLFileOrNot"/> brings every family to.</summary>
    public const int CurrentVersionForUpdateXML = 33;

    const string allUserData_XML_Name = "UserData.xml";

    static readonly PerRun<Action?> childHandlers = new(() => null), modeHandlers = new(() => null), loadHandlers = new(() => null), appHandlers = new(() => null);

    XDocument xdoc_allUserData = new(new XElement("Children"));
    XDocument? xdoc_currentUser;

    /// <summary>Another child plays, or the same one under another name.</summary>
    public static event Action onCurrentChildChange
    {
        add => childHandlers.Value += value;
        remove => childHandlers.Value -= value;
    }

    /// <summary>The modes that the child is shown may have changed.</summary>
    public static event Action onVisibleModeChange
    {
        add => modeHandlers.Value += value;
        remove => modeHandlers.Value -= value;
    }

    /// <summary>Another child is about to play; nothing has been loaded yet.</summary>
    public static event Action onLoadChildData
    {
        add => loadHandlers.Value += value;
        remove => loadHandlers.Value -= value;
    }

    /// <summary>A grown-up shows or hides the other apps.</summary>
    public static event Action onMoreAppData
    {
        add => appHandlers.Value += value;
        remove => appHandlers.Value -= value;
    }

    public string CurrentActiveChildName { get; private set; } = DefaultChildName;

    /// <summary>Whether families may be asked for a rating.</summary>
    public bool IsRateUsFlowEnable { get; } = true;

    public bool isLoadFirstTime { get; private set; }

    /// <summary>The parents' area adds a child: it also gets the modes of all content that has arrived.</summary>
    public bool iSAddChildFromSet { get; set; }

    /// <summary>The story film is in English.</summary>
    public static bool IsOurstoryVideoEnable => ConstantData.GetCurrentLocaleCode == "EN" && Stored.GetInt("IsDeviceSupportVideo", 1) == 1;

    string currentUser_XML_Name => ChildFiles.ProfileOf(CurrentActiveChildName);

    static IStorage Storage => World.Current.Storage;

    static Preferences Stored => World.Current.Preferences;

    protected override void OnCreated()
    {
        base.OnCreated();
        if (Instance != this) return;
        isLoadFirstTime = true;
        if (Stored.GetText("CurrentActiveChild") == "") BeginFirstStart();
        CurrentActiveChildName = Stored.GetText("CurrentActiveChild", DefaultChildName);
        Stored.SetText("SelectChildName", "");
        LoadProfiles();
        AudioManager.Instance.initAudioStatus();
        isLoadFirstTime = false;
    }

    protected override void OnEnabled()
    {
        Stored.SetInt("IsDeviceSupportVideo", 1);
        Stored.SetInt("IsAndroidVersionAboveSix", 1);
    }

    public void onMoreAppOptionClicked() => appHandlers.Value?.Invoke();

    /// <param name="isChildChange">False only loads the child's file; true also brings everything that follows the child.</param>
    public void SetCurrentActiveChild(string childName, bool isChildChange)
    {
        if (!isLoadFirstTime) loadHandlers.Value?.Invoke();
        CurrentActiveChildName = childName;
        Stored.SetText("CurrentActiveChild", childName);
        xdoc_currentUser = XMLParser.ParseXML(currentUser_XML_Name, XMLParser.FileLocation.PersistantResource, true)
            ?? XMLParser.CreateXMl(null, currentUser_XML_Name, "DataFiles/DefaultChildUser");
        if (!isChildChange) return;
        CSVDataReader.Instance?.AddDataInReportCardList();
        CSVDataReader.Instance?.JsonParser.ParseJson_mode_1();
        foreach (var child in Children) child.SetAttributeValue("IsActive", NameOf(child) == childName ? "true" : "false");
        SaveList();
        childHandlers.Value?.Invoke();
        AudioManager.Instance.initAudioStatus();
        AudioManager.Instance.initPlayAudioFirstTime();
        modeHandlers.Value?.Invoke();
    }

    static void BeginFirstStart()
    {
        Stored.SetInt("LastVersionForUpdateXML", CurrentVersionForUpdateXML);
        Stored.SetText("CurrentActiveChild", DefaultChildName);
        for (int mode = 39; mode <= 50; mode++) Stored.SetInt($"isHideNewTag_{mode}", mode == 43 ? 0 : 1);
        Stored.SetText("IsMergeLangBundlePatchCompleted", "1");
        Stored.SetInt("IsStickerEvent", 1);
        Stored.SetInt("EventScreenCount", 5);
    }

    void LoadProfiles()
    {
        if (XMLParser.ParseXML(allUserData_XML_Name, XMLParser.FileLocation.PersistantResource, true) is { } list) xdoc_allUserData = list;
        else OnAddNewUser(DefaultChildName, true);
        if (!LoadCreatedUserDataFromAddUser().Contains(CurrentActiveChildName)) CurrentActiveChildName = LoadCreatedUserDataFromAddUser()[0];
        SetCurrentActiveChild(CurrentActiveChildName, false);
    }
}
