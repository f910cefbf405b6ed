namespace Pemko.Engine.Sound;

/// <summary>Where sound leaves the game. The game keeps time by itself, so a machine without sound plays on in the same rhythm.</summary>
public interface ISoundOutput
{
    /// <summary>Over everything, to leave head room when many sounds meet.</summary>
    float Volume { set; }

    ISoundChannel Play(SoundClip clip, double from, bool loop, float volume);
}
