using Pemko.Engine.Scene;
using SkiaSharp;

namespace Pemko.Engine.Drawing;

/// <summary>Takes pieces out of what lies below its object, such as bites out of a cake.</summary>
public sealed class BittenMask : Component, IMask
{
    SKPath[] holes = [];

    /// <summary>The outlines of the pieces, as SVG writes paths: y downwards, 0,0 at the pivot.</summary>
    public List<string> Holes
    {
        get;
        set
        {
            Forget();
            field = value;
            holes = [.. value.Select(SKPath.ParseSvgPathData).OfType<SKPath>()];
        }
    } = [];

    bool IMask.IsMasking => holes.Length > 0;

    void IMask.Begin(in Painter painter)
    {
        painter.Canvas.Save();
        foreach (var hole in holes) painter.Canvas.ClipPath(hole, SKClipOperation.Difference, antialias: true);
    }

    void IMask.End(in Painter painter) => painter.Canvas.Restore();

    void IMask.Describe(ref Appearance look)
    {
        foreach (var hole in Holes) look.Add(hole);
    }

    protected override void OnDestroyed() => Forget();

    void Forget()
    {
        foreach (var hole in holes) hole.Dispose();
        holes = [];
    }
}
