namespace Pemko.Game.Garden.Board;

/// <summary>Buttons that choose a colour, in the order of <see cref="PaintColor"/>.</summary>
public sealed class ColorUIController : Component
{
    public TexturePainter painter { get; set; } = null!;
    public List<Button> colorButtons { get; set; } = [];

    protected override void OnStarted()
    {
        foreach (var (i, button) in colorButtons.Index()) button.Clicked += () => painter.UpdatePaintColor((PaintColor)i);
    }
}
