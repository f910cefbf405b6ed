using System.Numerics;

namespace Pemko.Game.Rewards;

/// <summary>The board for stickers. Small fingers aim badly: whatever is let go somewhere over it goes to the free place that is nearest.</summary>
public sealed class StickerDropZone : Component
{
    /// <summary>A sticker counts as over the board when it overlaps it by half.</summary>
    const float Overlap = 30;

    /// <summary>Above all else: what hangs on the finger.</summary>
    public SceneObject CarryLayer { get; set; } = null!;

    /// <summary>The sticker that is being dragged.</summary>
    public Draggable? Held { get; private set; }

    /// <summary>A sticker was taken from the strip, or (none) let go.</summary>
    public event Action<Draggable?>? OnObjectTouchStartEnd;

    /// <summary>A sticker has its place now and lies on it.</summary>
    public event Action<Draggable, SceneObject>? OnResultSuccessfully;

    IEnumerable<SceneObject> FreePlaces => Object.Children.Where(place => place.Children.Count == 0);

    public SceneObject? FreePlaceNear(Vector2 canvasPoint) => FreePlaces.MinBy(place => Vector2.DistanceSquared(place.CanvasMiddle, canvasPoint));

    internal void Hold(Draggable? sticker)
    {
        Held = sticker;
        TellTouch(sticker);
    }

    internal void TellTouch(Draggable? sticker) => OnObjectTouchStartEnd?.Invoke(sticker);

    /// <returns>none when the point is beside the board</returns>
    internal SceneObject? PlaceFor(Vector2 canvasPoint) => IsOver(Object.FromCanvas(canvasPoint)) ? FreePlaceNear(canvasPoint) : null;

    internal void PostObjectMatched(Draggable sticker, SceneObject place) => OnResultSuccessfully?.Invoke(sticker, place);

    bool IsOver(Vector2 point)
    {
        var away = Vector2.Abs(point - Object.LowerLeft - Object.Size / 2) - Object.Size / 2;
        return MathF.Max(away.X, away.Y) < Overlap;
    }
}
