namespace Pemko.Game.Rewards;

/// <summary>At celebrations the crowd ends before the bunch comes: those that are in the air fly on, and no more follow.</summary>
public sealed class EnableBalloonParticleCC : EnableBalloonParticle
{
    protected override void OnCrowdIsThere(SceneObject crowd)
    {
        foreach (var colour in crowd.GetInChildren<Effect>()) colour.Stop();
    }
}
