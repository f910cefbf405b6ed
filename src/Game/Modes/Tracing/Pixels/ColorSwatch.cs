using System.Numerics;
using Pemko.Engine.Resources.Pictures;

namespace Pemko.Game.Modes.Tracing.Pixels;

/// <summary>A pot of paint with its number.</summary>
public sealed class ColorSwatch : Pot
{
    public Picture Paint { get; set; } = null!;
    public Label _idObject { get; set; } = null!;
    public SceneObject SelectedCircle { get; set; } = null!;

    public int ID { get; private set; }
    public Pixel SwatchColor { get; private set; }

    public bool isSelected
    {
        get => SelectedCircle.Active;
        set
        {
            SelectedCircle.Active = value;
            Object.KillAnimations();
            Object.AnimateScale(value ? 1.12f : 1, .25f).Ease(Ease.BackOut);
        }
    }

    protected override Color Colour => SwatchColor.Color;

    PixelManager Board => Object.GetInParents<PixelManager>()!;

    public void SetData(int id, Pixel colour)
    {
        (ID, SwatchColor) = (id, colour);
        (_idObject.Text, _idObject.Tint, Paint.Tint) = ($"{id}", cellInfo.InkOn(colour), colour.Color);
    }

    /// <summary>All of its cells are painted.</summary>
    public void Leave()
    {
        Object.KillAnimations();
        Object.AnimateScale(Vector2.Zero, .2f).Ease(Ease.BackIn).OnComplete(Object.Destroy);
    }

    protected override void Take() => Board.OnColorClick(Object);

    /// <summary>On the sheet the finger is a brush.</summary>
    protected override bool Reaches(PointerData pointer) => pointer.Hit == Board.Brush.Object && Board.Brush.TakeOver(pointer);
}
