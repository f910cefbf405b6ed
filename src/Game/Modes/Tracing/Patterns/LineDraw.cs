using System.Numerics;

namespace Pemko.Game.Modes.Tracing.Patterns;

/// <summary>
/// One finger draws a line from balloon to balloon. Each that it passes joins, once; when it lifts, the chain is judged. A second finger changes nothing.
/// </summary>
public sealed class LineDraw : Component, IPointerDown, IPointerUp, IDrag
{
    /// <summary>A quick finger is followed in steps of this length, so that it skips no balloon.</summary>
    const float Step = 12;

    readonly List<PatternBalloon> _visitedObjects = [];
    PointerData? finger;
    Vector2 last;

    public BalloonGrid Grid { get; set; } = null!;

    /// <summary>Nothing can be drawn now.</summary>
    public bool _blockDrawing { get; set; } = true;

    /// <summary>The balloons of the chain, in the order in which they were reached.</summary>
    public IReadOnlyList<PatternBalloon> Chain => _visitedObjects;

    /// <summary>The child has touched its first balloon.</summary>
    public event Action? Began;

    public event Action<PatternBalloon>? Joined;

    /// <summary>The finger has lifted.</summary>
    public event Action? Finished;

    public void OnDragPossible(PointerData pointer) => pointer.DragsAtOnce = true;

    public void OnPointerDown(PointerData pointer)
    {
        if (_blockDrawing || finger != null || Grid.At(PlaceOf(pointer)) is not { } first) return;
        (finger, last) = (pointer, PlaceOf(pointer));
        _visitedObjects.Clear();
        Grid.Line.Points = [];
        Began?.Invoke();
        Join(first);
        Stretch(last);
    }

    public void OnBeginDrag(PointerData pointer) => OnDrag(pointer);

    public void OnDrag(PointerData pointer)
    {
        if (pointer != finger) return;
        var (from, to) = (last, PlaceOf(pointer));
        int steps = (int)(Vector2.Distance(from, to) / Step) + 1;
        for (int i = 1; i <= steps; i++)
            if (Grid.At(Vector2.Lerp(from, to, i / (float)steps)) is { } balloon && !_visitedObjects.Contains(balloon)) Join(balloon);
        Stretch(last = to);
    }

    public void OnEndDrag(PointerData pointer) => OnPointerUp(pointer);

    public void OnPointerUp(PointerData pointer)
    {
        if (pointer != finger) return;
        (finger, _blockDrawing) = (null, true);
        Grid.Line.Points.RemoveAt(Grid.Line.Points.Count - 1);
        Finished?.Invoke();
    }

    /// <summary>The way there or back, over exactly these balloons.</summary>
    public bool ComparePaths((int X, int Y)[] pattern)
    {
        var drawn = _visitedObjects.Select(balloon => balloon.Cell).ToArray();
        return drawn.SequenceEqual(pattern) || drawn.Reverse().SequenceEqual(pattern);
    }

    void Join(PatternBalloon balloon)
    {
        _visitedObjects.Add(balloon);
        var points = Grid.Line.Points;
        if (points.Count == 0) points.Add(default);
        points[^1] = balloon.Object.AnchoredPosition;
        points.Add(balloon.Object.AnchoredPosition);
        balloon.PlayAnimation("Balloon_Scale");
        Joined?.Invoke(balloon);
    }

    /// <summary>The line's end follows the finger, but stays on the panel.</summary>
    void Stretch(Vector2 to)
    {
        var room = Object.Size / 2 - new Vector2(Grid.Line.Width);
        Grid.Line.Points[^1] = Vector2.Clamp(to, -room, room);
    }

    Vector2 PlaceOf(PointerData pointer) => Grid.Object.FromCanvas(pointer.CanvasPosition);
}
