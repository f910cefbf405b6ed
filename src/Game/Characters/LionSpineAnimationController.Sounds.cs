using Pemko.Game.Shell;

namespace Pemko.Game.Characters;

/// <summary>His voice and his noises.</summary>
public sealed partial class LionSpineAnimationController : ILoudness
{
    /// <summary>His noises, and what he calls out. The words of praise come from the music player, but they are his.</summary>
    public SoundSource Source { get; set; } = null!;
    public SoundSource Voice { get; set; } = null!;

    /// <summary>What is to be done is told by him, too, when he points at it.</summary>
    float ILoudness.LoudnessIn(float ahead)
    {
        var music = BackgroundMusicController.Instance;
        float his = MathF.Max(Voice.LoudnessIn(ahead), music._Motivational?.LoudnessIn(ahead) ?? 0);
        return Skeleton.Current == Pointing ? MathF.Max(his, music._Vocals?.LoudnessIn(ahead) ?? 0) : his;
    }

    /// <summary>When a board is done, in turn.</summary>
    public List<SoundClip> Shouts { get; set; } = [];

    public SoundClip? ClapSound { get; set; }
    public SoundClip? WhistleSound { get; set; }
    public SoundClip? SkateBoardSound { get; set; }
    public SoundClip? SkidSound { get; set; }
    public SoundClip? LionRun1 { get; set; }
    public SoundClip? FanInOutSound { get; set; }
    public SoundClip? VoiceWhileHelicopter { get; set; }
    public SoundClip? FanSound { get; set; }
    public SoundClip? LionNoNo { get; set; }

    /// <summary>"No no!" to wrong answers, in turn.</summary>
    public List<SoundClip> Refusals { get; set; } = [];

    public SoundClip? LionJump_In { get; set; }
    public SoundClip? LionJump_Out { get; set; }
    public SoundClip? LionLaughSound { get; set; }

    /// <summary>His steps while he walks.</summary>
    public SoundClip? Jump_Walk { get; set; }

    /// <summary>Seconds after which a call would no longer belong to what he does.</summary>
    const float CallPatience = .8f;

    void Sound(SoundClip? clip, float delay = 0) => StartRoutine(PlayClip(Source, clip, delay));

    /// <summary>He calls out, but not while a word is being said.</summary>
    void Call(SoundClip? clip, float delay = 0) => StartRoutine(PlayClip(Voice, clip, delay));

    IEnumerator<Wait> PlayClip(SoundSource source, SoundClip? clip, float delay)
    {
        if (delay > 0) yield return Wait.Seconds(delay);
        if (source == Voice && World.Mixer.IsSpeaking)
        {
            yield return BackgroundMusicController.Instance.Silence(CallPatience);
            if (World.Mixer.IsSpeaking) yield break;
        }
        source.PlayOneShot(clip);
    }
}
