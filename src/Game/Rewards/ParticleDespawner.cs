namespace Pemko.Game.Rewards;

/// <summary>Gives an effect back some seconds after it was shown, or as soon as somebody asks.</summary>
public sealed class ParticleDespawner : Component
{
    /// <summary>It was given back already.</summary>
    bool isTransformDespawn;

    public float Delay { get; set; }

    /// <summary>Off: it stays until somebody asks.</summary>
    public bool isAutomaticDespawner { get; set; } = true;

    /// <summary>It belongs to no pool: it is removed.</summary>
    public bool DespwnParticle { get; set; }

    public void DespawnObject() => onParticleDespawner();

    public void onParticleDespawner()
    {
        if (isTransformDespawn) return;
        isTransformDespawn = true;
        CancelCall(DespawnObject);
        if (DespwnParticle) Object.Destroy();
        else Get<Effect>()?.Return();
    }

    protected override void OnEnabled()
    {
        isTransformDespawn = false;
        CancelCall(DespawnObject);
        if (isAutomaticDespawner) CallAfter(Delay, DespawnObject);
    }
}
