namespace Pemko.Game.Modes.Tracing.Shapes;

/// <summary>The hand passes over the three forms: after a while, and at once when the finger has missed three times.</summary>
public sealed partial class Mode48
{
    const float AtOnce = .5f;
    const int Misses = 3;

    int wrongMatchCount;

    public SceneObject Hand { get; set; } = null!;

    /// <summary>The finger lifted and had found nothing.</summary>
    internal void OnMissed()
    {
        bool isLost = ++wrongMatchCount % Misses == 0;
        if (Drag.Target != null) Demonstration!.Arm(isLost ? AtOnce : null);
    }

    /// <summary>The forms smile under it as long as the child doesn't know how they are found.</summary>
    IEnumerator<Wait> Demonstrate()
    {
        bool isNew = !Host.WasHelped;
        Hand.Position = currentPattern[0].Object.Position;
        yield return Wait.Seconds(.3);
        foreach (var cell in currentPattern)
        {
            Hand.AnimatePosition(cell.Object.Position, .5f).Ease(Ease.SineInOut);
            yield return Wait.Seconds(.5);
            if (isNew) cell.PlayAnimation("Select");
        }
        yield return Wait.Seconds(.8);
        if (!isNew) yield break;
        foreach (var cell in currentPattern) cell.PlayAnimation("Deselect");
    }

    void Unselect()
    {
        foreach (var cell in currentPattern) cell.PlayAnimation("ForceIdle");
    }
}
