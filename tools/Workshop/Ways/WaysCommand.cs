/*
 * Runs the "ways" command: reads the plans, draws the chosen ones into the pack's folders, then
 * checks the pack's table against them. Run makes a WayPictures of each chosen plan before Draw
 * writes the first file, so a faulty plan among them stops the command with nothing written.
 * Faults comes last and only reports; its findings go to the error output and make the exit code
 * 1, but the drawn files stay.
 */
using Pemko.Engine.Resources.Data;
using Pemko.Game.Modes.Tracing.Ways;
using Pemko.Game.Packs;

namespace Pemko.Workshop.Ways;

/// <summary>
/// Draws the ways on which animals find their friends, from <c>ways.json</c>. A new one is one more entry there, and a row with its two pictures in the
/// table "mode34" of the pack; the tests trace it to its end.
/// </summary>
static class WaysCommand
{
    public const string Help = "  ways [NAME ...]                        draws the ways to trace, all or these, from tools/Workshop/Ways/ways.json";

    const string Pack = AssetBundleManager.modeBundleName;

    public static int Run(string[] names)
    {
        var file = Path.Combine(Project.Root, "tools/Workshop/Ways/ways.json");
        var plans = DataFile.Read(file, File.ReadAllText(file)).As<Dictionary<string, WayPlan>>();
        // FirstOrDefault gives null when each name is known, and also when no names are given,
        // which means all ways.
        if (names.FirstOrDefault(name => !plans.ContainsKey(name)) is { } unknown) throw new FormatException($"{file} has no way \"{unknown}\"");
        // ToList matters: it builds all the pictures now, while a lazy query would let Draw write
        // some files before a later plan throws.
        var ways = plans.Where(plan => names.Length == 0 || names.Contains(plan.Key)).Select(plan => (plan.Key, Plan(plan.Key, plan.Value))).ToList();
        foreach (var (name, way) in ways) Draw(name, way);
        // Checks all the ways in the file, even when only some were named for drawing.
        var faults = Faults(plans.Keys).ToList();
        foreach (var fault in faults) Console.Error.WriteLine($"mode34.csv of the pack {Pack}: {fault}");
        return faults.Count == 0 ? 0 : 1;
    }

    /// <summary>
    /// Puts the way's name before the message, as the plan itself knows only the text of the bad
    /// place.
    /// </summary>
    static WayPictures Plan(string name, WayPlan plan)
    {
        try { return new(plan); }
        catch (FormatException wrong) { throw new FormatException($"{name}: {wrong.Message}", wrong); }
    }

    /// <summary>What keeps a way from children: rows that the game can't use, and ways without a row.</summary>
    static IEnumerable<string> Faults(IReadOnlyCollection<string> ways)
    {
        var seen = new List<string>();
        foreach (var line in File.ReadAllLines($"{Folder("DataFiles")}/mode34.csv").Where(line => line.Trim() != ""))
        {
            // A line must give exactly one row; otherwise it is reported and skipped, and its way
            // doesn't count as seen.
            if (DataMode34.Read(line) is not [var row])
            {
                yield return $"\"{line}\" is no row; write one like 0,bee-way,bee,flower,false,yellow";
                continue;
            }
            seen.Add(row.lineName);
            if (!ways.Contains(row.lineName)) yield return $"there is no way \"{row.lineName}\"";
            foreach (var picture in new[] { row.image1, row.image2 })
                if (!File.Exists($"{Folder("Texture")}/{picture}.svg")) yield return $"the pack has no picture \"{picture}\"";
            if (!WayColours.Names.Contains(row.color)) yield return $"the colour \"{row.color}\" is none of {string.Join(' ', WayColours.Names)}";
        }
        // Needs the whole table read first. A way whose only row was unreadable is therefore
        // reported here as well.
        foreach (var way in ways.Except(seen)) yield return $"{way} has no row, so nobody sees it";
    }

    /// <summary>
    /// Overwrites what is there. The suffixes tell a way's pictures apart, so renaming a way leaves
    /// the files of its old name behind.
    /// </summary>
    static void Draw(string name, WayPictures way)
    {
        var pictures = Folder("Texture");
        using (var cover = File.Create($"{pictures}/{name}.png")) way.Cover().WritePng(cover);
        File.WriteAllText($"{pictures}/{name}-border.svg", way.Border());
        File.WriteAllText($"{pictures}/{name}-extraborder.svg", way.Rim());
        File.WriteAllText($"{pictures}/{name}-dot.svg", way.Guide());
        File.WriteAllText($"{Folder("DataFiles")}/{name}_layout.json", way.Layout());
        Console.WriteLine(name);
    }

    /// <summary>
    /// The pack's name comes twice in the path, above the kind of file and below it.
    /// </summary>
    static string Folder(string kind) => Path.Combine(Project.Content, "Packs", Pack, kind, Pack);
}
