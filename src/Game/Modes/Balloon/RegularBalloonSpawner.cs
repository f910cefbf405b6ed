namespace Pemko.Game.Modes.Balloon;

/// <summary>Coloured balloons. Every pop brings the next note of a tune.</summary>
public sealed class RegularBalloonSpawner : BalloonSpawner
{
    const float UntilNote = .1f;

    int SoundCount, popCount;

    public SoundSource audioSource { get; set; } = null!;

    /// <summary>Bursting rubber, never twice the same.</summary>
    public List<SoundClip> DefaultSound { get; set; } = [];

    /// <summary>The notes.</summary>
    public List<SoundClip> lstAudioToPlay { get; set; } = [];

    internal override void PlayClip(Balloon popped)
    {
        audioSource.PlayOneShot(DefaultSound[popCount++ % DefaultSound.Count]);
        StartRoutine(playSound(UntilNote));
    }

    IEnumerator<Wait> playSound(float delay)
    {
        var note = lstAudioToPlay[SoundCount++ % lstAudioToPlay.Count];
        yield return Wait.Seconds(delay);
        audioSource.PlayOneShot(note);
    }
}
