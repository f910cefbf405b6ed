using System.Numerics;
using Pemko.Game.Family;

namespace Pemko.Game.Home.Friends;

/// <summary>
/// A friend who looks in at the edge of the home screen: slides in and waves, says who it is, waves again and goes. Who comes and how far is the
/// <see cref="Visit"/>; the places lie in the home screen's template.
/// </summary>
public abstract class Visitor : Component
{
    const float SlideSeconds = .3f, LeastWait = .5f;

    static readonly Vector2 outOfSight = new(100, -700);

    Visit visit = null!;

    public string currentCharName { get; private set; } = "";
    public string currentAnimationPlaceName { get; private set; } = "";

    /// <summary>How many of its three animations are over.</summary>
    public int currentAnimationCount { get; private set; }

    protected Skeleton Skeleton => Object.Need<Skeleton>();

    protected static bool HasChildsName => MultiUserController.Instance.IsNamed;

    public void startCharacterAnimation(string charName, string AnimationPlaceName)
    {
        (currentAnimationCount, currentCharName, currentAnimationPlaceName) = (0, charName, AnimationPlaceName);
        visit = PlanVisit(charName, AnimationPlaceName == "Bottom_Center");
        Object.AnchoredPosition = outOfSight;
        CallAfter(Math.Max(LeastWait, Errand.Of(Skeleton.Rig)?.Leave() ?? 0), startCharacterAnimation);
    }

    public void startCharacterAnimation()
    {
        Play(visit.Entry);
        Object.AnchoredPosition = default;
        Object.Scale = new(visit.Scale);
        Slide(visit.Far, visit.Tilt, Ease.SineOut);
    }

    protected abstract Visit PlanVisit(string character, bool isBelow);

    /// <summary>What it says at an event of its animation.</summary>
    protected abstract SoundClip? WordsAt(string happened);

    protected override void OnEnabled()
    {
        Skeleton.Completed += GoOn;
        Skeleton.Happened += Speak;
    }

    protected override void OnDisabled()
    {
        Skeleton.Completed -= GoOn;
        Skeleton.Happened -= Speak;
        Errand.Of(Skeleton.Rig)?.Return();
    }

    void GoOn(string animation)
    {
        switch (currentAnimationCount++)
        {
            case 0: Play(visit.Intro); break;
            case 1: Play(visit.Entry); break;
            case 2: Leave(); break;
        }
    }

    void Speak(string happened)
    {
        if (LionSpineMainScreenController.Instance?.isMainScreenEnable() != true || WordsAt(happened) is not { } words) return;
        var voice = Object.Need<SoundSource>();
        Skeleton.Voice = voice;
        voice.Stop();           // a child may have made her laugh
        voice.PlayOneShot(words);
        Listener.HearFrom(Object);
    }

    void Leave()
    {
        CharacterIntroController.Instance.AgainCounterForAnimation();
        Slide(default, 0, Ease.SineIn)?.OnComplete(Object.Destroy);
    }

    Animation? Slide(Vector2 to, float tilt, Ease ease)
    {
        if (currentAnimationPlaceName == "Bottom_Center") return Object.AnimateAnchoredY(to.Y, SlideSeconds).Ease(ease);
        if (currentAnimationPlaceName != "Main_Left") return null;
        Object.AnimateRotation(tilt, SlideSeconds).Ease(ease);
        return Object.AnimateAnchoredX(to.X, SlideSeconds).Ease(ease);
    }

    void Play(string animation)
    {
        Skeleton.Clear();
        Skeleton.Play(animation);
    }
}
