using Pemko.Engine.Layout;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Controls;

/// <summary>Tells what has scrolled when everything of the frame has found its place.</summary>
sealed class ScrollSteps
{
    readonly Roster<ScrollView> views = new();
    readonly Arranger arranger;

    public ScrollSteps(World world)
    {
        arranger = world.Service<Arranger>();       // its layouts come first
        world.AddStep(FramePhase.Layout, Tell);
    }

    public void Add(ScrollView view) => views.Add(view);

    public void Remove(ScrollView view) => views.Remove(view);

    void Tell()
    {
        views.Tell(static view => view.Try(static v => ((ScrollView)v).TellMoved()));
        arranger.ArrangeNow();
    }
}
