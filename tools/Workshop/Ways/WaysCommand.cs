using Pemko.Engine.Resources.Data;
using Pemko.Game.Packs;

namespace Pemko.Workshop.Ways;

/// <summary>
/// Draws the ways on which animals find their friends, from <c>ways.json</c>. A new one is one more entry there, and a row with its two pictures in the
/// table "mode34" of the pack; the tests trace it to its end.
/// </summary>
static class WaysCommand
{
    public const string Help = "  ways [NAME ...]                        draws the ways to trace, all or these, from tools/Workshop/Ways/ways.json";

    public static int Run(string[] names)
    {
        var file = Path.Combine(Project.Root, "tools/Workshop/Ways/ways.json");
        var plans = DataFile.Read(file, File.ReadAllText(file)).As<Dictionary<string, WayPlan>>();
        if (names.FirstOrDefault(name => !plans.ContainsKey(name)) is { } unknown) throw new FormatException($"{file} has no way \"{unknown}\"");
        foreach (var (name, plan) in plans)
            if (names.Length == 0 || names.Contains(name)) Draw(name, new(plan));
        return 0;
    }

    static void Draw(string name, WayPictures way)
    {
        const string pack = AssetBundleManager.modeBundleName;
        var pictures = Folder($"Texture/{pack}");
        using (var cover = File.Create($"{pictures}/{name}.png")) way.Cover().WritePng(cover);
        File.WriteAllText($"{pictures}/{name}-border.svg", way.Border());
        File.WriteAllText($"{pictures}/{name}-extraborder.svg", way.Rim());
        File.WriteAllText($"{pictures}/{name}-dot.svg", way.Guide());
        File.WriteAllText($"{Folder($"DataFiles/{pack}")}/{name}_layout.json", way.Layout());
        Console.WriteLine(name);

        string Folder(string inPack) => Directory.CreateDirectory(Path.Combine(Project.Content, "Packs", pack, inPack)).FullName;
    }
}
