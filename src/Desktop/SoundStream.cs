using Pemko.Engine.Sound;
using SDL;
using static SDL.SDL3;

namespace Pemko.Desktop;

/// <summary>One clip on its way to the loudspeakers. The game sets the switches; the sound thread does the rest.</summary>
/// <param name="buffer">For the sound thread, which all streams share.</param>
sealed unsafe class SoundStream(SoundClip clip, double from, bool loop, float volume, float[] buffer) : ISoundChannel
{
    const float SecondsAhead = 0.3f, FadePerFeed = 0.25f, RiseSeconds = 0.03f;

    ISamples? samples;
    SDL_AudioStream* stream;
    float fade = 1, rise = loop || from > 0 ? 0 : 1;
    long passed;            // samples, from the beginning of the clip
    bool flushed;
    volatile float volume = volume;
    volatile bool loop = loop, paused, stopped;

    public SoundClip Clip => clip;
    public float Volume { set => volume = value; }
    public bool Loop { set => loop = value; }
    public bool Paused { set => paused = value; }

    public void Stop() => stopped = true;

    /// <summary>Passes on what will be needed soon. False when nothing is left to do.</summary>
    public bool Feed(SDL_AudioDeviceID device, ClipCache clips)
    {
        if (device == 0) return (loop || paused) && !stopped;
        if (stream == null && (stopped || !Open(device, clips))) return false;
        if (stopped && fade == 0) return false;
        SetLevel(device);
        if (SDL_GetAudioStreamDevice(stream) == 0) return true;
        while (!flushed && SDL_GetAudioStreamQueued(stream) < SecondsAhead * samples!.Rate * samples.Channels * sizeof(float)) Pass(clips);
        return !flushed || SDL_GetAudioStreamAvailable(stream) > 0;
    }

    /// <summary>When it is fed again it goes on where it was.</summary>
    public void Close()
    {
        if (stream != null)
        {
            long heard = passed - SDL_GetAudioStreamQueued(stream) / sizeof(float);
            (from, rise) = (Math.Max(0, heard) / (double)(samples!.Rate * samples.Channels), 0);
            SDL_DestroyAudioStream(stream);
        }
        stream = null;
        samples?.Dispose();
        flushed = false;
    }

    bool Open(SDL_AudioDeviceID device, ClipCache clips)
    {
        samples = clips.Open(clip, from);
        passed = (long)(from * samples.Rate) * samples.Channels;
        if (paused || stopped) fade = 0;        // before it was ever heard
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = samples.Channels, freq = samples.Rate };
        stream = SDL_CreateAudioStream(&format, null);
        return SDL_SetAudioStreamGain(stream, volume * fade) && SDL_BindAudioStream(device, stream);
    }

    /// <summary>A sound that is cut off would crackle, so it fades within some hundredths of a second.</summary>
    void SetLevel(SDL_AudioDeviceID device)
    {
        bool silent = paused || stopped;
        fade = Math.Clamp(fade + (silent ? -FadePerFeed : FadePerFeed), 0, 1);
        SDL_SetAudioStreamGain(stream, volume * fade);
        bool bound = SDL_GetAudioStreamDevice(stream) != 0;
        if (bound && paused && fade == 0) SDL_UnbindAudioStream(stream);
        else if (!bound && !silent) SDL_BindAudioStream(device, stream);
    }

    /// <summary>A loop goes on with its first sample right after the last.</summary>
    void Pass(ClipCache clips)
    {
        int count = samples!.Read(buffer);
        if (count == 0 && loop)
        {
            samples.Dispose();
            samples = clips.Open(clip);
            count = samples.Read(buffer);
            passed = 0;
        }
        passed += count;
        Rise(buffer.AsSpan(0, count), samples);
        fixed (float* data = buffer)
            if (count > 0 && SDL_PutAudioStreamData(stream, (nint)data, count * sizeof(float))) return;
        SDL_FlushAudioStream(stream);
        flushed = true;
    }

    /// <summary>Loops begin in the middle of a wave, which would click.</summary>
    void Rise(Span<float> sound, ISamples samples)
    {
        for (int i = 0; i < sound.Length && rise < 1; i++)
        {
            sound[i] *= rise;
            rise += 1 / (RiseSeconds * samples.Rate * samples.Channels);
        }
    }
}
