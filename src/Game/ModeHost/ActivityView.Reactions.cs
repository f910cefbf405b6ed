using Pemko.Game.Shell;

namespace Pemko.Game.ModeHost;

/// <summary>What Pemko and the pieces do while the child plays.</summary>
public sealed partial class ActivityView
{
    const float ShakeStep = .08f;

    static readonly float[] shake = [0, 8, 5, 8, 0];

    /// <summary>A wrong piece says no: it shakes and comes home, however often it is asked.</summary>
    public IEnumerator<Wait> WrongAnimation(SceneObject thisTransform, float Delay)
    {
        yield return Wait.Seconds(Delay);
        var home = thisTransform.Get<ShakenFrom>() ?? thisTransform.Add<ShakenFrom>();
        thisTransform.KillAnimations();
        thisTransform.AnchoredPosition = home.Place;
        var steps = thisTransform.Sequence();
        foreach (var away in shake) steps.Then(thisTransform.AnimateAnchoredX(home.Place.X + away, ShakeStep));
        steps.OnComplete(home.Destroy);
        Play(Model.wrongClip);
    }

    public void Play(SoundClip? clip) => StartRoutine(AudioManager.Instance.PlayClip(clip, 0));

    /// <summary>Pemko shakes his head.</summary>
    public void ShakeHead() { }

    public void callCorrectLionAnim() { }

    public void callMotivationSoundifidle() { }

    void callSpineAnimation() { }
}
