using Pemko.Game.Characters;
using Pemko.Game.Localisation;
using Pemko.Game.ModeHost;
using Pemko.Game.Packs;
using Pemko.Game.Play;

namespace Pemko.Game.Shell;

/// <summary>Voices and effects. Each kind has a channel of its own, on which several clips may sound together.</summary>
public sealed partial class BackgroundMusicController
{
    public enum SoundType { music, sfx, motivational, vocal }

    public SoundSource? _SFX { get; set; }
    public SoundSource? _Motivational { get; set; }
    public SoundSource? _Vocals { get; set; }

    /// <summary>Two cheers.</summary>
    public SoundClip? Yeah { get; set; }
    public SoundClip? Wuhaa { get; set; }

    /// <summary>Nobody waits longer than this until somebody else has finished.</summary>
    const float MostPatience = 2.5f;

    /// <summary>Cleared by an instruction that comes too late; what waits then is dropped with it.</summary>
    bool playsound = true;

    static bool SoundIsOn => AudioManager.Instance.SoundStatus;

    /// <summary>Two who talk at once aren't understood: whoever can wait lets the other one finish.</summary>
    internal Wait Silence(float patience = MostPatience)
    {
        double latest = World.Clock.Now + patience;
        return Wait.Until(() => !World.Mixer.IsSpeaking || World.Clock.Now >= latest);
    }

    /// <summary>What is being said doesn't matter any more.</summary>
    internal void Hush()
    {
        _Vocals?.Stop();
        _Motivational?.Stop();
        LionSpineAnimationController.Instance?.Voice.Stop();
    }

    /// <summary>Nobody listens any more: also what was still to be said isn't.</summary>
    internal void EndWords()
    {
        StopRoutines(nameof(PlayClip));
        StopRoutines(nameof(PlayClip_withaudiosource));
        Hush();
    }

    /// <summary>Speaks a line of the present language by its name. A missing one is silence.</summary>
    /// <param name="isinstruction">Is dropped once the activity is over.</param>
    public void PlayAssetBundleSound(string SoundName, SoundType _soundtype, float Delay = 0, bool isinstruction = false, SoundSource? otherAudio = null,
        bool isloadfromresources = false)
    {
        if (!SoundIsOn) return;
        var clip = isloadfromresources ? BuiltIn(SoundName) : Voice(SoundName);
        if (clip == null)
        {
            // Elsewhere most names of pictures have none, and the voices may still be on their way.
            bool isFault = LocaleManager.InEnglish && AssetBundleManager.Instance.isBundleContains(AssetBundleManager.engBundleName);
            if (isFault) World.Mixer.ReportMissing(SoundGroup.Voice, SoundName);
        }
        else StartRoutine(otherAudio == null ? PlayClip(clip, _soundtype, Delay, isinstruction) : PlayClip_withaudiosource(otherAudio, clip, _soundtype, Delay));
    }

    /// <summary>Started by the caller on its own component, so that it ends with it.</summary>
    public IEnumerator<Wait> PlayClip(SoundClip? CurrentClip, SoundType _soundtype, float Delay, bool isinstruction)
    {
        if (!SoundIsOn || CurrentClip == null) yield break;
        playsound = true;
        if (Delay != 0) yield return Wait.Seconds(Delay);
        bool isAnswer = _soundtype == SoundType.vocal && !isinstruction;        // the word for what the child has just touched can't wait
        if (isAnswer && !IsHeldBack(CurrentClip, _soundtype)) Hush();
        else if (_soundtype is SoundType.vocal or SoundType.motivational && World.Mixer.IsSpeaking) yield return Silence();
        if (isinstruction && GameplayUI.Instance is { HasReplay: false }) playsound = false;
        if (playsound && !IsHeldBack(CurrentClip, _soundtype)) (ChannelOf(_soundtype) ?? BackgroundSource)?.PlayOneShot(CurrentClip);
    }

    /// <summary>For clips that are built in.</summary>
    public IEnumerator<Wait> PlayForcedClip(SoundClip? CurrentClip, SoundType _soundtype, float Delay, bool isinstruction) =>
        PlayClip(CurrentClip, _soundtype, Delay, isinstruction);

    /// <summary>On the channel of the music, which falls silent with it.</summary>
    public IEnumerator<Wait> PlayClip(SoundClip? CurrentClip, float Delay)
    {
        if (!SoundIsOn || CurrentClip == null) yield break;
        if (Delay != 0) yield return Wait.Seconds(Delay);
        BackgroundSource?.PlayOneShot(CurrentClip);
    }

    /// <summary>The source is used only when the kind of sound has no channel of its own.</summary>
    public IEnumerator<Wait> PlayClip_withaudiosource(SoundSource otherAudio, SoundClip? CurrentClip, SoundType _soundtype, float Delay)
    {
        if (!SoundIsOn) yield break;
        if (Delay != 0) yield return Wait.Seconds(Delay);
        (ChannelOf(_soundtype) ?? otherAudio).PlayOneShot(CurrentClip);
    }

    /// <summary>A tenth longer than the line; 0 when there is none.</summary>
    public float GetAssetBundleSoundLenght(string SoundName) => Voice(SoundName) is { } clip ? clip.Length + .1f : 0;

    /// <summary>The question of the guessing game waits until the last answer was spoken.</summary>
    bool IsHeldBack(SoundClip clip, SoundType type) => type == SoundType.vocal && clip.Name[(clip.Name.LastIndexOf('/') + 1)..] == "_Voice" && _Vocals?.IsPlaying == true;

    static SoundClip? Voice(string name) => AssetBundleManager.Instance.LoadAudioFromAssetBundle(name);

    SoundClip? BuiltIn(string name) => World.Sounds.Find((ModeTable.Current.Has(ModeTraits.AsksForSound) ? "GuessVehicle/" : "SolvePuzzle/") + name);

    SoundSource? ChannelOf(SoundType type) => type switch
    {
        SoundType.sfx => _SFX,
        SoundType.motivational => _Motivational,
        SoundType.vocal => _Vocals,
        SoundType.music => BackgroundSource,
        _ => null,
    };
}
