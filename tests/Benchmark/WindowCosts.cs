using System.Diagnostics;
using Pemko.Desktop;
using Pemko.Engine.Device;
using Pemko.Engine.Drawing;
using Pemko.Engine.Scene;
using Pemko.Engine.Sound;
using SDL;
using static SDL.SDL3;

namespace Pemko.Benchmark;

/// <summary>What needs a window. Each is measured in a process of its own, so that one does not pay for another.</summary>
static class WindowCosts
{
    const int Frames = 300;

    internal static bool CanOpen
    {
        get
        {
            bool can = SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO);
            SDL_Quit();
            return can;
        }
    }

    /// <summary>Frames a second that the busy scene reaches.</summary>
    internal static double FramesPerSecond() => Show(BusyScene.Fill, frame =>
    {
        for (int i = 0; i < Frames; i++) frame();
        long start = Stopwatch.GetTimestamp();
        for (int i = 0; i < Frames; i++) frame();
        return Frames / Stopwatch.GetElapsedTime(start).TotalSeconds;
    });

    /// <summary>Seconds from the start of the process to the game's first picture.</summary>
    internal static double FirstPicture() => Show(Game.GameStart.Open, frame =>
    {
        frame();
        return (TimeProvider.System.GetUtcNow() - Process.GetCurrentProcess().StartTime.ToUniversalTime()).TotalSeconds;
    });

    /// <summary>Megabytes at the most with nothing in the scene.</summary>
    internal static double Memory() => Show(_ => { }, frame =>
    {
        for (int i = 0; i < 60; i++) frame();
        return Process.GetCurrentProcess().PeakWorkingSet64 / 1e6;
    });

    static double Show(Action<World> open, Func<Action, double> measure)
    {
        SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0"u8);          // as the game does: else a pretended card takes half of the time
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO)) throw new InvalidOperationException(SDL_GetError());
        using var window = new Window();
        SDL_GL_SetSwapInterval(0);
        using var world = new World(seed: 1);
        world.Provide<IDevice>(new PretendDevice());
        world.Provide<IStorage>(new MemoryStorage());
        world.Provide<ISoundOutput>(new SilentOutput());
        world.View.PixelSize = window.PixelSize;
        open(world);
        var renderer = new Renderer(world);
        Action draw = () => window.Draw(renderer);
        return measure(() =>
        {
            SDL_PumpEvents();
            world.Step(draw: draw);
            window.Show();
        });
    }
}
