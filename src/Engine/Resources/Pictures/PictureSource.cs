using System.Numerics;
using SkiaSharp;

namespace Pemko.Engine.Resources.Pictures;

/// <summary>What a picture file holds: something that can turn itself into pixels of any size. Any thread may ask for them.</summary>
abstract class PictureSource
{
    /// <summary>Size in units; one unit is one canvas unit when the picture has its native size.</summary>
    public abstract SKSize Size { get; }

    /// <summary>The point around which it was drawn, in parts of the size from the lower left; the middle when the file names none.</summary>
    public virtual Vector2 Joint => new(.5f);

    /// <summary>An empty rim of this many units around the picture's pixels, beyond its size.</summary>
    public virtual float Rim => 0;

    /// <summary>Drawn larger than this it would only take memory.</summary>
    public virtual float LargestScale => float.MaxValue;

    /// <param name="scale">Pixels a unit.</param>
    public abstract SKImage Draw(float scale);

    /// <summary>The picture fills all its pixels, so that its copies meet without a seam.</summary>
    protected SKSizeI Pixels(float scale) => new(Pixels(Size.Width, scale), Pixels(Size.Height, scale));

    int Pixels(float length, float scale) => Math.Max(1, (int)MathF.Round((length + Rim * 2) * scale));
}
