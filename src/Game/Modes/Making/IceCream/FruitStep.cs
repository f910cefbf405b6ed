using System.Numerics;

namespace Pemko.Game.Modes.Making.IceCream;

/// <summary>Fruit sinks in a little where the child puts it.</summary>
public sealed class FruitStep : IceCreamStep
{
    const float SinkSeconds = .25f;

    public SceneObject FruitPanel { get; set; } = null!;

    public override IEnumerator<Wait> Use(SceneObject fruit)
    {
        var free = FruitPanel.Children.Where(place => place.Children.Count == 0).MinBy(place => Vector2.Distance(place.CanvasPosition, fruit.CanvasMiddle));
        if (free == null)
        {
            fruit.Need<ShelfItem>().GoHome();
            yield break;
        }
        free.MakeLast();
        fruit.Bring(free, Vector2.Zero, SinkSeconds).Ease(Ease.QuadIn);
        yield return Wait.Seconds(SinkSeconds);
        Host.Play(Clip);
        Board.Wobble(.8f);
        Board.Praise();
        yield return Wait.Seconds(.4);
    }
}
