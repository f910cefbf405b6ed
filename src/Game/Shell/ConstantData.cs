using System.Globalization;
using System.Numerics;
using Pemko.Engine.Device;
using Pemko.Engine.Scene;

namespace Pemko.Game.Shell;

/// <summary>Flags and constants of the whole game, the record of the first launch, and small operations that screens share.</summary>
public sealed class ConstantData : Singleton<ConstantData>
{
    /// <summary>Free megabytes that the toy garden and a mode's pack need before they are fetched.</summary>
    public const float storageReuiredPemkoGarden = 500, storageReuiredModeBundle = 100;

    /// <summary>What lasts as long as the program runs.</summary>
    sealed class Flags
    {
        internal readonly List<int> FirstModes = [];
        internal bool FromVisibleMode, AboutUs, RoomSwitches, RoomSwitched;
        internal string ShopLink = "";
        internal ScreenToOpen Screen;
        internal int Shows;
        internal Vector2 ScreenSize, SafeAreaSize;
    }

    static readonly PerRun<Flags> flags = new(() => new());

    static Flags Now => flags.Value;

    /// <summary>The settings were opened by Play in the list of visible modes: back closes them whole.</summary>
    public static bool isPlaybtnfromVisibleMode { get => Now.FromVisibleMode; set => Now.FromVisibleMode = value; }

    /// <summary>The about-us screen is open; the grown-up gate chooses its words by it.</summary>
    public static bool AboutUsNativeReview_IOS { get => Now.AboutUs; set => Now.AboutUs = value; }

    /// <summary>Where the switch of the characters' room was left.</summary>
    public static bool isPemkoRoomSwitchanimation { get => Now.RoomSwitches; set => Now.RoomSwitches = value; }
    public static bool _SwitchPositionPemkoRoom { get => Now.RoomSwitched; set => Now.RoomSwitched = value; }

    /// <summary>The outside link that the grown-up gate opens after a right answer.</summary>
    public static string ShopUrlToRedirect { get => Now.ShopLink; set => Now.ShopLink = value; }
    public static ScreenToOpen _ScreenToOpen { get => Now.Screen; set => Now.Screen = value; }

    /// <summary>Character shows that the special reward screen gave in this run.</summary>
    public static int counter { get => Now.Shows; set => Now.Shows = value; }

    /// <summary>The home screen's size, and that of the part of it that nothing covers.</summary>
    public static Vector2 ScreenRectSize { get => Now.ScreenSize; set => Now.ScreenSize = value; }
    public static Vector2 SafeAreaSize { get => Now.SafeAreaSize; set => Now.SafeAreaSize = value; }

    /// <summary>What a child plays first of all; empty afterwards.</summary>
    public static List<int> lstFirstLaunchFixedModes => Now.FirstModes;

    public static string GetCurrentLocaleCode => Stored.GetText("currentLocaleCode", "EN");

    /// <summary>The founder speaks English only.</summary>
    public static bool IsSpeechAvailable => Stored.GetText("getDeviceCodeforSpeech") == "EN" && GetCurrentLocaleCode == "EN";

    public static bool GetRandomBoolean => World.Current.Random.Next(10) % 2 == 0;

    static Preferences Stored => World.Current.Service<Preferences>();

    /// <summary>An empty or missing text gives an empty list.</summary>
    public static List<string> StringToListConvert(string? str, char seperator) =>
        [.. (str ?? "").Split(seperator, StringSplitOptions.RemoveEmptyEntries)];

    public static string ListToStringConvert(IEnumerable<string> lstNew, char seperator) => string.Join(seperator, lstNew);

    /// <summary>Less free storage than this many megabytes.</summary>
    public static bool ISRunningLowMemory(float requiredSpace) => requiredSpace > World.Current.Service<IDevice>().FreeStorage / (1 << 20);

    protected override void OnEnabled()
    {
        if (Stored.GetInt("AppLaunchFirst") != 0) return;
        Stored.SetInt("AppLaunchFirst", 1);
        Stored.SetText("AppLastOpenedDate", World.Clock.Wall.ToString(CultureInfo.InvariantCulture));
    }
}
