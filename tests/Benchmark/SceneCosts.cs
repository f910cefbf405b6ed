using System.Diagnostics;
using Pemko.Engine.Drawing;
using Pemko.Engine.Testing;
using SkiaSharp;

namespace Pemko.Benchmark;

/// <summary>What can be measured without a window.</summary>
static class SceneCosts
{
    const int IdleObjects = 1000, TemplateObjects = 200;

    /// <summary>A frame without drawing.</summary>
    internal static FrameCost Update(int frames)
    {
        using var stage = new StagePlayer(BusyScene.Fill);
        return FrameCost.Of(stage.Step, frames);
    }

    /// <summary>A frame with everything but the pixels.</summary>
    internal static FrameCost UpdateAndList(int frames, int idle)
    {
        using var stage = new StagePlayer(BusyScene.Fill);
        BusyScene.AddIdle(stage.World, idle);
        var renderer = new Renderer(stage.World);
        using var canvas = new SKNoDrawCanvas(1280, 800);
        Action draw = () => renderer.Draw(canvas);
        return FrameCost.Of(() => stage.World.Step(draw: draw), frames);
    }

    internal static double Idle(int frames) => UpdateAndList(frames, IdleObjects).Milliseconds - UpdateAndList(frames, 0).Milliseconds;

    internal static double PlainFramesPerSecond(int frames)
    {
        using var stage = new StagePlayer(BusyScene.Fill);
        var renderer = new Renderer(stage.World);
        using var surface = SKSurface.Create(new SKImageInfo(1280, 800));
        return 1000 / FrameCost.Of(() => stage.World.Step(draw: () => renderer.Draw(surface.Canvas)), frames).Milliseconds;
    }

    /// <summary>Milliseconds for reading a template, and for making one more copy of it.</summary>
    internal static (double First, double Next) Template()
    {
        using var stage = new StagePlayer(_ => { });
        var folder = Directory.CreateTempSubdirectory("benchmark");
        Directory.CreateDirectory(Path.Combine(folder.FullName, "Prefabs"));
        File.WriteAllText(Path.Combine(folder.FullName, "Prefabs", "Many.scene"), BusyScene.Template(TemplateObjects));
        stage.World.Resources.Add(folder.FullName);
        void Make() => stage.World.Templates.Create("Prefabs/Many").DestroyNow();
        long start = Stopwatch.GetTimestamp();
        Make();
        double first = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        folder.Delete(true);
        return (first, FrameCost.Of(Make, 50).Milliseconds);
    }

    /// <summary>Seconds that an hour on the game's first screen takes.</summary>
    internal static double QuietHour()
    {
        using var stage = new StagePlayer(Game.GameStart.Open);
        stage.Wait(5);
        long start = Stopwatch.GetTimestamp();
        stage.Wait(3600);
        return Stopwatch.GetElapsedTime(start).TotalSeconds;
    }
}
