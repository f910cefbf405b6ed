namespace Pemko.Game.Shell;

/// <summary>Where every screen gets its confetti and stars.</summary>
public sealed class ParticleSpawner : Component
{
    public static EffectPool ParticlePool => World.Current.Effects;

    /// <summary>Returned effects rest under it.</summary>
    public static SceneObject PartiplePoolRoot => ParticlePool.Root;
}
