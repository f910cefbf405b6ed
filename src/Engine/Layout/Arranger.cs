using Pemko.Engine.Scene;

namespace Pemko.Engine.Layout;

/// <summary>Runs the layouts that have something to do, at the end of the frame or at once. The others cost nothing.</summary>
public sealed class Arranger
{
    /// <summary>Layouts in layouts change each other's room; this many rounds are enough for any sensible nesting.</summary>
    const int MostRounds = 20;

    readonly World world;
    List<Arrangement> waiting = [], running = [];

    public Arranger(World world)
    {
        this.world = world;
        world.AddStep(FramePhase.Layout, ArrangeNow);
    }

    /// <summary>Places everything that waits for the end of the frame, for code that needs the places at once.</summary>
    public void ArrangeNow()
    {
        for (int round = 0; waiting.Count > 0; round++)
        {
            if (round == MostRounds)
            {
                world.Log.ErrorOnce($"{waiting[0].Object.Path}: its layout never comes to rest");
                break;
            }
            (running, waiting) = (waiting, running);
            foreach (var arrangement in running) arrangement.Run();
            running.Clear();
        }
    }

    internal void Add(Arrangement arrangement) => waiting.Add(arrangement);
}
