using Pemko.Engine.Scene;
using Pemko.Engine.Skeletons;

namespace Pemko.Workshop.Skeletons;

/// <summary>Animations that the game plays one after the other go on from each other's pose. The list lies in motions/chains.txt.</summary>
public static class Chains
{
    internal const string Help = "  chains [all]   finds jumps between animations that follow each other; all: tells the numbers of every seam";

    internal static int Run(string[] args)
    {
        var seams = Check().ToArray();
        foreach (var (text, jumps) in seams)
            if (jumps || args is ["all"]) Console.WriteLine((jumps ? "JUMPS " : "      ") + text);
        int found = seams.Count(s => s.Jumps);
        Console.WriteLine($"{seams.Length} seams, {found} of them jump");
        return found == 0 ? 0 : 1;
    }

    public static IEnumerable<(string Text, bool Jumps)> Check()
    {
        using var world = new World();
        var rigs = world.Skeletons;
        foreach (var (name, before, after) in Pairs())
        {
            var rig = rigs.Find(name) ?? throw new FormatException($"chains.txt: there is no rig \"{name}\"");
            var (first, next) = (Need(rig, before), Need(rig, after));
            var seam = Seam.Between(rig, first, first.Length, next, 0);
            yield return ($"{name}: {before} > {after}   {seam.Jump:0.0} {seam.Part} {seam.Swaps}", seam.IsSeen);
        }
    }

    static Clip Need(Rig rig, string animation) => rig.Find(animation) ?? throw new FormatException($"chains.txt: {rig.Name} has no animation \"{animation}\"");

    static IEnumerable<(string Rig, string Before, string After)> Pairs()
    {
        var lines = File.ReadLines(Path.Combine(Project.Root, "tools/Workshop/motions/chains.txt")).Where(line => line != "" && line[0] != '#');
        return lines.Select(line => line.Split(':', 2)).SelectMany(line => InRow(line[1]).Select(pair => (line[0], pair.Before, pair.After))).Distinct();
    }

    static IEnumerable<(string Before, string After)> InRow(string chain)
    {
        var steps = chain.Split('>').Select(step => step.Split('|', StringSplitOptions.TrimEntries)).ToArray();
        return steps.Zip(steps.Skip(1)).SelectMany(pair => from before in pair.First from after in pair.Second select (before, after));
    }
}
