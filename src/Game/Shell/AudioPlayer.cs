namespace Pemko.Game.Shell;

/// <summary>Plays a clip once, whatever the switches say: who calls has asked them.</summary>
public static class AudioPlayer
{
    public static void PlayOneShotAudio(SoundSource source, SoundClip? clip) => source.PlayOneShot(clip, evenIfOff: true);

    public static void PlayBackdround(SoundSource source, SoundClip? clip) => PlayOneShotAudio(source, clip);
}
