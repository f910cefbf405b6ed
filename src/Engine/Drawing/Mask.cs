using Pemko.Engine.Scene;
using SkiaSharp;

namespace Pemko.Engine.Drawing;

/// <summary>What lies on and below this object shows only inside its rectangle.</summary>
public sealed class Mask : Component, IMask
{
    /// <summary>Radius of the corners.</summary>
    public float Corner { get; set; }

    bool IMask.IsMasking => true;
    bool IMask.HasLayer => false;

    void IMask.Begin(in Painter painter)
    {
        painter.Canvas.Save();
        if (Corner <= 0)
        {
            bool isTurned = painter.Canvas.TotalMatrix is not { SkewX: 0, SkewY: 0 };
            painter.Canvas.ClipRect(painter.Bounds, antialias: isTurned);       // inside whole pixels, pictures are written straight into memory
            return;
        }
        using var rounded = new SKRoundRect(painter.Bounds, Corner);
        painter.Canvas.ClipRoundRect(rounded, antialias: true);
    }

    void IMask.Describe(ref Appearance look) => look.Add(Corner);

    void IMask.End(in Painter painter) => painter.Canvas.Restore();
}
