using SkiaSharp;

namespace Pemko.Engine.Resources.Pictures;

/// <summary>What a picture file holds: something that can turn itself into pixels.</summary>
abstract class PictureSource : IDisposable
{
    /// <summary>Size in units; one unit is one canvas unit when the picture has its native size.</summary>
    public abstract SKSize Size { get; }

    /// <summary>The scale that is drawn when this one is asked for.</summary>
    public abstract float ClosestScale(float scale);

    public abstract SKImage Draw(float scale);

    public abstract void Dispose();

    /// <summary>Pixels that hold the whole of something; rounding errors don't count as one more.</summary>
    protected static SKImageInfo Info(SKSize size, float scale) => new(Pixels(size.Width * scale), Pixels(size.Height * scale));

    static int Pixels(float length) => Math.Max(1, (int)MathF.Ceiling(length - .01f));
}
