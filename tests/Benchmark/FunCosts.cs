using System.Diagnostics;
using System.Numerics;
using Pemko.Engine.Drawing;
using Pemko.Engine.Input;
using Pemko.Engine.Testing;
using Pemko.Game.Modes.Balloon;
using SkiaSharp;

namespace Pemko.Benchmark;

/// <summary>Ten fingers that do what they like.</summary>
static class FunCosts
{
    const int Fingers = 10, Frames = 120, Round = 15, Held = 10;

    /// <summary>Milliseconds of a frame of the night sky while all fingers tap and slide, without a graphics card.</summary>
    internal static double Fireworks()
    {
        using var stage = new StagePlayer(Game.GameStart.Open);
        stage.Wait(2.5);
        stage.World.Preferences.SetInt("FunActivity", 1);
        stage.World.Preferences.SetInt("funmodeindex", 1);
        stage.Tap("btn_play");
        stage.Until(() => FunActivity.Instance != null, 10, "the night sky");
        stage.Wait(3);
        using var surface = SKSurface.Create(new SKImageInfo(1280, 800));
        var renderer = new Renderer(stage.World);
        var times = new double[Frames];
        for (int i = 0; i < Frames; i++)
        {
            for (int finger = 0; finger < Fingers; finger++) stage.World.Input.Add(InputEvent.Touch(Next((i + finger) % Round), Place(i / 20f + finger), finger));
            long start = Stopwatch.GetTimestamp();
            stage.World.Step(draw: () => renderer.Draw(surface.Canvas));
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        Array.Sort(times);      // others use the machine too, and they only ever add
        return times[Frames / 4];
    }

    static InputKind Next(int step) => step switch { 0 => InputKind.PointerDown, Held => InputKind.PointerUp, _ => InputKind.PointerMove };

    static Vector2 Place(float angle) => new(640 + 500 * MathF.Cos(angle), 380 + 260 * MathF.Sin(angle * 1.3f));
}
