/*
 * Starting plays the sound at half volume and books the closing, which disabling calls off.
 */
using Pemko.Game.Shell;

namespace Pemko.Game.Outreach.Feedback;

/// <summary>Thanks for a letter that has arrived, and closes itself.</summary>
public sealed class ThanksPopup : Component
{
    const float Seconds = 4;

    public SoundClip? audio_ThumsUp { get; set; }

    protected override void OnStarted()
    {
        StartRoutine(AudioManager.Instance.PlayClip(audio_ThumsUp, .5f));
        CallAfter(Seconds, Close);
    }

    /// <summary>
    /// Closed by other means before the time is up, it would otherwise ask the stack to close it
    /// again.
    /// </summary>
    protected override void OnDisabled() => CancelCall(Close);

    void Close() => StackManager.Instance.CloseScreenOf(Object);
}
