using SkiaSharp;

namespace Pemko.Engine.Resources.Pictures;

/// <summary>A part of a picture that is wider than a texture can be, at the one scale for which the picture was cut up.</summary>
/// <param name="left">In pixels at that scale.</param>
sealed class StripSource(CanvasSource inner, float scale, int left, int width) : PictureSource
{
    public override SKSize Size => new(width / scale, inner.Size.Height);

    public override SKImage Draw(float _) => inner.Draw(scale, left, width);
}
