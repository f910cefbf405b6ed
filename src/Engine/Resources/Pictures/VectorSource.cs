using SkiaSharp;

namespace Pemko.Engine.Resources.Pictures;

/// <summary>A vector picture: drawn anew for each size.</summary>
sealed class VectorSource(SKPicture picture, float rim = 0) : CanvasSource
{
    public override SKSize Size => picture.CullRect.Size;

    public override float Rim => rim;

    protected override void Draw(SKCanvas canvas) => canvas.DrawPicture(picture);
}
