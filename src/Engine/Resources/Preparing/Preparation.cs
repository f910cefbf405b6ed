using System.Diagnostics;
using System.Numerics;
using Pemko.Engine.Resources.Pictures;
using Pemko.Engine.Scene;
using Pemko.Engine.Time;

namespace Pemko.Engine.Resources.Preparing;

/// <summary>
/// Gets ready what will soon be seen, a few things at a time, while the child still looks at something else: <c>World.Prepare("Prefabs/UIScreens/GamePlay")</c>.
/// Where nobody watches, on the stage and in tests, nothing is drawn ahead; it then takes the same few frames each time.
/// </summary>
public sealed class Preparation
{
    const int LeastFrames = 3, MostAtOnce = 4;

    /// <summary>What a frame can spare of the game's own thread.</summary>
    const double Milliseconds = 4;

    readonly World world;
    readonly Backstage backstage;
    readonly Queue<Func<bool>> waiting = new();
    readonly List<Func<bool>> begun = [];
    int frames;

    internal Preparation(World world)
    {
        (this.world, backstage) = (world, world.Service<Backstage>());
        backstage.Add(this);
    }

    /// <summary>All of it can be shown at once.</summary>
    public bool IsReady => frames >= LeastFrames && waiting.Count == 0 && begun.Count == 0;

    /// <summary>For routines: <c>yield return ahead.Ready;</c></summary>
    public Wait Ready => Wait.Until(() => IsReady);

    /// <summary>A screen, board or part with its pictures, characters and effects.</summary>
    public Preparation Template(string name) => Add(() =>
    {
        if (!world.Templates.IsRead(name)) return false;
        if (world.Templates.TryCreate(name, active: false) is not { } example) return true;
        Tree(example);
        example.DestroyNow();
        return true;
    });

    /// <summary>An object that was filled but not shown yet, with all below it.</summary>
    public Preparation Tree(SceneObject top)
    {
        foreach (var component in top.GetInChildren<IPrepares>(includeHidden: true)) component.Prepare(this);
        return this;
    }

    /// <param name="size">As large as it will be on the canvas; none for its own size.</param>
    public Preparation Picture(string? name, Vector2 size = default) => string.IsNullOrEmpty(name) ? this : Add(() =>
    {
        if (!world.Pictures.IsRead(name)) return false;
        return world.Pictures.Find(name) is not { } picture || picture.IsReadyAt(world.View.PixelScale * ScaleOf(picture, size));
    });

    /// <param name="size">Beside that for which the character was made.</param>
    public Preparation Character(string rig, float size = 1, params ReadOnlySpan<string> animations)
    {
        if (rig == "") return this;
        foreach (var animation in animations)
            if (animation != "") Animation(rig, animation);
        return Add(() =>
        {
            if (!world.Skeletons.IsRead(rig)) return false;
            return world.Skeletons.Find(rig) is not { } found || world.Skeletons.ArtOf(found).IsReadyAt(world.View.PixelScale * size * found.Scale);
        });
    }

    /// <summary>A motion that a character will make.</summary>
    public Preparation Animation(string rig, string name)
    {
        Task? reading = null;
        return Add(() =>
        {
            if (!world.Skeletons.IsRead(rig)) return false;
            if (reading == null && world.Skeletons.Find(rig) is { } found) reading = backstage.Run(() => found.Find(name));
            return reading is not { IsCompleted: false };
        });
    }

    /// <summary>Anything else that takes long and touches nothing of the scene.</summary>
    public Preparation Work(Action work)
    {
        Task? doing = null;
        return Add(() => (doing ??= backstage.Run(() =>
        {
            work();
            return true;
        })).IsCompleted);
    }

    public Preparation Effect(string? name) => string.IsNullOrEmpty(name) ? this : Add(() => world.Effects.IsReady(name));

    internal Preparation Add(Func<bool> isReady)
    {
        if (backstage.IsWatched) waiting.Enqueue(isReady);
        return this;
    }

    internal void Step()
    {
        frames++;
        long start = Stopwatch.GetTimestamp();
        bool HasTime() => Stopwatch.GetElapsedTime(start).TotalMilliseconds < Milliseconds;
        begun.RemoveAll(one => HasTime() && IsDone(one));
        while (begun.Count < MostAtOnce && HasTime() && waiting.TryDequeue(out var next))
            if (!IsDone(next)) begun.Add(next);
    }

    /// <summary>What fails is done, too: somebody waits for the rest.</summary>
    bool IsDone(Func<bool> isReady)
    {
        try { return isReady(); }
        catch (Exception error)
        {
            world.Log.ErrorOnce($"Something can't be made ready: {error}");
            return true;
        }
    }

    static float ScaleOf(PictureAsset picture, Vector2 size) =>
        size == default || !picture.Borders.IsNone ? 1 : MathF.Max(size.X / picture.Size.Width, size.Y / picture.Size.Height);
}
