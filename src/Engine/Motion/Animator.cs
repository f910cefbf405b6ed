using Pemko.Engine.Scene;

namespace Pemko.Engine.Motion;

/// <summary>Moves all running animations, in the order in which they were started. Their handlers may start and kill others.</summary>
public sealed class Animator
{
    readonly World world;
    readonly List<Animation> running = [], fresh = [];

    internal Animator(World world)
    {
        this.world = world;
        world.AddStep(FramePhase.Animations, Step);
        world.AddStep(FramePhase.Calls, CatchUp);
    }

    /// <summary>Kills the animations of the object and of its components, not those of its children.</summary>
    public void Kill(SceneObject target)
    {
        foreach (var animation in running.Concat(fresh).Where(a => a.Object == target)) animation.Kill();
    }

    public void Kill(Component target)
    {
        foreach (var animation in running.Concat(fresh).Where(a => a.Component == target)) animation.Kill();
    }

    public void Kill(string id)
    {
        foreach (var animation in Named(id)) animation.Kill();
    }

    public void Pause(string id)
    {
        foreach (var animation in Named(id)) animation.Pause();
    }

    public void Resume(string id)
    {
        foreach (var animation in Named(id)) animation.Resume();
    }

    internal static T Start<T>(T animation) where T : Animation
    {
        var world = animation.Object.World;
        animation.Since = world.Clock.Now;
        world.Service<Animator>().fresh.Add(animation);
        return animation;
    }

    internal static Animation Start<T>(T target, Property<T> property, Course course, float seconds) where T : class =>
        Start(new ValueAnimation<T>(target, property, course, seconds));

    void Step()
    {
        TakeFresh();
        Advance(0);
    }

    /// <summary>Shows the first moment of those started since, so that what was set at once is right when it is drawn.</summary>
    void CatchUp()
    {
        int first = running.Count;
        TakeFresh();
        Advance(first);
    }

    IEnumerable<Animation> Named(string id) => running.Concat(fresh).Where(a => a.Id == id);

    void TakeFresh()
    {
        running.AddRange(fresh);
        fresh.Clear();
    }

    void Advance(int first)
    {
        for (int i = first; i < running.Count; i++)
            if (!running[i].IsPart) Advance(running[i]);
        running.RemoveAll(static animation => animation.IsOver || animation.IsPart);
    }

    void Advance(Animation animation)
    {
        try { animation.Advance(world.Clock.Now); }
        catch (Exception error)
        {
            animation.Kill();
            world.Log.Error($"{animation.Object.Path}: an animation ended by {error}");
        }
    }
}
