using Pemko.Engine.Resources;
using Pemko.Engine.Resources.Pictures;
using SkiaSharp;

namespace Pemko.Engine.Drawing;

public sealed partial class Picture
{
    /// <summary>Side by side, at least; a child knows a pattern by its repetition.</summary>
    const float LeastTiles = 2.5f;

    Ink? outlineInk;

    /// <summary>Name of a picture that is repeated all over this one; white parts take its colours.</summary>
    [ResourceName("Texture")]
    public string? Pattern { get; set; }

    public Color OutlineColor { get; set; } = Color.White;

    /// <summary>Width of the rim around the picture's shape, 0 for none.</summary>
    public float OutlineWidth { get; set; }

    /// <summary>Rim and picture fade as one, or the rim would shine through.</summary>
    void DrawOutlined(in Painter painter, SKRect place)
    {
        var fades = painter.Opacity < 1;
        if (fades)
        {
            using var fade = new SKPaint { ColorF = new(0, 0, 0, painter.Opacity) };
            painter.Canvas.SaveLayer(SKRect.Inflate(place, OutlineWidth + 1, OutlineWidth + 1), fade);
        }
        if (Asset is { } inner) DrawOutline(inner, painter, place);
        DrawInside(painter, place, 1);
        if (fades) painter.Canvas.Restore();
    }

    void DrawOutline(PictureAsset inner, in Painter painter, SKRect place)
    {
        var stretched = inner.Borders.IsNone ? place.Width / inner.Size.Width : 1;
        var outline = inner.Outline(OutlineWidth / stretched);
        var rim = (outline.Size.Width - inner.Size.Width) / 2 * stretched;
        var paint = (outlineInk ??= new()).For(OutlineColor, Color.Clear, 1, OutlineColor.A, isTurned && inner.Borders.IsNone);
        outline.Draw(painter, SKRect.Inflate(place, rim, rim), paint);
    }

    void DrawPatterned(in Painter painter, SKRect place, float opacity)
    {
        painter.Canvas.SaveLayer(place, null);
        DrawPicture(painter, place, opacity);
        if (Library.Find(Pattern!) is { } pattern)
        {
            float zoom = MathF.Min(1, MathF.Min(place.Width, place.Height) / LeastTiles / pattern.Size.Width);
            var tile = pattern.At(painter.PixelScale * zoom, painter.Gpu);
            var size = SKMatrix.CreateScale(pattern.Size.Width * zoom / tile.Image.Width, pattern.Size.Height * zoom / tile.Image.Height);
            using var shader = tile.Image.ToShader(SKShaderTileMode.Repeat, SKShaderTileMode.Repeat, tile.Sampling, size);
            using var paint = new SKPaint { Shader = shader, BlendMode = SKBlendMode.Modulate };
            painter.Canvas.DrawRect(place, paint);
        }
        painter.Canvas.Restore();
    }
}
