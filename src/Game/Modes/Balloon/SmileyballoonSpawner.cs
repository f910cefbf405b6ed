namespace Pemko.Game.Modes.Balloon;

/// <summary>Balloons with faces. Each has a laugh of its own, which follows the pop.</summary>
public sealed class SmileyballoonSpawner : BalloonSpawner
{
    const float UntilLaugh = .2f;

    /// <summary>The laugh of face 1, of face 2, and so on.</summary>
    public List<SoundClip> lstAudioToPlay { get; set; } = [];

    internal override void PlayClip(Balloon popped)
    {
        base.PlayClip(popped);
        if (int.TryParse(popped.particleNumber, out int face)) StartRoutine(playSound(Math.Max(face, 1), UntilLaugh));
    }

    IEnumerator<Wait> playSound(int playSoundNumber, float delay)
    {
        yield return Wait.Seconds(delay);
        audioSource.PlayOneShot(lstAudioToPlay.ElementAtOrDefault(playSoundNumber - 1));
    }
}
