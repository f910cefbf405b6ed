using Pemko.Game.Shell;

namespace Pemko.Game.Characters.Lent;

/// <summary>
/// Pemko shortens the time while something loads: he hops on a ball, plays football, jumps into mud or rides a pogo stick. Each comes once before one comes again.
/// </summary>
public sealed class LoadingScreen_CC : Component
{
    const string InMud = "Intro/Loading/Pe_Mud_Jump_Dirt";

    readonly List<string> lstLoadingAnim = ["Intro/Loading/Pe_Ball_Jump", "Intro/Loading/Pe_Football", InMud, "Intro/Loading/Pe_Pogo_Stick_Jump"];
    int CurrentAnimIndex, count;
    Skeleton? _lionSpineChar;
    IDisposable? silence;

    public SceneObject _PemkoContainer { get; set; } = null!;

    /// <summary>A puddle under his feet, with a splash in it.</summary>
    public SceneObject mudImage { get; set; } = null!;
    public SceneObject Splash { get; set; } = null!;
    public SoundSource _src_audio { get; set; } = null!;

    /// <summary>What he hops on, kicks or rides sounds in turn in two ways.</summary>
    public List<SoundClip> ball_Jump_big { get; set; } = [];
    public List<SoundClip> ball_Jump_small { get; set; } = [];
    public List<SoundClip> pogo_Stick { get; set; } = [];
    public SoundClip? mud_Jump { get; set; }

    public void InitLoadingScreen(Skeleton rig)
    {
        _lionSpineChar = rig;
        silence ??= AudioManager.Instance.HoldMusic();
        rig.Object.SetParent(_PemkoContainer, keepPlace: false);
        (rig.Object.AnchoredPosition, rig.Object.Scale, rig.Enabled) = (default, new(1), true);
        rig.Happened += OnAnimationEvent;
        if (CurrentAnimIndex % lstLoadingAnim.Count == 0) lstLoadingAnim.Shuffle();
        var animation = lstLoadingAnim[CurrentAnimIndex++ % lstLoadingAnim.Count];
        count = 0;
        mudImage.Active = animation == InMud;
        rig.Clear();
        rig.Play(animation, loop: true);
        Object.Scale = new(.5f);
        Object.AnimateScale(1, .4f).Ease(Ease.BackOut);
    }

    /// <summary>Switched off, it gives him back.</summary>
    protected override void OnDisabled()
    {
        silence?.Dispose();
        silence = null;
        if (_lionSpineChar is not { } rig) return;
        _lionSpineChar = null;
        rig.Happened -= OnAnimationEvent;
        if (!rig.IsDestroyed) MainScreen_Pemko.Instance?.DisablePemko();
    }

    void OnAnimationEvent(string moment)
    {
        if (moment != "Play_Audio" || _lionSpineChar is not { } rig) return;
        if (rig.Current == InMud) SplashMud();
        else PlayInTurn(rig.Current.EndsWith("Ball_Jump", StringComparison.Ordinal) ? ball_Jump_big : rig.Current.EndsWith("Football", StringComparison.Ordinal) ? ball_Jump_small : pogo_Stick);
    }

    void PlayInTurn(List<SoundClip> clips) => _src_audio.PlayOneShot(clips[count++ % clips.Count]);

    void SplashMud()
    {
        _src_audio.PlayOneShot(mud_Jump);
        Splash.KillAnimations();
        (Splash.Scale, Splash.Need<Picture>().Opacity, Splash.Active) = (new(.4f), 1, true);
        Splash.AnimateScale(1.2f, .35f).Ease(Ease.QuadOut);
        Splash.Need<Picture>().AnimateOpacity(0, .3f).Delay(.2f);
    }
}
