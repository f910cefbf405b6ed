namespace Pemko.Engine.Sound;

/// <summary>Holds tunes and noises down while somebody speaks, and a little longer, so that they don't jump up between two sentences.</summary>
sealed class RoomForVoices
{
    /// <summary>Tunes and voices are made about equally loud: this puts 12 dB between them.</summary>
    internal const float Low = 0.25f;

    const float DownPerFrame = 0.08f, UpPerFrame = 0.02f;
    const int FramesHeld = 30;

    /// <summary>A noise may be over before it would have stepped back: one that begins while somebody speaks is soft at once.</summary>
    const double JustBegun = .2;

    int held;

    /// <summary>Noises tell something, too: they only step back by 6 dB.</summary>
    const float NoiseLow = 0.5f;

    /// <summary>No tune is louder than this.</summary>
    public float Ceiling { get; private set; } = 1;

    /// <param name="age">Seconds for which it has sounded.</param>
    public float CeilingOf(SoundGroup group, double age) => group switch
    {
        SoundGroup.Music => Ceiling,
        SoundGroup.Effects when held == FramesHeld && age < JustBegun => NoiseLow,
        SoundGroup.Effects => 1 - (1 - Ceiling) * (1 - NoiseLow) / (1 - Low),
        _ => 1,
    };

    public void Next(bool somebodySpeaks)
    {
        held = somebodySpeaks ? FramesHeld : held - 1;
        Ceiling = Math.Clamp(Ceiling + (held > 0 ? -DownPerFrame : UpPerFrame), Low, 1);
    }
}
