/*
 * Checks the desktop side of the game with SDL: mouse and finger events, sound streams and the
 * lock that lets one copy run. The tests on touches build SDL events by hand, pass them to
 * Hands.Take and let world.Step carry them into the game before looking at the result. The sound
 * tests call SoundStream.Feed and read its answer as "still has something to do". Dummy drivers
 * stand in for screen and loudspeakers, and their hints have to be set before SDL starts the
 * subsystem.
 */
using Pemko.Desktop;
using Pemko.Engine.Scene;
using Pemko.Engine.Sound;
using SDL;
using static SDL.SDL3;

namespace Pemko.Game.Tests.Desktop;

/// <summary>The program around the game, with a screen and loudspeakers that only pretend.</summary>
public sealed class MachineTests
{
    readonly World world = new();

    [Fact]
    public void Each_finger_and_the_mouse_are_touches_of_their_own()
    {
        SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "dummy"u8);
        Assert.True(SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO));
        using var window = new Window("plain");
        var hands = new Hands(window, world.Input);
        hands.Take(new SDL_Event { button = new() { type = SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, button = 1, x = 50, y = 50 } });
        // Fingers 7 and 8 lie on the same spot, so position can't tell them apart. With the mouse
        // that makes three different ids.
        for (ulong finger = 7; finger < 9; finger++)
            hands.Take(new SDL_Event { tfinger = new() { type = SDL_EventType.SDL_EVENT_FINGER_DOWN, fingerID = (SDL_FingerID)finger, x = .5f, y = .5f } });
        world.Step();
        Assert.Equal(3, world.Touches.Now.Select(touch => touch.Id).Distinct().Count());
    }

    /// <summary>What a window manager does to a tap that is over before it has looked.</summary>
    [Fact]
    public void A_tap_that_the_desktop_tells_twice_is_one()
    {
        SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "dummy"u8);
        Assert.True(SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO));
        using var window = new Window("plain");
        var (hands, presses) = (new Hands(window, world.Input), 0);
        world.Pointers.Pressing.Hear(_ => presses++);
        // SDL counts event times in nanoseconds, hence the factor of a million. The step after
        // button down and up lets the world handle this tap before the next one comes.
        void Tap(ulong milliseconds, float x)
        {
            hands.Take(new SDL_Event { motion = new() { type = SDL_EventType.SDL_EVENT_MOUSE_MOTION, x = x, y = 50 } });
            foreach (var kind in new[] { SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP })
                hands.Take(new SDL_Event { button = new() { type = kind, button = 1, x = x, y = 50, timestamp = milliseconds * 1_000_000 } });
            world.Step();
        }
        Tap(1000, 50);
        // One millisecond later at the same place is the same tap told again, so the count stays
        // at 1.
        Tap(1001, 50);
        Assert.Equal(1, presses);
        // 60 ms after the first tap the same place counts again. The next tap follows within 1 ms
        // but 40 further right, so it counts too, which makes 3.
        Tap(1060, 50);
        Tap(1061, 90);      // after a halt all that was done meanwhile comes at once
        Assert.Equal(3, presses);
    }

    [Fact]
    public void A_loop_goes_on_when_the_clip_is_over()
    {
        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "dummy"u8);
        Assert.True(SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO));
        var device = OpenDevice();
        var clip = world.Sounds.Find("effects/balloon-pop-1")!;
        var (clips, buffer, goesOn) = (new ClipCache(), new float[4096], true);
        var (once, loop) = (new SoundStream(clip, 0, false, 1, buffer), new SoundStream(clip, 0, true, 1, buffer));
        // Once a feed answers false, goesOn stays false, so a single gap in the loop is remembered
        // until the assertion.
        bool Loops() => goesOn &= loop.Feed(device, clips);
        // The single & feeds both streams in each round; && would skip the clip once the loop had
        // failed. The wait ends when the clip is over while the loop still runs.
        Assert.True(SpinWait.SpinUntil(() => Loops() & !once.Feed(device, clips), 5000));
        // Feeds the loop for another 200 ms past the end of the clip. Running out of time is the
        // good outcome here, so the result is not looked at.
        SpinWait.SpinUntil(() => !Loops(), 200);
        Assert.True(goesOn);
        once.Close();
        loop.Close();
        SDL_CloseAudioDevice(device);
    }

    /// <summary>The game lets go of the loudspeakers when nobody has touched it for ten minutes. A film goes on with its words.</summary>
    [Fact]
    public void What_is_paused_waits_until_there_are_loudspeakers_again()
    {
        var words = new SoundStream(world.Sounds.Find("effects/balloon-pop-1")!, 0, false, 1, []) { Paused = true };
        // There is no device to feed, yet a paused stream reports that it is still alive. Stop
        // ends it even while it is paused.
        Assert.True(words.Feed(default, new()));
        words.Stop();
        Assert.False(words.Feed(default, new()));
    }

    static unsafe SDL_AudioDeviceID OpenDevice() => SDL_OpenAudioDevice(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, null);

    [Fact]
    public void Impatient_clicks_start_one_game()
    {
        string folder = Directory.CreateTempSubdirectory().FullName;
        Assert.True(OnlyOne.TakeSeat(folder, out var seat));
        // The seat is taken for as long as the first holder keeps it, and disposing it frees the
        // folder for the next start.
        Assert.False(OnlyOne.TakeSeat(folder, out _));
        seat!.Dispose();
        Assert.True(OnlyOne.TakeSeat(folder, out seat));
        seat!.Dispose();
        Directory.Delete(folder, recursive: true);
    }
}
