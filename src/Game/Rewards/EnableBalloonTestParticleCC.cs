namespace Pemko.Game.Rewards;

/// <summary>A crowd of balloons at a celebration. It is given back when the last one has flown away.</summary>
public sealed class EnableBalloonTestParticleCC : Component
{
    const float UntilGone = 8;

    protected override void OnEnabled()
    {
        foreach (var colour in Object.GetInChildren<Effect>()) colour.Play();
        CallAfter(UntilGone, BalloonDisable);
    }

    protected override void OnDisabled() => CancelCall(BalloonDisable);

    void BalloonDisable() => Get<ParticleDespawner>()?.onParticleDespawner();
}
