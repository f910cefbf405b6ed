using Pemko.Game.Shell;

namespace Pemko.Game.ModeHost;

/// <summary>What the pieces do at wrong answers.</summary>
public sealed partial class ActivityView
{
    /// <summary>A wrong piece says no: it shakes and comes home, however often it is asked.</summary>
    /// <param name="isHeard">false: another piece says it aloud.</param>
    public IEnumerator<Wait> WrongAnimation(SceneObject thisTransform, float Delay, bool isHeard = true)
    {
        yield return Wait.Seconds(Delay);
        if (thisTransform.Exists()) thisTransform.GetOrAdd<ShakenFrom>().Begin();
        if (isHeard) Play(Model.wrongClip);
    }

    public void Play(SoundClip? clip) => StartRoutine(AudioManager.Instance.PlayClip(clip, 0));
}
