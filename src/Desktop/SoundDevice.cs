using System.Collections.Concurrent;
using Pemko.Engine.Sound;
using SDL;
using static SDL.SDL3;

namespace Pemko.Desktop;

/// <summary>
/// The loudspeakers. Everything happens on a thread of its own, which decodes a little ahead, so that neither a busy frame nor a slow driver is ever
/// heard or seen. Without a device it looks for one now and then; loops come back with it.
/// </summary>
sealed unsafe class SoundDevice : ISoundOutput, IDisposable
{
    const int MillisecondsBetweenFeeds = 10, MillisecondsBetweenLooks = 2000, LongestMillisecondsBetweenSearches = 4_000, LongestMillisecondsToEnd = 1000;

    readonly ConcurrentQueue<SoundStream> added = new();
    readonly List<SoundStream> streams = [];
    readonly ClipCache clips = new();
    readonly float[] buffer = new float[4096];
    readonly AutoResetEvent wake = new(false);
    readonly Action<string> complain;
    readonly Thread feeder;
    SDL_AudioDeviceID device;
    long lookAt;
    int searchPause = MillisecondsBetweenLooks, loudspeakers;
    volatile float volume = 1;
    volatile bool paused, rests, ends;

    public SoundDevice(Action<string> complain)
    {
        this.complain = complain;
        feeder = new(Feed) { Name = "Sound", IsBackground = true };
        feeder.Start();
    }

    public float Volume { set => volume = value; }

    /// <summary>Holds everything while the window can't be seen.</summary>
    public bool Paused
    {
        set
        {
            paused = value;
            wake.Set();
        }
    }

    /// <summary>Nobody plays: the game goes on in silence, and only its tunes and what is paused are still there afterwards.</summary>
    public bool Rests
    {
        set
        {
            if (rests == value) return;
            rests = value;
            wake.Set();
        }
    }

    public ISoundChannel Play(SoundClip clip, double from, bool loop, float volume)
    {
        clip.Expect();
        var stream = new SoundStream(clip, from, loop, volume, buffer);
        added.Enqueue(stream);
        wake.Set();
        return stream;
    }

    /// <summary>A sound service that hangs takes the thread with it, and would do so with whoever waits for it.</summary>
    public bool Hangs { get; private set; }

    public void Dispose()
    {
        ends = true;
        wake.Set();
        Hangs = !feeder.Join(LongestMillisecondsToEnd);
    }

    void Feed()
    {
        while (!ends)
        {
            while (added.TryDequeue(out var stream)) streams.Add(stream);
            bool held = paused, silent = held || rests;
            if (silent && device != 0) LetGo();
            if (!silent && streams.Count > 0 && Environment.TickCount64 >= lookAt) LookForDevice();
            if (device != 0) SDL_SetAudioDeviceGain(device, volume);
            for (int i = streams.Count - 1; i >= 0 && !held; i--)
                if (!Feed(streams[i])) streams.RemoveAt(i);
            wake.WaitOne(streams.Count > 0 && !silent ? MillisecondsBetweenFeeds : Timeout.Infinite);
        }
        Close();
    }

    bool Feed(SoundStream stream)
    {
        try
        {
            if (stream.Feed(device, clips)) return true;
        }
        catch (Exception error)         // decoders fail in many ways, and a damaged file must not end the program
        {
            complain($"\"{stream.Clip.Name}\" breaks off: {error.Message}");
        }
        stream.Close();
        return false;
    }

    /// <summary>A sound service that ended takes its loudspeakers along one by one, and what was opened there stays silent for good: then all begins anew.</summary>
    void LookForDevice()
    {
        lookAt = Environment.TickCount64 + MillisecondsBetweenLooks;
        int before = loudspeakers;
        loudspeakers = CountLoudspeakers();
        if (device != 0 && loudspeakers >= before) return;
        if (device != 0) Close();
        if (PulseServer.HasLoudspeakers() && SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO) && (loudspeakers = CountLoudspeakers()) > 0) device = SDL_OpenAudioDevice(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, null);
        if (device != 0)
        {
            searchPause = MillisecondsBetweenLooks;
            return;
        }
        Close();
        lookAt = Environment.TickCount64 + searchPause;
        searchPause = Math.Min(searchPause * 2, LongestMillisecondsBetweenSearches);
    }

    static int CountLoudspeakers()
    {
        using var all = SDL_GetAudioPlaybackDevices();
        return all?.Count ?? 0;
    }

    void Close()
    {
        foreach (var stream in streams) stream.Close();
        SDL_CloseAudioDevice(device);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        device = 0;
    }

    /// <summary>Windows and macOS never fall asleep while a program holds the loudspeakers, silent or not.</summary>
    void LetGo()
    {
        Close();
        lookAt = 0;
    }
}
