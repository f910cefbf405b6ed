namespace Pemko.Game.Shell.Behaviours;

/// <summary>What is counted at each number.</summary>
public static class ObjectsPerNumbers
{
    static readonly string[] names =
    [
        "Car", "Duck", "House", "Bird", "Apple", "Icecream", "Carrot", "Grapes", "Umbrella", "Ball",
        "ORANGES_ElevenNumContent", "ROCKETS_TwelveNumContent", "MANGOS_ThirteenNumContent", "FLOWERS_FourteenNumContent", "EGGS_FifteenNumContent",
        "GRAPES_SixteenNumContent", "BALLS_SeventeenNumContent", "ICECREAMS_EighteenNumContent", "APPLES_NineteenNumContent", "ANTS_TwentyNumContent",
    ];

    /// <returns>Empty for other numbers than 1 to 20.</returns>
    public static string FetchData(int ObjNum) => names.ElementAtOrDefault(ObjNum - 1) ?? "";
}
