namespace Pemko.Game.Rewards;

/// <summary>A crowd of balloons in three colours.</summary>
public sealed class EnableBalloonTestParticle : Component
{
    /// <summary>No more balloons come, and the crowd is given back.</summary>
    public void BalloonDisable() => Get<ParticleDespawner>()?.onParticleDespawner();

    protected override void OnDisabled() => CancelCall(BalloonDisable);
}
