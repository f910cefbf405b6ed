using Pemko.Game.Catalogue.Children;
using Pemko.Game.Shell;

namespace Pemko.Game.Modes.Puzzle;

/// <summary>Every child meets all things of a mode before one of them comes again.</summary>
static class Turns
{
    /// <param name="key">Where the child's profile keeps what it has met.</param>
    internal static string Next(string key, IEnumerable<string> all) => Next(key, all, 1)[0];

    /// <summary>Takes several. When fewer than these are left, a new round begins.</summary>
    internal static List<string> Next(string key, IEnumerable<string> all, int count)
    {
        var children = MultiUserController.Instance;
        var used = children.GetCurrentChildValueString(key).Split(',', StringSplitOptions.RemoveEmptyEntries).ToList();
        var open = all.Except(used).ToList();
        if (open.Count < count) (open, used) = ([.. all], []);
        open.Shuffle();
        open = open[..Math.Min(count, open.Count)];
        children.SetCurrentChildValue(key, string.Join(',', used.Concat(open)), true, false);
        return open;
    }
}
