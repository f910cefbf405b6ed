using System.Numerics;
using Pemko.Game.DragDrop;
using Pemko.Game.Shell;

namespace Pemko.Game.Modes.Tracing.Pixels;

/// <summary>The finger on the sheet: it paints the cells that it crosses.</summary>
public sealed class PixelBrush : OneFinger
{
    public CellSheet Sheet { get; set; } = null!;

    protected override bool WaitsForStart => true;

    PixelManager Board => Object.GetInParents<PixelManager>()!;

    protected override bool Begin(Vector2 place)
    {
        if (!InputController.canInput) return false;
        Board.OnBrushDown();
        Pass(place);
        return true;
    }

    protected override void Pass(Vector2 place)
    {
        var (column, row) = Sheet.PlaceOf(Sheet.Object.FromCanvas(place));
        Board.FillBlock(column, row);
    }

    protected override void End() => Board.OnTried();
}
