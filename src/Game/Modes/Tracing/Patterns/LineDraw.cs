using System.Numerics;
using Pemko.Engine.StateMachines;
using Pemko.Game.DragDrop;

namespace Pemko.Game.Modes.Tracing.Patterns;

/// <summary>The child draws a line from balloon to balloon. Each that it passes joins, once; when the finger lifts, the chain is judged.</summary>
public sealed class LineDraw : OneFinger
{
    readonly List<PatternBalloon> _visitedObjects = [];

    public BalloonGrid Grid { get; set; } = null!;

    /// <summary>Nothing can be drawn now.</summary>
    public bool _blockDrawing { get; set; } = true;

    /// <summary>The balloons of the chain, in the order in which they were reached.</summary>
    public IReadOnlyList<PatternBalloon> Chain => _visitedObjects;

    Mode46 Board => Object.GetInParents<Mode46>()!;

    /// <summary>The way there or back, over exactly these balloons.</summary>
    public bool ComparePaths((int X, int Y)[] pattern)
    {
        var drawn = _visitedObjects.Select(balloon => balloon.Cell).ToArray();
        return drawn.SequenceEqual(pattern) || drawn.Reverse().SequenceEqual(pattern);
    }

    protected override bool Begin(Vector2 place)
    {
        if (_blockDrawing || Grid.At(Grid.Object.FromCanvas(place)) is not { } first) return false;
        _visitedObjects.Clear();
        Grid.Line.Points = [default];
        Board.Demonstration!.Touched();
        Join(first);
        return true;
    }

    protected override void Pass(Vector2 place)
    {
        var here = Grid.Object.FromCanvas(place);
        if (Grid.At(here) is { } balloon && !_visitedObjects.Contains(balloon)) Join(balloon);
        Stretch(here);
    }

    protected override void End()
    {
        _blockDrawing = true;
        Grid.Line.Points.RemoveAt(Grid.Line.Points.Count - 1);
        Board.OnFinished();
    }

    protected override void BreakOff()
    {
        Grid.Line.Points = [];
        foreach (var balloon in _visitedObjects) balloon.Object.Need<StateMachine>().Play("Balloon_Normal_Scale");
        _visitedObjects.Clear();
        Board.Demonstration!.ArmAfterTry();
    }

    void Join(PatternBalloon balloon)
    {
        _visitedObjects.Add(balloon);
        var points = Grid.Line.Points;
        points[^1] = balloon.Object.AnchoredPosition;
        points.Add(points[^1]);
        balloon.PlayAnimation("Balloon_Scale");
        Board.OnJoined();
    }

    /// <summary>The line's end follows the finger, but stays on the panel.</summary>
    void Stretch(Vector2 to)
    {
        var room = Object.Size / 2 - new Vector2(Grid.Line.Width);
        Grid.Line.Points[^1] = Vector2.Clamp(to, -room, room);
    }
}
