namespace Pemko.Game.Rewards;

/// <summary>Hides its object some seconds after it was shown.</summary>
public sealed class DeactivateParticle : Component
{
    public float delay { get; set; } = 1;

    protected override void OnEnabled() => CallAfter(delay, Hide);

    protected override void OnDisabled() => CancelCall(Hide);

    void Hide() => Object.Active = false;
}
