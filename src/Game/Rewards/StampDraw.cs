using System.Globalization;

namespace Pemko.Game.Rewards;

/// <summary>Which stamps are offered: none that the child still sees on its board, and none twice.</summary>
internal sealed class StampDraw(World world, IReadOnlyCollection<int> shown)
{
    const int First = 19, LastUsual = 29, FirstSpecial = 23, Last = 38;

    /// <summary>A family's first draws may bring a special one.</summary>
    const string Counter = "StampEvent";
    const int SpecialDraws = 5;

    readonly List<int> chosen = [];

    public static bool IsStamp(string? name, out int stamp) => int.TryParse(name, CultureInfo.InvariantCulture, out stamp) && stamp is >= First and <= Last;

    public List<int> Draw(int count)
    {
        while (chosen.Count < count) chosen.Add(DrawOne());
        return chosen;
    }

    int DrawOne()
    {
        int draws = world.Preferences.GetInt(Counter);
        if (draws < SpecialDraws) world.Preferences.SetInt(Counter, draws + 1);
        var fresh = draws < SpecialDraws && chosen.Count < 2 ? Fresh(FirstSpecial, Last) : Fresh(First, LastUsual);
        if (fresh.Length == 0) fresh = Fresh(First, Last);
        return world.Random.AnyOf(fresh);
    }

    int[] Fresh(int from, int to) => [.. Enumerable.Range(from, to - from + 1).Except(shown).Except(chosen)];
}
