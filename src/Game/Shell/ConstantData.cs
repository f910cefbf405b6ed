using System.Globalization;
using Pemko.Engine.Device;
using Pemko.Engine.Scene;

namespace Pemko.Game.Shell;

/// <summary>Flags and constants of the whole game, the record of the first launch, and small operations that screens share.</summary>
public sealed class ConstantData : Singleton<ConstantData>
{
    /// <summary>Free megabytes that the toy garden and a mode's pack need before they are fetched.</summary>
    public const float storageReuiredPemkoGarden = 500, storageReuiredModeBundle = 100;

    static readonly PerRun<bool> fromVisibleMode = new(() => false);
    static readonly PerRun<List<int>> firstModes = new(() => []);

    /// <summary>The settings were opened by Play in the list of visible modes: back closes them whole.</summary>
    public static bool isPlaybtnfromVisibleMode
    {
        get => fromVisibleMode.Value;
        set => fromVisibleMode.Value = value;
    }

    /// <summary>What a child plays first of all; empty afterwards.</summary>
    public static List<int> lstFirstLaunchFixedModes => firstModes.Value;

    public static string GetCurrentLocaleCode => World.Current.Service<Preferences>().GetText("currentLocaleCode", "EN");

    public static bool GetRandomBoolean => World.Current.Random.Next(10) % 2 == 0;

    public static List<string> StringToListConvert(string? str, char seperator) =>
        [.. (str ?? "").Split(seperator, StringSplitOptions.RemoveEmptyEntries)];

    public static string ListToStringConvert(IEnumerable<string> lstNew, char seperator) => string.Join(seperator, lstNew);

    /// <summary>Less free storage than this many megabytes.</summary>
    public static bool ISRunningLowMemory(float requiredSpace) => requiredSpace > World.Current.Service<IDevice>().FreeStorage / (1 << 20);

    protected override void OnEnabled()
    {
        var preferences = World.Service<Preferences>();
        if (preferences.GetInt("AppLaunchFirst") != 0) return;
        preferences.SetInt("AppLaunchFirst", 1);
        preferences.SetText("AppLastOpenedDate", World.Clock.Wall.ToString(CultureInfo.InvariantCulture));
    }
}
