namespace Pemko.Game.Modes.Balloon;

/// <summary>The hand over the night sky: where its finger comes down, a firework bursts.</summary>
public sealed class AnimationEventForFirewwork : Component
{
    public void SpawnFireworkParticle() => (FunActivity.Instance as FireworksMode)?.spawnHelpParticle(Object);
}
