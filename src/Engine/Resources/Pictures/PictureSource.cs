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
}
