using System.Numerics;

namespace Pemko.Game.Shell;

/// <summary>Where every screen gets its confetti and stars.</summary>
public sealed class ParticleSpawner : Component
{
    /// <summary>After the first picture, and before the friends begin to move.</summary>
    const float Quiet = .4f;

    static readonly Vector2 OutOfSight = new(0, -5000);

    public static EffectPool ParticlePool => World.Current.Effects;

    /// <summary>Returned effects rest under it.</summary>
    public static SceneObject PartiplePoolRoot => ParticlePool.Root;

    protected override void OnStarted() => CallAfter(Quiet, Prepare);

    /// <summary>The first effect of a run takes a moment to get ready. One that nobody sees spares the child that wait at its first right answer.</summary>
    void Prepare() => ParticlePool.Spawn("conffitee_Blast", Object, OutOfSight).ReturnAfter(.1f);
}
