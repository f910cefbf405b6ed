using Pemko.Engine.Scene;
using Pemko.Engine.Skeletons;

namespace Pemko.Workshop.Skeletons;

/// <summary>Finds what goes by too fast to be seen, and what pops: the hastiest frame of each animation.</summary>
static class HasteCommand
{
    public const string Help = "  haste RIG [count]   the hastiest moments of a character's animations, in units a frame; above 50 an eye sees a jump";

    const float Frame = 1 / 60f;

    public static int Run(string[] args)
    {
        if (args.Length == 0)
        {
            Console.WriteLine(Help);
            return 1;
        }
        using var world = new World();
        if (world.Skeletons.Find(args[0]) is not { } rig) return 1;
        var hastiest = rig.Names.Select(name => Worst(rig, rig.Find(name)!)).OrderByDescending(worst => worst.Seam.Jump);
        foreach (var (seam, time, name) in hastiest.Take(args.Length > 1 ? int.Parse(args[1]) : 30))
            Console.WriteLine($"{seam.Jump,6:0.0} {seam.Part,-12} at {time:0.00}  {name}");
        return 0;
    }

    static (Seam Seam, float Time, string Name) Worst(Rig rig, Clip clip) => Enumerable.Range(0, (int)(clip.Length / Frame))
        .Select(i => (Seam.Between(rig, clip, i * Frame, clip, (i + 1) * Frame), i * Frame, clip.Name)).MaxBy(moment => moment.Item1.Jump);
}
