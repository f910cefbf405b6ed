namespace Pemko.Game.Modes;

/// <summary>For boards on which some things must not meet, because a child could take one for the other.</summary>
static class Rivals
{
    /// <summary>The first ones of a list that go together. When these are too few, others join them.</summary>
    internal static List<string> Part(IReadOnlyList<string> open, int count, Func<string, string, bool> meets)
    {
        List<string> chosen = [];
        foreach (var one in open)
            if (chosen.Count < count && !chosen.Exists(other => meets(other, one))) chosen.Add(one);
        return [.. chosen.Concat(open.Except(chosen)).Take(count)];
    }
}
