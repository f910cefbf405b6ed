namespace Pemko.Game.Modes.Balloon;

/// <summary>Coloured balloons. Every pop brings the next note of a tune.</summary>
public sealed class RegularBalloonSpawner : BalloonSpawner
{
    const float UntilNote = .1f;

    int SoundCount;

    /// <summary>The notes.</summary>
    public List<SoundClip> lstAudioToPlay { get; set; } = [];

    internal override void PlayClip(Balloon popped)
    {
        base.PlayClip(popped);
        StartRoutine(playSound(UntilNote));
    }

    IEnumerator<Wait> playSound(float delay)
    {
        var note = lstAudioToPlay[SoundCount++ % lstAudioToPlay.Count];
        yield return Wait.Seconds(delay);
        audioSource.PlayOneShot(note);
    }
}
