using Pemko.Game.Shell;

namespace Pemko.Game.Family;

/// <summary>What the present child has had of a mode's pictures, ways or puzzles, so that none comes again before all were there.</summary>
public sealed class UsedObjects(int mode)
{
    readonly string key = $"Mode{mode}_UsedObjects";

    List<string> Used => [.. (MultiUserController.Instance.Recall(key) ?? "").Split(',', StringSplitOptions.RemoveEmptyEntries)];

    /// <summary>What is left, in its order. When that is too little, a new round begins with all of them.</summary>
    public List<string> Open(IEnumerable<string> all, int needed = 1)
    {
        var open = all.ToList();
        foreach (var name in Used) open.Remove(name);
        if (open.Count >= needed) return open;
        Store([]);
        return [.. all];
    }

    /// <summary>Any of those that are left, which count as had from now on.</summary>
    /// <param name="fewest">With fewer left a new round begins, also for who needs only one.</param>
    public List<string> Take(IEnumerable<string> all, int count, int fewest = 1)
    {
        var chosen = Open(all, Math.Max(count, fewest));
        chosen.Shuffle();
        if (chosen.Count > count) chosen.RemoveRange(count, chosen.Count - count);
        Add(chosen);
        return chosen;
    }

    /// <summary>Counts as had from the beginning of its activity on.</summary>
    public void Add(params IEnumerable<string> now) => Store(Used.Concat(now));

    void Store(IEnumerable<string> used) => MultiUserController.Instance.Remember(key, string.Join(',', used));
}
