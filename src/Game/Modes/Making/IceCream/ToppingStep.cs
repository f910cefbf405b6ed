using System.Numerics;

namespace Pemko.Game.Modes.Making.IceCream;

/// <summary>Something crisp is stuck into the ice cream.</summary>
public sealed class ToppingStep : IceCreamStep
{
    const float Above = 60, FlySeconds = .3f;

    SceneObject? stuck;

    /// <summary>Where it goes in, over the middle of the cone, and how it leans.</summary>
    public Vector2 Place { get; set; }
    public float Turn { get; set; }

    /// <summary>The ice cream is ready.</summary>
    public bool IsLast { get; set; }
    public SoundClip? Ending { get; set; }

    public override IEnumerator<Wait> Use(SceneObject topping)
    {
        Shadow!.AnimateOpacity(0, .1f);
        if (stuck != null) stuck.Need<ShelfItem>().GoHome();
        stuck = topping;
        topping.Bring(Target!, Place + Above * Vector2.Normalize(Place), FlySeconds, Turn);
        yield return Wait.Seconds(FlySeconds + .05);
        topping.AnimateAnchoredPosition(Place, .16f).Ease(Ease.QuadIn);
        yield return Wait.Seconds(.16);
        Host.Play(Clip);
        Board.Wobble();
        yield return Wait.Seconds(.3);
        Board.Praise();
        if (IsLast) Celebrate();
        yield return Wait.Seconds(.4);
    }

    void Celebrate()
    {
        World.Effects.Spawn("confetti_levelComplete", Board.Object);
        Host.Play(Ending);
    }
}
