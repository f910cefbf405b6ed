namespace Pemko.Engine.Sound;

/// <summary>For tests and for playing without a window.</summary>
public sealed class SilentOutput : ISoundOutput
{
    internal static readonly ISoundChannel Channel = new SilentChannel();

    public float Volume { set { } }

    public ISoundChannel Play(SoundClip clip, double from, bool loop, float volume) => Channel;

    sealed class SilentChannel : ISoundChannel
    {
        public float Volume { set { } }
        public bool Loop { set { } }
        public bool Paused { set { } }

        public void Stop() { }
    }
}
