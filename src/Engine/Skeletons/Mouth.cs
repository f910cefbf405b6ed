using Pemko.Engine.Sound;

namespace Pemko.Engine.Skeletons;

/// <summary>Opens with the loudness of a voice; without one it chatters while the animation says that he speaks.</summary>
sealed class Mouth(LifeSettings settings)
{
    const float Silence = .04f, Loud = .6f;

    /// <summary>A mouth changes some ten times a second, so it has to listen to what comes, or it would follow the voice.</summary>
    const float Ahead = .09f;

    int beat = -1;
    float loudest;      // since the last beat
    bool wasHeard;      // a voice sounded since he began to speak: from then on only the voice counts
    short shown = Pose.Hidden;

    /// <summary>The mouth to show now, or <see cref="Pose.Hidden"/> to leave the animation its own.</summary>
    public short Next(double time, ILoudness? voice, bool speaks)
    {
        loudest = Math.Max(loudest, voice?.LoudnessIn(Ahead) ?? 0);
        wasHeard = loudest > Silence || wasHeard && speaks;
        int now = (int)(time * settings.MouthsPerSecond);
        if (now == beat || settings.Mouths.Length == 0) return shown;
        shown = loudest > Silence ? For(loudest) : speaks && !wasHeard ? settings.Mouths[(now * 7 + now / 3) % settings.Mouths.Length] : Pose.Hidden;
        (beat, loudest) = (now, 0);
        return shown;
    }

    short For(float loudness)
    {
        int widest = settings.Mouths.Length - 1, open = Math.Min((int)((loudness - Silence) / (Loud - Silence) * (widest + 1)), widest);
        if (settings.Mouths[open] == shown && widest > 0) open += open > 0 ? -1 : 1;      // a held vowel still moves a little
        return settings.Mouths[open];
    }
}
