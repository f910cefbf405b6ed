using System.Diagnostics;
using System.Numerics;
using Pemko.Engine.Drawing;
using Pemko.Engine.Scene;
using Pemko.Engine.Skeletons;
using Pemko.Engine.Testing;
using SkiaSharp;

namespace Pemko.Benchmark;

/// <summary>What the living characters cost: four friends who dance, at the size in which they stand beside a board.</summary>
static class CharacterCosts
{
    static readonly string[] friends = ["pemko", "zuli", "qavo", "korvo"];

    /// <summary>Milliseconds for the pose of one of them with all that it does by itself, and for drawing it into memory.</summary>
    internal static (double Pose, double Draw) Frame(int frames)
    {
        using var stage = new StagePlayer(_ => { });
        using var surface = SKSurface.Create(new SKImageInfo(1280, 800));
        var renderer = new Renderer(stage.World);
        var all = friends.Select((friend, i) => Add(friend, 250 * i - 400)).ToArray();
        double empty = Cost(false, () => renderer.Draw(surface.Canvas)), posed = Cost(true, () => { foreach (var one in all) one.PlaceOf("head"); });
        return (posed / friends.Length, (Cost(true, () => renderer.Draw(surface.Canvas)) - posed - empty) / friends.Length);

        double Cost(bool seen, Action look)
        {
            foreach (var one in all) one.Object.Active = seen;
            return FrameCost.Of(() => stage.World.Step(draw: look), frames).Milliseconds;
        }
    }

    /// <summary>Milliseconds from the name of a character to its first picture, when others were seen before.</summary>
    internal static double Load()
    {
        using var stage = new StagePlayer(_ => { });
        using var surface = SKSurface.Create(new SKImageInfo(1280, 800));
        var renderer = new Renderer(stage.World);
        return friends.Select(friend =>
        {
            long start = Stopwatch.GetTimestamp();
            Add(friend, 0);
            stage.World.Step(draw: () => renderer.Draw(surface.Canvas));
            return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }).Skip(1).Max();
    }

    static Skeleton Add(string rig, float x)
    {
        var one = new SceneObject(rig) { AnchoredPosition = new(x, -250), Scale = new Vector2(.76f) }.Add<Skeleton>();
        one.Rig = rig;
        one.Play("cheer", loop: true);
        return one;
    }
}
