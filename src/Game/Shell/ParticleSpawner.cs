using Pemko.Engine.Effects;
using Pemko.Engine.Scene;

namespace Pemko.Game.Shell;

/// <summary>Where every screen gets its confetti and stars.</summary>
public static class ParticleSpawner
{
    public static EffectPool ParticlePool => World.Current.Service<EffectPool>();

    /// <summary>Returned effects rest under it.</summary>
    public static SceneObject PartiplePoolRoot => ParticlePool.Root;
}
