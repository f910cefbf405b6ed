using Pemko.Game.ModeHost;
using Pemko.Game.Shell;

namespace Pemko.Game.Characters;

public partial class Companion : ILoudness
{
    const string Noises = "effects/";

    /// <summary>An animation with which it says a word of praise.</summary>
    public string Praises { get; set; } = "";

    /// <summary>One with which it encourages a child who waits.</summary>
    public string Encourages { get; set; } = "";

    /// <summary>What the game says in this activity is said by this friend: its mouth moves to that too.</summary>
    public bool SpeaksForGame { get; set; }

    protected SoundSource Voice => Object.Need<SoundSource>();

    float ILoudness.LoudnessIn(float ahead)
    {
        float own = Voice.LoudnessIn(ahead);
        if (!SpeaksForGame) return own;
        var game = BackgroundMusicController.Instance;
        return Math.Max(own, Math.Max(game._Vocals?.LoudnessIn(ahead) ?? 0, game._Motivational?.LoudnessIn(ahead) ?? 0));
    }

    /// <summary>Breaks off what it was saying.</summary>
    internal void Say(SoundClip? clip)
    {
        if (clip == null) return;
        Voice.Stop();
        Voice.PlayOneShot(clip);
    }

    /// <summary>It doesn't call into what somebody else is saying.</summary>
    internal virtual void CallOut(SoundClip clip)
    {
        if (clip.Name.StartsWith(Noises, StringComparison.Ordinal)) ActivityView.Instance?.Play(clip);
        else if (Voice.IsPlaying || !World.Mixer.IsSpeaking) Say(clip);
    }

    void Praise(string animation)
    {
        if (animation == Praises) GamePlaySounds.Instance.PlayMotivationSound();
        else if (animation == Encourages) GamePlaySounds.Instance.PlayIdleMotivationSound();
    }
}
