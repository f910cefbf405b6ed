using System.Runtime;
using System.Runtime.InteropServices;
using Pemko.Engine.Delivery;
using Pemko.Engine.Device;
using Pemko.Engine.Scene;
using Pemko.Engine.Sound;
using SDL;
using static SDL.SDL3;

namespace Pemko.Desktop;

/// <summary>Brings the machine and the game together.</summary>
sealed class DesktopGame : IDisposable
{
    readonly Window window;
    readonly DesktopDevice device;
    readonly SoundDevice sound;
    readonly LogFile log;
    readonly World world;

    readonly Action<World> open;

    /// <param name="open">Opens the game in a world that has its services.</param>
    public DesktopGame(Action<World> open, LogFile log)
    {
        (this.open, this.log) = (open, log);
        world = new(log: log.Write);
        world.Log.Hide([Path.GetFileName(Environment.GetFolderPath(Environment.SpecialFolder.UserProfile))]);      // in paths: whose computer this is
        AppDomain.CurrentDomain.UnhandledException += (_, fault) => TellTheEnd(fault.ExceptionObject);
        SDL_SetAppMetadata("Pemko", "1.0", "pemko");
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0"u8);                        // a finger is not a mouse as well,
        SDL_SetHint(SDL_HINT_PEN_TOUCH_EVENTS, "0"u8);                          // and a pen, which is one, not a finger
        SDL_SetHint(SDL_HINT_KEYCODE_OPTIONS, "hide_numpad,french_numbers,latin_letters"u8);       // digits of the numeric pad are digits
        SDL_SetHint(SDL_HINT_VIDEO_X11_NET_WM_BYPASS_COMPOSITOR, "0"u8);        // the desktop stays as it is
        SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0"u8);                  // the plain surface needs no graphics card
        SDL_SetHint(SDL_HINT_IME_IMPLEMENTED_UI, "composition"u8);              // half-written words stand in the text field itself
        if (OperatingSystem.IsLinux()) SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, "2048"u8);         // SDL's 21 ms ahead have holes on a busy machine
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO)) throw new NoWindowException(SDL_GetError());
        DisplayErrors.Survive(Save);
        window = new(Environment.GetEnvironmentVariable("PEMKO_SURFACE"));
        device = new(window) { KeepsAwake = false };                            // SDL would, always
        if (Enum.TryParse<KeyboardUse>(Environment.GetEnvironmentVariable("PEMKO_KEYBOARD"), ignoreCase: true, out var keyboard)) device.Keyboard = keyboard;
        sound = new(world.Log.Error);
    }

    public void Run()
    {
        GCSettings.LatencyMode = GCLatencyMode.SustainedLowLatency;         // no long pauses, if a little more memory
        using var logout = PosixSignalRegistration.Create(PosixSignal.SIGTERM, EndCleanly);
        using var hangup = PosixSignalRegistration.Create(PosixSignal.SIGHUP, EndCleanly);
        using var interruption = PosixSignalRegistration.Create(PosixSignal.SIGINT, EndCleanly);
        world.Provide<IDevice>(device);
        world.Provide<IStorage>(new FolderStorage(DesktopDevice.Folder, world.Log.Error));
        world.Provide(new UnpackedFiles(world, DesktopDevice.Folder));
        world.Provide(new KeptPacks(world, Path.Combine(DesktopDevice.Folder, "packs")));
        world.Provide<ISoundOutput>(sound);
        world.View.PixelSize = window.PixelSize;
        open(world);
        new GameLoop(world, window, device, sound).Run();
    }

    public void Dispose()
    {
        window.Hide();
        world.Dispose();
        world.Log.Info("closed");               // a log that ends otherwise tells of a game that broke off
        window.Dispose();
        DisplayErrors.EndWatch();
        if (!sound.Hangs) SDL_Quit();
    }

    void TellTheEnd(object fault)
    {
        world.Log.Error($"the game ended by {fault}");
        log.Finish();
    }

    void Save()
    {
        world.Preferences.SaveNow();
        world.Storage.Flush();
    }

    /// <summary>The system ends the session, or somebody at a terminal has had enough: everything is saved all the same.</summary>
    void EndCleanly(PosixSignalContext context)
    {
        context.Cancel = true;
        device.Quit();
    }
}
