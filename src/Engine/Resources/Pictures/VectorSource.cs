using System.Numerics;
using SkiaSharp;

namespace Pemko.Engine.Resources.Pictures;

/// <summary>A vector picture: drawn anew for each size.</summary>
sealed class VectorSource(SKPicture picture, Vector2 joint, float rim = 0) : CanvasSource
{
    public override SKSize Size => picture.CullRect.Size;

    public override Vector2 Joint { get; } = joint;

    public override float Rim => rim;

    internal override void Draw(SKCanvas canvas) => canvas.DrawPicture(picture);
}
