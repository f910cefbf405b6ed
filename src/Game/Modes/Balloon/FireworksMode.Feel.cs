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

    bool isVibrateCall = true;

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
    IEnumerator<Wait> vibrateFunction(FingerDoes what)
    {
        if (!isFireworkVibration || !isVibrateCall && what == FingerDoes.Stays) yield break;
        int fingers = Math.Clamp(World.Touches.Now.Count, 1, MostFingers);
        isVibrateCall = false;
        VibationController.Instance.Vibrate(25 + 5 * fingers);
        yield return Wait.Seconds(.3 - .05 * fingers);
        isVibrateCall = true;
    }
}
