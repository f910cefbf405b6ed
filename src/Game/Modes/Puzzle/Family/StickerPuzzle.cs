using Pemko.Game.Shell;

namespace Pemko.Game.Modes.Puzzle.Family;

/// <summary>
/// Three of the family as rows, three parts as columns, and the stickers that belong where these meet. A sticker is called after both: "Zuli_9" is the ninth
/// part of Zuli.
/// </summary>
sealed class StickerPuzzle
{
    internal const int Side = 3;
    const int MostPasses = 10;

    internal List<string> Rows { get; private init; } = [];
    internal List<string> Columns { get; private init; } = [];
    internal List<string> Stickers { get; } = [];

    /// <summary>Chooses among the stickers that a child hasn't had. None: there are too few for a whole puzzle.</summary>
    internal static StickerPuzzle? Choose(IEnumerable<string> stickers, int count)
    {
        var left = stickers.OrderBy(sticker => int.Parse(PartOf(sticker))).ToLookup(OwnerOf, PartOf);
        var owners = left.Select(owner => owner.Key).ToList();
        owners.Shuffle();
        PartLions(owners);
        var rows = owners.Take(Side).ToList();
        var columns = rows.SelectMany(owner => left[owner]).Distinct().Take(Side).ToList();
        if (rows.Count < Side || columns.Count < Side) return null;
        var puzzle = new StickerPuzzle { Rows = rows, Columns = columns };
        puzzle.Pick(left, count);
        return puzzle;
    }

    /// <summary>Pemko's nose could be his father's as well: whoever comes first keeps the other away.</summary>
    static void PartLions(List<string> owners)
    {
        bool isPemko = owners.Find(owner => owner is "Pemko" or "Father" or "Mother") == "Pemko";
        owners.RemoveAll(owner => isPemko ? owner is "Father" or "Mother" : owner == "Pemko");
    }

    static string OwnerOf(string sticker) => sticker[..sticker.IndexOf('_')];

    static string PartOf(string sticker) => sticker[(sticker.IndexOf('_') + 1)..];

    /// <summary>One for each of the three in turn, so that all are in it, and no part twice before the others were there.</summary>
    void Pick(ILookup<string, string> left, int count)
    {
        var order = Rows.ToList();
        order.Shuffle();
        var recent = new List<string>();
        for (int pass = 0; pass < MostPasses; pass++)
            foreach (var owner in order)
            {
                if (Stickers.Count == count) return;
                var parts = left[owner].Where(part => Columns.Contains(part) && !recent.Contains(part) && !Stickers.Contains($"{owner}_{part}")).ToList();
                if (parts.Count == 0) continue;
                var part = World.Current.Random.AnyOf(parts);
                recent.Add(part);
                if (recent.Count == Side) recent.Clear();
                Stickers.Add($"{owner}_{part}");
            }
    }
}
