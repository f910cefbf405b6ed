namespace Pemko.Game.Shell;

/// <summary>The older name of <c>World.Effects</c>.</summary>
public sealed class ParticleSpawner : Component
{
    public static EffectPool ParticlePool => World.Current.Effects;

    /// <summary>Returned effects rest under it.</summary>
    public static SceneObject PartiplePoolRoot => ParticlePool.Root;
}
