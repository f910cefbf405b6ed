using System.Xml.Linq;
using Pemko.Game.Localisation;

namespace Pemko.Game.Family;

/// <summary>Brings what an older version of the game stored to the form of today. A value that a child has already stays as it is.</summary>
/// <param name="version">The version that wrote it; 0 when it didn't say.</param>
sealed class ProfileMigration(int version, World world)
{
    const int Slots = 18;
    const string Voices = "OtherLanguageName";

    /// <summary>What came to each child with a version.</summary>
    static readonly (int With, string Key, string Value)[] childValues =
    [
        (7, "Mode35_UsedObjects", ""), (7, "Mode36_UsedObjects", ""), (7, "Mode34_UsedObjects", ""),
        (10, "isFirstGameplayLaunch", "1"),
        (15, "Mode41_UsedObjects", ""),
        (16, "Mode42_UsedObjects", ""), (16, "Mode42_LevelCount", "0"),
        (18, "Mode43_UsedObjects", ""), (18, "Mode43_LevelCount", "0"), (18, "ModeHelp_43", "0"), (18, "isMode43", "0"),
        (20, "Mode44_UsedObjects", ""), (20, "Mode44_LevelCount", "0"), (20, "ModeHelp_44", "0"), (20, "isMode44", "0"),
        (21, "Mode45_UsedObjects", ""), (21, "ModeHelp_45", "0"), (21, "isMode45", "0"), (21, "IsNumberShow_Mode45", "1"),
        (24, "ModeHelp_46", "0"), (24, "isMode46", "0"),
        (28, "ModeHelp_47", "0"), (28, "isMode47", "0"),
        (30, "ModeHelp_48", "0"), (30, "isMode48", "0"),
        (31, "Mode49_UsedObjects", ""),
        (32, "ModeHelp_50", "0"), (32, "isMode50", "0"),
    ];

    /// <summary>What began anew for the whole family with a version.</summary>
    static readonly (int With, string Key, int Value)[] familyValues =
    [
        (1, "OurMissionAppLaunchCount", 0), (1, "OurMissionSettingScreenCount", 0),
        (12, "SettingPanelLaunchCount", 1), (12, "NextAutoStarPopUpLaunchCount", 2),
        (14, "isHideNewTag_39", 1), (15, "isHideNewTag_40", 1), (16, "isHideNewTag_41", 1), (18, "isHideNewTag_43", 1),
        (19, "Shop_CurrentLaunchCountForInitalHelp", 1),
        (20, "isHideNewTag_44", 0), (21, "isHideNewTag_45", 0), (24, "isHideNewTag_46", 0), (26, "isnewPemkoRoomOpened", 0), (28, "isHideNewTag_47", 0),
        (30, "isHideNewTag_48", 0), (30, "IsStickerEvent", 1), (30, "EventScreenCount", 5), (31, "isHideNewTag_49", 0), (32, "isHideNewTag_50", 0),
        (33, "RateUsDone", 0), (33, "PemkoRoomPatchDownloaded", 1), (33, "isnewPemkoRoomOpened", 0),
    ];

    Preferences Stored => world.Preferences;

    /// <summary>False when the child had everything.</summary>
    public bool Update(ChildProfile child)
    {
        bool changed = child.AddSwitches();
        foreach (var (with, key, value) in childValues)
            if (version < with) changed |= child.AddIfMissing(key, value);
        if (version >= 8) return changed;
        child.AddIfMissing("isShowNextbuttonwithoutActivityPref", Stored.GetInt("IsShowNextbuttonwithoutActivity") == 0 ? "1" : "0");
        child.AddIfMissing("isShowCountNumberPref", Stored.GetInt("IsShowCountNumber").ToString());
        SpreadStickers(child.Section("StickersData")!);
        return true;
    }

    public void UpdateStored()
    {
        foreach (var (with, key, value) in familyValues)
            if (version < with) Stored.SetInt(key, value);
        if (Stored.GetInt("ISPemkoGardenOpen") == 1) Stored.SetInt("IsPemkogardenBundleDownloaded", 1);
        Stored.SetInt("ISPemkoGardenOpen", 0);
        if (version < 7) OfferMode("37");
        if (version < 6) NameLanguageByCode();
    }

    /// <summary>The board got other places: each sticker finds a new one.</summary>
    void SpreadStickers(XElement stickers)
    {
        int[] slots = [.. Enumerable.Range(1, Slots)];
        world.Random.Shuffle(slots);
        int next = 0;
        foreach (var sticker in stickers.Elements("Sticker").Where(sticker => sticker.Attribute("StickerName") != null))
            sticker.SetAttributeValue("StickerParentName", $"Block{slots[next++ % Slots]}");
    }

    void OfferMode(string mode)
    {
        var offered = Stored.GetText("ModeSequnceList");
        if (offered != "" && !offered.Split(',').Contains(mode)) Stored.SetText("ModeSequnceList", $"{offered},{mode}");
    }

    /// <summary>The family's language was once remembered by the name of its voices, and these have new names.</summary>
    void NameLanguageByCode()
    {
        var code = LocaleManager.GetLocaleNameFromAssetBundle_OLD(Stored.GetText(Voices));
        if (code == "NA") return;
        Stored.SetText("SelectedLanguageForDownload", code);
        Stored.SetText("GameLanguageAfterDownload", code);
        Stored.SetText(Voices, LocaleManager.Instance.GetAssetBundleNameFromCountryCode(code));
        Stored.SetText("IsMergeLangBundlePatchCompleted", "1");
    }
}
