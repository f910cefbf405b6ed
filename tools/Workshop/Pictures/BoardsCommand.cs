using Pemko.Game.Catalogue;

namespace Pemko.Workshop.Pictures;

/// <summary>Plays the choice of pictures many times and names boards that a child could not solve.</summary>
static class BoardsCommand
{
    public const string Help = "  boards [OUT] [seed=1]                  plays boards of all activities, names pictures too alike to meet, and lays some boards on pages in the folder OUT";
    const int Boards = 200;

    /// <summary>Below these values children take two pictures, or their halves, for the same.</summary>
    const float Same = .15f, SameHalf = .11f;

    /// <summary>Here look-alikes do no harm: opposites, shapes, pieces and colours are compared.</summary>
    static readonly int[] notByLook = [7, 11, 13, 14, 15, 16, 21];
    static readonly int[] halves = [6, 27];

    static readonly Dictionary<string, Likeness> seen = [];

    public static int Run(string[] args)
    {
        int seed = args.FirstOrDefault(a => a.StartsWith("seed=")) is { } option ? int.Parse(option[5..]) : 1;
        using var game = new PlayedBoards(seed);
        var faults = new SortedSet<string>();
        foreach (var mode in PlayedBoards.Modes)
        {
            var boards = Enumerable.Range(0, Boards).Select(_ => game.Next(mode)).ToList();
            Console.WriteLine($"activity {mode.Id,2}: {boards.SelectMany(b => b).Distinct().Count(),3} pictures seen, {Fresh(boards),3} % of boards without a picture of the one before");
            // Any two may meet some day, but where a board has a single one.
            if (!notByLook.Contains(mode.Id)) faults.UnionWith(Alike(mode.Id, [.. boards.Where(board => board.Count > 1).SelectMany(board => board).Distinct()]));
        }
        foreach (var fault in faults) Console.WriteLine(fault);
        Console.WriteLine($"{faults.Count} pairs too alike");
        if (args.FirstOrDefault(a => !a.Contains('=')) is { } folder) Draw(folder, seed);
        return faults.Count == 0 ? 0 : 1;
    }

    static int Fresh(List<List<string>> boards) => 100 * boards.Zip(boards.Skip(1)).Count(pair => !pair.First.Intersect(pair.Second).Any()) / (boards.Count - 1);

    static IEnumerable<string> Alike(int mode, List<string> pictures)
    {
        for (int i = 0; i < pictures.Count; i++)
            for (int j = 0; j < i; j++)
            {
                var (one, other) = (Look(pictures[i]), Look(pictures[j]));
                if (one.Differs(other) < Same) yield return $"activity {mode}: {Names(pictures[i], pictures[j])} look alike";
                else if (halves.Contains(mode) && one.HalfDiffers(other) < SameHalf) yield return $"activity {mode}: {Names(pictures[i], pictures[j])} have a half alike";
            }
    }

    static string Names(string one, string other) => string.Join(" and ", new[] { one, other }.Select(name => Path.GetFileName(name)).Order());

    static Likeness Look(string sprite)
    {
        if (seen.TryGetValue(sprite, out var known)) return known;
        var file = Directory.GetDirectories(Path.Combine(Project.Content, "Packs"), "imagebundle*").Select(pack => Path.Combine(pack, Path.GetFileName(sprite) + ".svg")).First(File.Exists);
        return seen[sprite] = new(file);
    }

    static void Draw(string folder, int seed)
    {
        foreach (var mode in PlayedBoards.Modes)
        {
            using var game = new PlayedBoards(seed + mode.Id);
            Draw(game, Path.Combine(folder, $"activity-{mode.Id:00}.png"), Enumerable.Range(0, BoardSheet.Rows).Select(_ => game.Next(mode)));
        }
        foreach (var page in Colours().Chunk(BoardSheet.Rows).Index())
        {
            using var game = new PlayedBoards(seed);
            Draw(game, Path.Combine(folder, $"colours-{page.Index + 1}.png"), page.Item);
        }
    }

    /// <summary>What counts as red, as blue and so on.</summary>
    static List<List<string>> Colours()
    {
        using var game = new PlayedBoards(1);
        var coloured = CSVDataReader.Instance.allImagesIdData.Where(picture => picture.ColorName != "none").GroupBy(picture => picture.ColorName, picture => "imagebundle1/" + picture.ImageId);
        return [.. coloured.SelectMany(colour => colour.Chunk(8), (_, row) => row.ToList())];
    }

    static void Draw(PlayedBoards game, string file, IEnumerable<List<string>> rows)
    {
        var sheet = new BoardSheet(game.Stage.World);
        foreach (var row in rows.ToList()) sheet.Add(row);
        game.Stage.Step();
        game.Stage.Shoot(file);
    }
}
