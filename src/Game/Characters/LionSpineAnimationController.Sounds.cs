namespace Pemko.Game.Characters;

/// <summary>His voice and his noises.</summary>
public sealed partial class LionSpineAnimationController
{
    public SoundSource Source { get; set; } = null!;

    public SoundClip? ClapSound { get; set; }
    public SoundClip? JumpSound { get; set; }
    public SoundClip? WhistleSound { get; set; }
    public SoundClip? SkateBoardSound { get; set; }
    public SoundClip? SkidSound { get; set; }
    public SoundClip? LionRun1 { get; set; }
    public SoundClip? FanInOutSound { get; set; }
    public SoundClip? VoiceWhileHelicopter { get; set; }
    public SoundClip? FanSound { get; set; }
    public SoundClip? LionNoNo { get; set; }
    public SoundClip? LionJump_In { get; set; }
    public SoundClip? LionJump_Out { get; set; }
    public SoundClip? LionLaughSound { get; set; }

    /// <summary>His steps while he walks.</summary>
    public SoundClip? Jump_Walk { get; set; }

    void Sound(SoundClip? clip, float delay = 0) => StartRoutine(PlayClip(clip, delay));

    IEnumerator<Wait> PlayClip(SoundClip? CurrentClip, float Delay)
    {
        if (Delay > 0) yield return Wait.Seconds(Delay);
        Source.PlayOneShot(CurrentClip);
    }
}
