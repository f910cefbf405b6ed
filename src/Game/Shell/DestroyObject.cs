namespace Pemko.Game.Shell;

/// <summary>Takes an effect away by itself: back to the pool it came from, or off, or out of the scene.</summary>
public sealed class DestroyObject : Component
{
    public float Delay { get; set; }

    /// <summary>Belongs to the pool.</summary>
    public bool despawn { get; set; } = true;

    public bool isDisableOnly { get; set; }

    protected override void OnEnabled()
    {
        StopRoutines(nameof(DespawnObject));
        StartRoutine(DespawnObject());
    }

    IEnumerator<Wait> DespawnObject()
    {
        yield return Wait.Seconds(Delay);
        if (despawn) Get<Effect>()?.ReturnAfter(Delay);
        else if (isDisableOnly) Object.Active = false;
        else
        {
            yield return Wait.Seconds(Delay);
            Object.Destroy();
        }
    }
}
