using System.Numerics;

namespace Pemko.Game.DragDrop;

/// <summary>The line that a child draws: a soft ribbon that swings behind the finger, snaps between two blocks, and rolls up when it is let go.</summary>
public sealed class Ribbon : Component
{
    const int Points = 18;
    const float Bend = .45f, Stiff = 130, Damping = 9, PullBySpeed = .05f, MostSwing = 70, RollSeconds = .16f;

    Vector2 start, end, before, swing, speed;

    public Curve Line { get; set; } = null!;

    /// <summary>The round ends.</summary>
    public SceneObject StartDot { get; set; } = null!;
    public SceneObject EndDot { get; set; } = null!;

    /// <summary>Between the first drag and the moment in which it is let go. While it only rolls up, it isn't there any more.</summary>
    public bool IsDrawn { get; private set; }

    /// <summary>Begins under the finger.</summary>
    public void Begin(Vector2 canvasPoint, (Color Tone, Color Edge) colour)
    {
        Object.KillAnimations();
        (IsDrawn, Object.Active) = (true, true);
        start = end = before = Object.FromCanvas(canvasPoint);
        (swing, speed) = (Vector2.Zero, Vector2.Zero);
        (Line.Tint, Line.EdgeColor) = colour;
        foreach (var dot in new[] { StartDot, EndDot }) dot.Need<Shape>().Tint = colour.Tone;
        Shape();
    }

    public void Follow(Vector2 canvasPoint) => end = Object.FromCanvas(canvasPoint);

    /// <summary>Jumps tight between two places, like a plucked string.</summary>
    public void Snap(Vector2 fromCanvas, Vector2 toCanvas)
    {
        (start, end) = (Object.FromCanvas(fromCanvas), Object.FromCanvas(toCanvas));
        before = end;
        speed += new Vector2(0, 900);
    }

    /// <summary>Rolls up towards its start, or towards its end.</summary>
    public void Vanish(bool toEnd = false)
    {
        if (!IsDrawn) return;
        IsDrawn = false;
        var (from, to) = (start, end);
        Object.Animate(0, 1, RollSeconds, t =>
        {
            if (toEnd) start = Vector2.Lerp(from, to, t);
            else before = end = Vector2.Lerp(to, from, t);
        }).Ease(Ease.QuadIn).OnComplete(() => Object.Active = false);
    }

    protected override void OnFrame()
    {
        float delta = (float)World.Clock.Delta;
        speed += (-swing * Stiff - speed * Damping) * delta - (end - before) * (PullBySpeed * Stiff);
        before = end;
        swing += speed * delta;
        if (swing.Length() > MostSwing) swing *= MostSwing / swing.Length();
        Shape();
    }

    /// <summary>It leaves one side and reaches the other straight, as a ribbon on a board would.</summary>
    void Shape()
    {
        var lean = new Vector2((end.X - start.X) * Bend, 0);
        Line.Points.Clear();
        for (int i = 0; i < Points; i++)
        {
            float t = i / (Points - 1f), s = 1 - t;
            var point = s * s * s * start + 3 * s * s * t * (start + lean) + 3 * s * t * t * (end - lean) + t * t * t * end;
            Line.Points.Add(point + swing * (4 * s * t));
        }
        (StartDot.AnchoredPosition, EndDot.AnchoredPosition) = (start, end);
    }
}
