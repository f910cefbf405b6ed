using Pemko.Engine.Input;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Controls;

/// <summary>Beside a list: shows which part of it is seen, and can be pulled or pressed to see another. Gone while everything is seen.</summary>
public sealed class ScrollBar : Component, IPointerDown, IPointerUp, IDrag
{
    const float Least = .08f;

    PointerData? finger;
    float grip;

    public ScrollView? List { get; set; }

    /// <summary>Holds the thumb, and hides when there is nothing to scroll.</summary>
    public SceneObject? Track { get; set; }

    /// <summary>Its anchors follow the list.</summary>
    public SceneObject? Thumb { get; set; }

    float Share => Math.Clamp(List!.SeenShare, Least, 1);

    float From => Math.Clamp(List!.VerticalPosition, 0, 1) * (1 - Share);

    public void OnPointerDown(PointerData pointer)
    {
        if (finger != null || !List.Exists() || List.SeenShare >= 1) return;
        finger = pointer;
        float place = PlaceOf(pointer);
        grip = place >= From && place <= From + Share ? place - From : Share / 2;
        Pull(pointer);
    }

    public void OnPointerUp(PointerData pointer)
    {
        if (finger == pointer) finger = null;
    }

    public void OnBeginDrag(PointerData pointer) { }

    public void OnDrag(PointerData pointer) => Pull(pointer);

    public void OnEndDrag(PointerData pointer) { }

    protected override void OnFrame()
    {
        if (!List.Exists() || !Track.Exists() || !Thumb.Exists()) return;
        Track.Active = List.SeenShare < 1;
        (Thumb.AnchorMin, Thumb.AnchorMax) = (Thumb.AnchorMin with { Y = From }, Thumb.AnchorMax with { Y = From + Share });
    }

    protected override void OnDisabled() => finger = null;

    void Pull(PointerData pointer)
    {
        if (finger == pointer && List.Exists()) List.VerticalPosition = Math.Clamp((PlaceOf(pointer) - grip) / (1 - Share), 0, 1);
    }

    /// <summary>0 at the foot of the track, 1 at its top.</summary>
    float PlaceOf(PointerData pointer) => (Object.FromCanvas(pointer.CanvasPosition).Y - Object.LowerLeft.Y) / Object.Size.Y;
}
