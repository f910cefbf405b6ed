namespace Pemko.Game.ModeHost;

/// <summary>A picture that fills up after a right answer is full at the end, even when its filling was cut short.</summary>
public sealed class ManageCorrectAttemptAnimation : Component
{
    const float FilledAfter = 2;

    /// <summary>Shown with the full picture.</summary>
    public SceneObject? idleAnim { get; set; }

    protected override void OnEnabled() => CallAfter(FilledAfter, SetFillData);

    protected override void OnDisabled() => SetFillData();

    void SetFillData()
    {
        CancelCall(SetFillData);
        if (idleAnim != null) idleAnim.Active = true;
        if (Get<Picture>() is { FillAmount: > 0 and < 1 } picture) picture.FillAmount = 1;
    }
}
