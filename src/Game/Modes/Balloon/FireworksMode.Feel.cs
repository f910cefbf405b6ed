using Pemko.Game.Family;
using Pemko.Game.Shell;

namespace Pemko.Game.Modes.Balloon;

/// <summary>What a firework sounds like, and how the device buzzes with it: longer and quicker with every finger, up to five.</summary>
public sealed partial class FireworksMode
{
    const int MostFingers = 5;

    int SoundCount;

    /// <summary>Fingers that stay or slide are heard one after the other, or they would drown everything else.</summary>
    double quietUntil;

    /// <summary>The same for the buzz.</summary>
    double stillUntil;

    public SoundSource thisAudioSource { get; set; } = null!;

    /// <summary>Bursts, in turn.</summary>
    public List<SoundClip> lstAudioToPlay { get; set; } = [];

    static bool isFireworkVibration => MultiUserController.Instance.GetCurrentChildValueInt("isFireworkVibration") == 0;

    void Sound(FingerDoes what)
    {
        var clip = lstAudioToPlay[SoundCount++ % lstAudioToPlay.Count];
        if (what == FingerDoes.Stays)
        {
            if (World.Clock.Now < quietUntil) return;
            quietUntil = World.Clock.Now + clip.Length;
        }
        thisAudioSource.PlayOneShot(clip);
    }

    /// <summary>A finger that lands or lifts always buzzes, others after a pause.</summary>
    void vibrateFunction(FingerDoes what)
    {
        if (!isFireworkVibration || what == FingerDoes.Stays && World.Clock.Now < stillUntil) return;
        int fingers = Math.Clamp(World.Touches.Now.Count, 1, MostFingers);
        VibationController.Instance.Vibrate(25 + 5 * fingers);
        stillUntil = World.Clock.Now + .3 - .05 * fingers;
    }
}
