using SkiaSharp;

namespace Pemko.Engine.Drawing;

public sealed partial class Picture : IMask
{
    /// <summary>What lies below this object shows only inside the picture's shape, also when the picture itself is transparent.</summary>
    public bool ClipsChildren { get; set => SetOrder(ref field, value); }

    bool IMask.IsMasking => ClipsChildren;

    void IMask.Begin(in Painter painter) => painter.Canvas.SaveLayer(painter.Bounds, null);

    void IMask.End(in Painter painter)
    {
        using var keep = new SKPaint { BlendMode = SKBlendMode.DstIn };
        painter.Canvas.SaveLayer(keep);
        if (IsThere && PictureSize != default)
        {
            if (Opacity == 0) NotePlace(painter.Canvas.TotalMatrix);        // nobody has drawn it in this frame
            DrawPicture(painter, Place(painter.Bounds), 1);
        }
        painter.Canvas.Restore();
        painter.Canvas.Restore();
    }

    void IMask.Describe(ref Appearance look)
    {
        var shape = new Appearance();
        Describe(ref shape);
        look.Add(shape.Sum);
        look.Lives |= shape.Lives;
    }
}
