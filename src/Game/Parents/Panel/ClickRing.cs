namespace Pemko.Game.Parents.Panel;

/// <summary>A ring spreads where a finger presses something on the parents' pages, in the colour of the tab.</summary>
public sealed class ClickRing : Component
{
    const float Seconds = .45f, Grown = 2.4f;

    /// <summary>The template of a ring.</summary>
    public string Ring { get; set; } = "";

    public Shell.Tabs? Tabs { get; set; }

    protected override void OnEnabled() => World.Pointers.Pressing.Hear(Spread);

    void Spread(PointerData pointer)
    {
        if (pointer.Hit?.IsBelow(Object) != true || pointer.Hit.GetInParents<Selectable>() is not { IsUsable: true }) return;
        var ring = World.Templates.Create(Ring, Object);
        ring.CanvasPosition = pointer.CanvasPosition;
        if (Tabs?.Chosen is { } tab) ring.Need<Shape>().Tint = tab.Ring;
        ring.AnimateScale(Grown, Seconds).Ease(Ease.CubicOut);
        ring.Need<Group>().AnimateOpacity(0, Seconds).OnComplete(() => ring.Destroy());
    }
}
