using Pemko.Engine.Layout;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Controls;

/// <summary>Tells what has scrolled when everything of the frame has found its place.</summary>
sealed class ScrollSteps
{
    readonly List<ScrollView> views = [];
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
        for (int i = views.Count - 1; i >= 0; i--)
            if (i < views.Count && views[i].IsStarted) views[i].Try(static v => ((ScrollView)v).TellMoved());
        arranger.ArrangeNow();
    }
}
