using System.Numerics;

namespace Pemko.Game.Localisation;

/// <summary>
/// Moves an object that hangs on a corner or a side to the opposite one. What hangs in the middle stays and only turns its text's alignment;
/// what is stretched or hangs elsewhere is left alone.
/// </summary>
public sealed class LTR_RTL_Arabic : Mirrored
{
    /// <summary>A text aligned to one side goes to the other.</summary>
    public bool IsTextDirectionChange { get; set; } = true;

    /// <summary>The picture is turned round, too: an arrow that points to where one reads on.</summary>
    public bool IsDirectionChange { get; set; }

    protected override void Mirror(bool rightToLeft)
    {
        var anchor = Object.AnchorMin;
        if (Object.AnchorMax != anchor || !IsEdgeOrMiddle(anchor.X) || !IsEdgeOrMiddle(anchor.Y)) return;
        if (anchor.X != .5f) Move(anchor with { X = 1 - anchor.X }, rightToLeft);
        if (IsTextDirectionChange && Get<Label>() is { } text) text.Alignment = Opposite(text.Alignment);
    }

    void Move(Vector2 anchor, bool rightToLeft)
    {
        var (pivot, place) = (Object.Pivot, Object.AnchoredPosition);
        (Object.AnchorMin, Object.AnchorMax, Object.Pivot) = (anchor, anchor, pivot with { X = 1 - pivot.X });
        Object.AnchoredPosition = place with { X = -place.X };
        if (!IsDirectionChange) return;
        // Turned round its pivot it would lie beside its place.
        float aside = (1 - 2 * pivot.X) * Object.Size.X * (rightToLeft ? -1 : 1);
        Object.AnchoredPosition += new Vector2(aside, 0);
        Object.Scale *= new Vector2(-1, 1);
    }

    static bool IsEdgeOrMiddle(float anchor) => anchor is 0 or .5f or 1;

    static Alignment Opposite(Alignment alignment) => ((int)alignment % 3) switch { 0 => alignment + 2, 2 => alignment - 2, _ => alignment };
}
