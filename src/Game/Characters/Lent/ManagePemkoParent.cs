using System.Numerics;
using Pemko.Game.Localisation;
using Pemko.Game.Shell;

namespace Pemko.Game.Characters.Lent;

/// <summary>
/// What the lent Pemko can do. Each show has its own file and is one routine that is read from top to bottom; here is what they share. It lies on his rig and
/// goes where he goes.
/// </summary>
public sealed partial class ManagePemkoParent : LiveInstance<ManagePemkoParent>
{
    const string Still = "Intro/Idle", LooksAround = "Intro/Idle_EB", Wonders = "Intro/Pemko_Room_Touch/Pe_Wondering";
    const float SlideSeconds = .3f, OutOfSight = -900;

    /// <summary>Seen whole, with his feet on the meadow: how large, and how high above the lower edge.</summary>
    const float Whole = 1.15f, Ground = 42;

    /// <summary>The events of the present animation so far.</summary>
    readonly HashSet<string> happened = [];
    bool isOver;

    public _PemkoState _currentPemkoState { get; internal set; }

    /// <summary>How many pieces of his quiet life are behind him since the last show.</summary>
    public int PemkoIdleAnimCounter { get; private set; }

    public SoundClip? laughPemko { get; set; }

    /// <summary>In place of his words, where he doesn't speak the child's language.</summary>
    public SoundClip? releaseBalloonlaugh { get; set; }

    /// <summary>The bubble that he pops himself.</summary>
    public SoundClip? balloonPop { get; set; }

    /// <summary>Whoever pokes him here makes him wobble.</summary>
    public SceneObject Touch { get; set; } = null!;

    static bool IsEnglish => LocaleManager.InEnglish;

    Skeleton Rig => Object.Need<Skeleton>();
    SoundSource Mouth => Object.Need<SoundSource>();

    /// <summary>Waits before a clip is heard.</summary>
    public IEnumerator<Wait> PlayClip(SoundClip? CurrentClip, float Delay)
    {
        yield return Wait.Frame;
        if (CurrentClip == null) yield break;
        if (Delay != 0) yield return Wait.Seconds(Delay);
        Mouth.PlayOneShot(CurrentClip);
    }

    /// <summary>Whatever he was doing is over, and he has nothing in his hands.</summary>
    internal void Rest()
    {
        StopRoutines();
        Mouth.Stop();
        BalloonwithHand.Active = Touch.Active = false;
        Rig.ShowUsual();
        _currentPemkoState = _PemkoState.None;
    }

    protected override void OnEnabled()
    {
        Rig.Started += _pemkoCharacter_Anim_Start_callbacks;
        Rig.Happened += _pemkoCharacter_Anim_Event_callbacks;
        Rig.Completed += _pemkoCharacter_Anim_Complete_callbacks;
        Rig.Voice = Mouth;
    }

    protected override void OnDisabled()
    {
        Rig.Started -= _pemkoCharacter_Anim_Start_callbacks;
        Rig.Happened -= _pemkoCharacter_Anim_Event_callbacks;
        Rig.Completed -= _pemkoCharacter_Anim_Complete_callbacks;
    }

    /// <summary>He comes up from below the screen.</summary>
    /// <param name="place">Of his feet, from the middle of the board's lower edge.</param>
    Wait SlideIn(Vector2 place, float size)
    {
        PemkoIdleAnimCounter = 0;
        Appear(place with { Y = OutOfSight }, size);
        return Move(place, SlideSeconds, Ease.BackOut);
    }

    Wait SlideOut()
    {
        Rig.Play(Still, loop: true);
        return Move(new(Object.AnchoredPosition.X, OutOfSight), SlideSeconds, Ease.QuartIn);
    }

    void Appear(Vector2 place, float size)
    {
        (Object.AnchoredPosition, Object.Scale, Rig.Enabled) = (place, new(size), true);
        Rig.Clear();
        Rig.Play(Still, loop: true);
    }

    Wait Move(Vector2 to, float seconds, Ease ease)
    {
        Object.AnimateAnchoredPosition(to, seconds).Ease(ease);
        return Wait.Seconds(seconds);
    }

    /// <summary>Plays an animation to its end.</summary>
    Wait Perform(string animation, SoundClip? clip = null, float delay = 0)
    {
        Rig.Play(animation);
        StartRoutine(PlayClip(clip, delay));
        return Over();
    }

    Wait Over() => Wait.Until(() => isOver);

    /// <summary>Waits for an event of the present animation, but never longer than that lasts.</summary>
    Wait At(string moment) => Wait.Until(() => isOver || happened.Contains(moment));

    void _pemkoCharacter_Anim_Start_callbacks(string animation)
    {
        isOver = false;
        happened.Clear();
    }

    void _pemkoCharacter_Anim_Event_callbacks(string moment)
    {
        happened.Add(moment);
        if (moment == "Intro/Hahaha") Mouth.PlayOneShot(laughPemko);
        if (moment == "Pop") Mouth.PlayOneShot(balloonPop);
        if (Rig.Current == Hopping) Hop(moment);
    }

    void _pemkoCharacter_Anim_Complete_callbacks(string animation)
    {
        isOver = true;
        if (animation is Still or LooksAround or Wonders or "Intro/Pe_Woow_Pop_Bubble" or "Intro/Pe_Look_Bubble") LiveOn(animation);
    }

    /// <summary>While nobody wants anything of him he stands, looks around, wonders, and stands again.</summary>
    void LiveOn(string animation)
    {
        if (animation == LooksAround) Rig.Play(Wonders);
        else if (animation == Still && PemkoIdleAnimCounter >= 3) Rig.Play(LooksAround);
        else Rig.Play(Still, loop: true);
        PemkoIdleAnimCounter++;
    }
}
