namespace Pemko.Game.Rewards;

/// <summary>Which stamps are offered: those that the child doesn't have yet, later any that it doesn't see on its board, and none twice.</summary>
internal sealed class StampDraw(World world, IReadOnlyCollection<int> shown, IReadOnlyCollection<int> owned)
{
    const int First = 19, LastUsual = 29, FirstSpecial = 23, Last = 38;

    /// <summary>A family's first draws may bring a special one.</summary>
    const string Counter = "StampEvent";
    const int SpecialDraws = 5;

    readonly List<int> chosen = [];

    public static bool IsStamp(int number) => number is >= First and <= Last;

    public List<int> Draw(int count)
    {
        while (chosen.Count < count) chosen.Add(DrawOne());
        return chosen;
    }

    int DrawOne()
    {
        int draws = world.Preferences.GetInt(Counter);
        if (draws < SpecialDraws) world.Preferences.SetInt(Counter, draws + 1);
        bool isSpecial = draws < SpecialDraws && chosen.Count < 2;
        int[][] fresh = [isSpecial ? Fresh(FirstSpecial, Last, owned) : Fresh(First, LastUsual, owned), Fresh(First, Last, owned), Fresh(First, Last, shown)];
        return world.Random.AnyOf(fresh.First(some => some.Length > 0));
    }

    int[] Fresh(int from, int to, IEnumerable<int> without) => [.. Enumerable.Range(from, to - from + 1).Except(without).Except(chosen)];
}
