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
    const int MillisecondsBetweenFeeds = 10, MillisecondsBetweenLooks = 2000, LongestMillisecondsBetweenSearches = 60_000;

    readonly ConcurrentQueue<SoundStream> added = new();
    readonly List<SoundStream> streams = [];
    readonly ClipCache clips = new();
    readonly float[] buffer = new float[4096];
    readonly AutoResetEvent wake = new(false);
    readonly Action<string> complain;
    readonly Thread feeder;
    SDL_AudioDeviceID device;
    long lookAt;
    int searchPause = MillisecondsBetweenLooks;
    volatile float volume = 1;
    volatile bool paused, ends;

    public SoundDevice(Action<string> complain)
    {
        this.complain = complain;
        feeder = new(Feed) { Name = "Sound", IsBackground = true };
        feeder.Start();
    }

    public float Volume { set => volume = value; }

    /// <summary>Holds everything while the window can't be seen.</summary>
    public bool Paused { set => paused = value; }

    public ISoundChannel Play(SoundClip clip, double from, bool loop, float volume)
    {
        clip.Expect();
        var stream = new SoundStream(clip, from, loop, volume, buffer);
        added.Enqueue(stream);
        wake.Set();
        return stream;
    }

    public void Dispose()
    {
        ends = true;
        wake.Set();
        feeder.Join();
        wake.Dispose();
    }

    void Feed()
    {
        while (!ends)
        {
            while (added.TryDequeue(out var stream)) streams.Add(stream);
            if (streams.Count > 0 && Environment.TickCount64 >= lookAt) LookForDevice();
            if (device != 0) SetDevice();
            for (int i = streams.Count - 1; i >= 0; i--)
                if (!Feed(streams[i])) streams.RemoveAt(i);
            wake.WaitOne(streams.Count > 0 ? MillisecondsBetweenFeeds : Timeout.Infinite);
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

    /// <summary>Other loudspeakers are taken over by the system. Only when none is left, or its sound service has ended, must all begin anew.</summary>
    void LookForDevice()
    {
        lookAt = Environment.TickCount64 + MillisecondsBetweenLooks;
        if (device != 0 && HasLoudspeakers()) return;
        if (device != 0) Close();
        if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO) && HasLoudspeakers()) device = SDL_OpenAudioDevice(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, null);
        if (device != 0)
        {
            searchPause = MillisecondsBetweenLooks;
            return;
        }
        Close();
        lookAt = Environment.TickCount64 + searchPause;
        searchPause = Math.Min(searchPause * 2, LongestMillisecondsBetweenSearches);
    }

    static bool HasLoudspeakers()
    {
        using var all = SDL_GetAudioPlaybackDevices();
        return all is { Count: > 0 };
    }

    void Close()
    {
        foreach (var stream in streams) stream.Close();
        SDL_CloseAudioDevice(device);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        device = 0;
    }

    void SetDevice()
    {
        SDL_SetAudioDeviceGain(device, volume);
        if (paused == SDL_AudioDevicePaused(device)) return;
        if (paused) SDL_PauseAudioDevice(device);
        else SDL_ResumeAudioDevice(device);
    }
}
