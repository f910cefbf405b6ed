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
    public void Kill(SceneObject target) => Kill(a => a.Object == target);

    public void Kill(Component target) => Kill(a => a.Component == target);

    public void Kill(string id) => Kill(a => a.Id == id);

    /// <summary>A sequence is paused as a whole when one of its parts bears the name.</summary>
    public void Pause(string id)
    {
        foreach (var animation in With(id)) animation.Pause();
    }

    public void Resume(string id)
    {
        foreach (var animation in With(id)) animation.Resume();
    }

    /// <summary>All of a kind that lead the object now, parts of sequences too.</summary>
    internal IEnumerable<T> Of<T>(SceneObject target) where T : Animation =>
        running.Where(a => !a.IsOver).SelectMany(a => a.All()).OfType<T>().Where(a => a.Object == target);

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

    void Kill(Predicate<Animation> isMeant)
    {
        foreach (var animation in running.Concat(fresh).SelectMany(a => a.All()))
            if (isMeant(animation)) animation.Kill();
    }

    IEnumerable<Animation> With(string id) => running.Concat(fresh).Where(a => !a.IsPart && a.All().Any(part => part.Id == id));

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
