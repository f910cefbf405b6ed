using System.Numerics;
using Pemko.Game.Family;
using Pemko.Game.Localisation;
using Pemko.Game.Outreach.Links;

namespace Pemko.Game.Shell;

/// <summary>Flags and constants of the whole game, the record of the first launch, and small operations that screens share.</summary>
public sealed class ConstantData : Singleton<ConstantData>
{
    /// <summary>Free megabytes that the toy garden and a mode's pack need before they are fetched.</summary>
    public const float storageReuiredPemkoGarden = 500, storageReuiredModeBundle = 100;

    const string FirstStart = "AppLastOpenedDate";

    static readonly TimeSpan acquaintance = TimeSpan.FromDays(5);

    /// <summary>The present child's switches: a report is kept; the activities speak the child's language.</summary>
    public bool isReportGenerate => FamilySwitch.Reports.IsOn;
    public bool isGameplayLocalize => FamilySwitch.OwnLanguage.IsOn;

    /// <summary>The settings were opened by Play in the list of visible modes: back closes them whole.</summary>
    public bool isPlaybtnfromVisibleMode { get; set; }

    /// <summary>The about-us screen is open; the grown-up gate chooses its words by it.</summary>
    public bool AboutUsNativeReview_IOS { get; set; }

    /// <summary>For this run it is decided on which side of Pemko's room the furniture stands, and the second says whether that is the unusual one.</summary>
    public bool isPemkoRoomSwitchanimation { get; set; }
    public bool _SwitchPositionPemkoRoom { get; set; }

    /// <summary>The outside link that the grown-up gate opens after a right answer.</summary>
    public string ShopUrlToRedirect { get; set; } = "";
    public ScreenToOpen _ScreenToOpen { get; set; }

    /// <summary>Character shows that the special reward screen gave in this run.</summary>
    public int counter { get; set; }

    /// <summary>The home screen's size, and that of the part of it that nothing covers.</summary>
    public Vector2 ScreenRectSize { get; set; }
    public Vector2 SafeAreaSize { get; set; }

    /// <summary>What a child plays first of all; empty afterwards.</summary>
    public List<int> lstFirstLaunchFixedModes { get; } = [];

    public static string GetCurrentLocaleCode => LocaleManager.CurrentCode;

    /// <summary>The founder speaks English only.</summary>
    public static bool IsSpeechAvailable => Stored.GetText("getDeviceCodeforSpeech") == "EN" && LocaleManager.InEnglish;

    /// <summary>The page of this game in the store.</summary>
    public static string RATE_US => Settings["storePage"] + Settings["applicationId"];

    /// <summary>The maker's film channel.</summary>
    public static string youTubeURL => Settings["videoChannel"];

    /// <summary>The page of the wooden toys speaks English and Spanish.</summary>
    public static bool IsToyModuleEnable => ShopController.IsValidCountryForShop && GetCurrentLocaleCode is ("EN" or "ES");

    public static Themes ActiveTheme => Themes.Regular;

    /// <summary>The toy shop stays closed, and so does the way that leads straight to it.</summary>
    public static bool WoodenToyButtonVisibility
    {
        get
        {
            Stored.SetInt("OpenDirectToySection", 0);
            return false;
        }
    }

    /// <summary>Seconds and milliseconds, for lines of the log.</summary>
    public static string GetCurrentDisplayTime => World.Current.Clock.Wall.ToString("ss:fff");

    public static bool GetRandomBoolean => World.Current.Random.Next(10) % 2 == 0;

    static GameSettings Settings => World.Current.Service<GameSettings>();

    static Preferences Stored => World.Current.Preferences;

    /// <summary>An empty or missing text gives an empty list.</summary>
    public static List<string> StringToListConvert(string? str, char seperator) =>
        [.. (str ?? "").Split(seperator, StringSplitOptions.RemoveEmptyEntries)];

    public static string ListToStringConvert(IEnumerable<string> lstNew, char seperator) => string.Join(seperator, lstNew);

    /// <summary>Less free storage than this many megabytes.</summary>
    public static bool ISRunningLowMemory(float requiredSpace) => requiredSpace > World.Current.Device.FreeStorage / (1 << 20);

    /// <summary>The family has had the game for some days.</summary>
    public bool Is5daysForNativePopup() =>
        DateTimeOffset.TryParse(Stored.GetText(FirstStart), out var first) && World.Clock.Wall - first >= acquaintance;

    protected override void OnEnabled()
    {
        if (Stored.GetInt("AppLaunchFirst") != 0) return;
        Stored.SetInt("AppLaunchFirst", 1);
        Stored.SetText(FirstStart, World.Clock.Wall.ToString());
    }
}

/// <summary>The season that themed pictures follow.</summary>
public enum Themes { Regular, Easter, Halloween, Christmas, Winter, ValentineDay, SpringTheme, EnvironmentDay }
