using System.Numerics;
using Pemko.Game.DragDrop;
using Pemko.Game.Shell;

namespace Pemko.Game.Modes.Tracing.Pixels;

/// <summary>The finger on the sheet: tells which cells it crosses.</summary>
public sealed class PixelBrush : OneFinger
{
    public CellSheet Sheet { get; set; } = null!;

    /// <summary>It came down.</summary>
    public event Action? Began;

    public event Action? Ended;

    /// <summary>With column and row; again and again while it stays on a cell.</summary>
    public event Action<int, int>? Crossed;

    protected override bool WaitsForStart => true;

    protected override bool Begin(Vector2 place)
    {
        if (!InputController.canInput) return false;
        Began?.Invoke();
        Pass(place);
        return true;
    }

    protected override void Pass(Vector2 place)
    {
        var (column, row) = Sheet.PlaceOf(Sheet.Object.FromCanvas(place));
        Crossed?.Invoke(column, row);
    }

    protected override void End() => Ended?.Invoke();
}
