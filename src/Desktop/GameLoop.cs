using System.Diagnostics;
using Pemko.Engine.Drawing;
using Pemko.Engine.Scene;
using Pemko.Engine.Time;
using SDL;
using static SDL.SDL3;

namespace Pemko.Desktop;

/// <summary>Hears the window, moves the game, shows a picture, sleeps until the next one.</summary>
sealed unsafe class GameLoop
{
    const int HiddenWaitMilliseconds = 250;

    readonly World world;
    readonly Window window;
    readonly DesktopDevice device;
    readonly SoundDevice sound;
    readonly Hands hands;
    readonly Action draw;
    bool isNew, hasBegun;
    readonly FramePacer pacer = new(Now);

    public GameLoop(World world, Window window, DesktopDevice device, SoundDevice sound)
    {
        (this.world, this.window, this.device, this.sound) = (world, window, device, sound);
        hands = new(window, world.Input);
        var renderer = new Renderer(world) { IsWatched = true };
        draw = () => isNew = window.Draw(renderer);
    }

    static double Now => SDL_GetTicksNS() / 1e9;

    public void Run()
    {
        while (!device.HasQuit)
        {
            SDL_Event e;
            while (SDL_PollEvent(&e)) Take(e);
            if (window.IsHidden) SleepUntilSeen();
            else if (pacer.StepsAt(Now) is > 0 and var steps) ShowNext(steps);
            else SDL_DelayNS((ulong)(pacer.WaitAt(Now) * 1e9));
        }
    }

    void ShowNext(int steps)
    {
        world.View.PixelSize = window.PixelSize;
        world.Pictures.Budget = window.PictureBytes;
        for (int step = 1; step <= steps; step++) world.Step(pacer.RealSeconds, step == steps ? draw : null);
        if (!isNew) return;
        isNew = false;
        window.Show();
        if (!hasBegun) FinishStart();
    }

    /// <summary>A child waits for a second at most, so what can wait comes after the first picture.</summary>
    void FinishStart()
    {
        hasBegun = true;
        using var program = Process.GetCurrentProcess();
        world.Log.Info(FormattableString.Invariant($"first picture {(world.Clock.Wall - program.StartTime).TotalSeconds:0.00} s after the start"));
        if (world.Pictures.Find("ui/face-pemko") is { } face) window.SetIcon(face);
    }

    void Take(in SDL_Event e)
    {
        if (e.Type is >= SDL_EventType.SDL_EVENT_WINDOW_FIRST and <= SDL_EventType.SDL_EVENT_WINDOW_LAST) window.Forget();
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT:
                device.Quit();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                hands.Take(e);
                world.SetFocus(e.Type == SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED);
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN when AsksForFullscreen(e.key):
                if (!e.key.repeat) window.ToggleFullscreen();
                break;
            default:
                hands.Take(e);
                break;
        }
    }

    static bool AsksForFullscreen(in SDL_KeyboardEvent key) =>
        key.key == SDL_Keycode.SDLK_F11 || key.key == SDL_Keycode.SDLK_RETURN && (key.mod & SDL_Keymod.SDL_KMOD_ALT) != 0;

    void SleepUntilSeen()
    {
        world.Preferences.SaveNow();            // some systems end a hidden program without a word
        world.SetPaused(true);
        sound.Paused = true;
        bool keptAwake = device.KeepsAwake;
        device.KeepsAwake = false;
        SDL_Event e;
        while (window.IsHidden && !device.HasQuit)
            if (SDL_WaitEventTimeout(&e, HiddenWaitMilliseconds)) Take(e);
        device.KeepsAwake = keptAwake;
        sound.Paused = false;
        world.SetPaused(false);
        pacer.Skip(Now);
    }
}
