using System.Numerics;
using Pemko.Engine.Resources.Pictures;
using Pemko.Engine.Scene;
using SkiaSharp;

namespace Pemko.Engine.Drawing;

/// <summary>Pictures that are kept. They are worth waiting for.</summary>
public sealed partial class Renderer
{
    /// <summary>Draws a picture that is kept, with everything at its sharpest.</summary>
    public void DrawForGood(SKCanvas canvas) => backstage.BePatient(() => DrawWhole(canvas, null));

    /// <summary>A picture of an object and all below it, as large as its rectangle, without what lies behind or before it.</summary>
    /// <param name="scale">Pixels a unit of the object.</param>
    public PixelTexture Capture(SceneObject o, float scale = 1)
    {
        var (width, height) = (Math.Max(1, (int)MathF.Round(o.Size.X * scale)), Math.Max(1, (int)MathF.Round(o.Size.Y * scale)));
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        list.Update(o);
        seen.Clear();
        if (Matrix3x2.Invert(o.ToCanvas, out var toObject))
            backstage.BePatient(() => DrawItems(new(surface.Canvas, null, toObject * Matrix3x2.CreateTranslation(-o.LowerLeft) * Matrix3x2.CreateScale(scale, -scale) * Matrix3x2.CreateTranslation(0, height))));
        return PixelTexture.Read(surface, width, height);
    }
}
