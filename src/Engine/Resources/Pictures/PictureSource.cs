using SkiaSharp;

namespace Pemko.Engine.Resources.Pictures;

/// <summary>What a picture file holds: something that can turn itself into pixels.</summary>
abstract class PictureSource : IDisposable
{
    /// <summary>Size in units; one unit is one canvas unit when the picture has its native size.</summary>
    public abstract SKSize Size { get; }

    /// <summary>An empty rim of this many units around the picture's pixels, beyond its size.</summary>
    public virtual float Rim => 0;

    /// <summary>The scale that is drawn when this one is asked for.</summary>
    public abstract float ClosestScale(float scale);

    public abstract SKImage Draw(float scale);

    public abstract void Dispose();

    /// <summary>The picture fills all its pixels, so that its copies meet without a seam.</summary>
    protected SKImageInfo Pixels(float scale) =>
        new(Math.Max(1, (int)MathF.Round((Size.Width + Rim * 2) * scale)), Math.Max(1, (int)MathF.Round((Size.Height + Rim * 2) * scale)));
}
