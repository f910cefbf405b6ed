using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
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
    const double SecondsBetweenKnocks = .5, SecondsUntilRest = 600;

    readonly World world;
    readonly Window window;
    readonly DesktopDevice device;
    readonly SoundDevice sound;
    readonly Hands hands;
    readonly Action draw;
    bool isNew, hasBegun;
    double listensAt, touchedAt;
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
        var self = GCHandle.Alloc(this);
        SDL_AddEventWatch(&GoOnWhilePulled, GCHandle.ToIntPtr(self));
        while (!device.HasQuit)
        {
            SDL_Event e;
            while (SDL_PollEvent(&e)) Take(e);
            AnswerTheDoor();
            if (device.KeepsAwake) touchedAt = Now;         // somebody watches the film
            sound.Rests = Now - touchedAt > SecondsUntilRest;
            if (window.IsHidden) SleepUntilSeen();
            else if (pacer.StepsAt(Now) is > 0 and var steps) ShowNext(steps);
            else SDL_DelayNS((ulong)(pacer.WaitAt(Now) * 1e9));
        }
        SDL_RemoveEventWatch(&GoOnWhilePulled, GCHandle.ToIntPtr(self));
        self.Free();
    }

    /// <summary>A second program that was started has knocked: this one's window comes to the front.</summary>
    void AnswerTheDoor()
    {
        if (Now < listensAt) return;
        listensAt = Now + SecondsBetweenKnocks;
        if (OpenedLink.HearKnock()) window.ComeForward();
    }

    /// <summary>Windows and macOS give no events back while somebody moves or pulls the window. Only such a watcher hears that it wants its picture.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static SDLBool GoOnWhilePulled(nint user, SDL_Event* e)
    {
        if (e->Type == SDL_EventType.SDL_EVENT_WINDOW_EXPOSED && e->window.data1 == 1 && GCHandle.FromIntPtr(user).Target is GameLoop loop && loop.pacer.StepsAt(Now) is > 0 and var steps)
            loop.ShowNext(steps);
        return true;
    }

    void ShowNext(int steps)
    {
        world.View.PixelSize = window.PixelSize;
        world.Pictures.Budget = window.PictureBytes;
        world.Pictures.LongestTexture = window.LongestTexture;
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
        var size = window.PixelSize;
        world.Log.Info($"first picture {(world.Clock.Wall - program.StartTime).TotalSeconds:0.00} s after the start, {size.X} x {size.Y}, {window.Card}, {RuntimeInformation.OSDescription}");
        if (world.Pictures.Find("ui/face-pemko") is { } face) window.SetIcon(face);
    }

    void Take(in SDL_Event e)
    {
        if (e.Type is >= SDL_EventType.SDL_EVENT_WINDOW_FIRST and <= SDL_EventType.SDL_EVENT_WINDOW_LAST) window.Forget();
        if (e.Type is >= SDL_EventType.SDL_EVENT_KEY_DOWN and <= SDL_EventType.SDL_EVENT_FINGER_CANCELED) touchedAt = Now;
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
        {
            if (SDL_WaitEventTimeout(&e, HiddenWaitMilliseconds)) Take(e);
            AnswerTheDoor();
        }
        device.KeepsAwake = keptAwake;
        touchedAt = Now;
        sound.Paused = false;
        world.SetPaused(false);
        pacer.Skip(Now);
    }
}
