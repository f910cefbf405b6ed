namespace Pemko.Game.Home.Boot;

/// <summary>Turns for as long as something is loaded.</summary>
public sealed class LoadingRotation : Component
{
    const float SecondsPerStep = .013f;

    /// <summary>Degrees a step.</summary>
    public float inRotate { get; set; } = -1.6f;

    public void SetRotation() => Object.Rotation += inRotate;

    protected override void OnEnabled()
    {
        if (!IsCallPending(SetRotation)) CallRepeatedly(0, SecondsPerStep, SetRotation);
    }
}
