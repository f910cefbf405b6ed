using Pemko.Game.Shell;

namespace Pemko.Game.Play;

/// <summary>The picture book that closes over the screen while it changes, and opens on the new one.</summary>
public sealed class Book_Animation : LiveInstance<Book_Animation>
{
    const float CloseSeconds = .6f, RestSeconds = .4f, OpenSeconds = .7f;

    public SoundClip? clip_close { get; set; }
    public SoundClip? clip_Open { get; set; }

    /// <summary>Swings over the screen from its left edge.</summary>
    public SceneObject Cover { get; set; } = null!;

    /// <summary>From the moment it begins to close until it is open again.</summary>
    public bool isBookAnimationCalled { get; private set; }

    /// <summary>Over when nothing of the screen is to be seen any more.</summary>
    public Wait Close() => Wait.For(StartRoutine(Closing()));

    public Wait Open() => Wait.For(StartRoutine(Opening()));

    IEnumerator<Wait> Closing()
    {
        isBookAnimationCalled = true;
        StartRoutine(AudioManager.Instance.PlayClip(clip_close, 0));
        Cover.KillAnimations();
        Cover.Active = true;
        Cover.Scale = new(0, 1);
        Cover.AnimateScaleX(1, CloseSeconds).Ease(Ease.CubicInOut);
        yield return Wait.Seconds(CloseSeconds + RestSeconds);
    }

    IEnumerator<Wait> Opening()
    {
        StartRoutine(AudioManager.Instance.PlayClip(clip_Open, 0));
        Cover.AnimateScaleX(0, OpenSeconds).Ease(Ease.CubicInOut);
        yield return Wait.Seconds(OpenSeconds);
        Cover.Active = false;
        isBookAnimationCalled = false;
    }
}
