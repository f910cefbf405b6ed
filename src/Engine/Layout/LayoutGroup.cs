using System.Numerics;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Layout;

/// <summary>Places the visible children of its object, in their order, those of scale 0 too.</summary>
public abstract class LayoutGroup : Arrangement, IPreferredSize
{
    static readonly Vector2 UpperLeft = new(0, 1);

    readonly List<SceneObject> placed = [];

    public Edges Padding { get; set => Set(ref field, value); }

    public Alignment Alignment { get; set => Set(ref field, value); }

    /// <summary>The room inside the padding.</summary>
    private protected Vector2 Inside => Object.Size - Padding.Sum;

    public Vector2 Measure(float width) => MeasureContent(Children(), width > 0 ? width - Padding.Sum.X : 0) + Padding.Sum;

    private protected abstract Vector2 MeasureContent(List<SceneObject> children, float width);

    private protected abstract void Place(List<SceneObject> children);

    private protected override void Arrange() => Place(Children());

    /// <param name="corner">Its upper left corner, from that of the padded room, downwards.</param>
    private protected void Put(SceneObject child, Vector2 corner, Vector2 size)
    {
        (child.AnchorMin, child.AnchorMax) = (UpperLeft, UpperLeft);
        child.SizeDelta = size;
        child.AnchoredPosition = new Vector2(Padding.Left + corner.X, -Padding.Top - corner.Y) + (child.Pivot - UpperLeft) * size;
    }

    List<SceneObject> Children()
    {
        placed.Clear();
        var children = Object.Children;
        for (int i = 0; i < children.Count; i++)
            if (children[i] is { ActiveInScene: true, IsGuest: false } && children[i].Get<LayoutElement>() is not { IsFree: true, IsRunning: true }) placed.Add(children[i]);
        return placed;
    }
}
