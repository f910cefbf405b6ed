namespace Pemko.Engine.Sound;

/// <summary>For tests and for playing without a window.</summary>
public sealed class SilentOutput : ISoundOutput
{
    public float Volume { private get; set; }

    public ISoundChannel Play(SoundClip clip, double from, bool loop, float volume) => new Channel();

    sealed class Channel : ISoundChannel
    {
        public float Volume { private get; set; }
        public bool Loop { private get; set; }
        public bool Paused { private get; set; }

        public void Stop() { }
    }
}
