using System.Numerics;
using Pemko.Game.DragDrop;
using Pemko.Game.Shell;

namespace Pemko.Game.Garden.Board;

/// <summary>Lies on the ledge of the drawing board. Under a finger it wipes the painting off, and never leaves the board.</summary>
public sealed class Duster : OneFinger
{
    public TexturePainter Painter { get; set; } = null!;

    /// <summary>How it looks in the hand.</summary>
    public SceneObject Moving { get; set; } = null!;

    Picture Picture => field ??= Object.Need<Picture>();

    SoundSource Sound => field ??= Object.Need<SoundSource>();

    protected override bool Begin(Vector2 place)
    {
        if (!InputController.canInput) return false;
        Show(true);
        Follow(place, begins: true);
        return true;
    }

    protected override void Pass(Vector2 place) => Follow(place, begins: false);

    protected override void End()
    {
        Show(false);
        Painter.EndWiping();
    }

    protected override void Abandon() => Show(false);

    void Show(bool inHand) => (Moving.Active, Picture.Enabled) = (inHand, !inHand);

    void Follow(Vector2 place, bool begins)
    {
        var board = Object.Parent!;
        var within = Vector2.Clamp(board.FromCanvas(place), board.LowerLeft, board.LowerLeft + board.Size);
        Moving.CanvasPosition = Vector2.Transform(within, board.ToCanvas);
        Painter.Wipe(Moving.CanvasPosition, begins);
        Painter.Scratch(Sound);
    }
}
