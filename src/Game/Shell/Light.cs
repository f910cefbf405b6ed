using System.Numerics;

namespace Pemko.Game.Shell;

/// <summary>White light that grows over the whole screen, and shrinks again: the way from one place to the next.</summary>
public sealed class Light : Component
{
    const float Grown = 80, GrowTime = .3f, ShrinkTime = .5f;

    /// <summary>Whoever comes back to a place that was left in the middle of it is not dazzled for ever.</summary>
    protected override void OnDisabled() => Object.Active = false;

    internal IEnumerator<Wait> Grow()
    {
        (Object.Active, Object.Scale) = (true, Vector2.One);
        Object.AnimateScale(Grown, GrowTime).Ease(Ease.Linear);
        yield return Wait.Seconds(GrowTime);
    }

    internal void Shrink()
    {
        (Object.Active, Object.Scale) = (true, new(Grown));
        Object.AnimateScale(0, ShrinkTime).OnComplete(() => Object.Active = false);
    }
}
