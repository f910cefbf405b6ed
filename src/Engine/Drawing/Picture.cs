using System.Numerics;
using Pemko.Engine.Resources.Pictures;
using Pemko.Engine.Scene;
using SkiaSharp;

namespace Pemko.Engine.Drawing;

/// <summary>
/// Shows a picture of the library, or pixels that the game writes, in the object's rectangle. Pictures with borders stretch only between these.
/// </summary>
public sealed partial class Picture : Graphic
{
    [NotCopied] Ink? ink;
    [NotCopied] PictureAsset? asset;
    string? sprite;

    /// <summary>Name of the picture: "ui/button-play".</summary>
    public string? Sprite
    {
        get => sprite;
        set
        {
            if (sprite == value) return;
            (sprite, asset) = (value, null);
        }
    }

    /// <summary>The last part of the picture's name, by which rules and tables know it.</summary>
    public string SpriteName => sprite is null ? "" : sprite[(sprite.LastIndexOf('/') + 1)..];

    /// <summary>Shown instead of <see cref="Sprite"/>.</summary>
    public PixelTexture? Pixels { get; set; }

    /// <summary>Fits the picture into the rectangle without stretching it.</summary>
    public bool KeepProportions { get; set; }

    /// <summary>Covers the picture's own colours, as strongly as this colour is opaque; fully opaque it makes a silhouette.</summary>
    public Color Silhouette { get; set; } = Color.Clear;

    /// <summary>0 is grey, 1 the picture's own colours.</summary>
    public float Saturation { get; set; } = 1;

    /// <summary>Name of a picture that is repeated all over this one; white parts take its colours.</summary>
    public string? Pattern { get; set; }

    public Color OutlineColor { get; set; } = Color.White;

    /// <summary>Width of the rim around the picture's shape, 0 for none.</summary>
    public float OutlineWidth { get; set; }

    PictureLibrary Library => World.Service<PictureLibrary>();

    PictureAsset? Asset => asset ??= sprite is null or "" ? null : Library.Find(sprite);

    Vector2 PictureSize => Pixels is { } pixels ? new(pixels.Width, pixels.Height) : Asset is { } found ? new(found.Size.Width, found.Size.Height) : Vector2.Zero;

    /// <summary>Gives the object the size of its picture.</summary>
    public void NativeSize()
    {
        if (PictureSize != Vector2.Zero) Object.Size = PictureSize;
    }

    protected internal override void Draw(in Painter painter)
    {
        if (painter.Canvas.QuickReject(painter.Bounds) || PictureSize == Vector2.Zero) return;
        var place = Place(painter.Bounds);
        var isPartly = Fill != Fill.Whole && FillAmount < 1;
        if (isPartly && FillAmount <= 0) return;
        if (isPartly) BeginFill(painter.Canvas, place);
        DrawOutline(painter, place);
        if (string.IsNullOrEmpty(Pattern)) DrawPicture(painter, place, painter.Opacity);
        else DrawPattern(painter, place);
        if (isPartly) painter.Canvas.Restore();
    }

    SKRect Place(SKRect bounds)
    {
        if (!KeepProportions || bounds.Width <= 0 || bounds.Height <= 0) return bounds;
        var (width, height) = (bounds.Width / PictureSize.X, bounds.Height / PictureSize.Y);
        var (x, y) = (MathF.Min(1, height / width), MathF.Min(1, width / height));
        return new(bounds.Left * x, bounds.Top * y, bounds.Right * x, bounds.Bottom * y);
    }

    void DrawPicture(in Painter painter, SKRect place, float opacity)
    {
        var paint = (ink ??= new()).For(Tint, Silhouette, Saturation, opacity);
        if (Pixels is { } pixels) Library.Texture(pixels, painter.Gpu).Draw(painter.Canvas, place, painter.PixelScale * place.Width / pixels.Width, paint);
        else Asset!.Draw(painter, place, paint);
    }

    void DrawOutline(in Painter painter, SKRect place)
    {
        if (Asset is not { } inner || OutlineWidth <= 0) return;
        var outline = inner.Outline(OutlineWidth);
        using var paint = new SKPaint { ColorF = OutlineColor.WithAlpha(OutlineColor.A * painter.Opacity).ToSkia() };
        place.Inflate(OutlineWidth * place.Width / inner.Size.Width, OutlineWidth * place.Height / inner.Size.Height);
        outline.Draw(painter, place, paint);
    }

    void DrawPattern(in Painter painter, SKRect place)
    {
        painter.Canvas.SaveLayer(place, null);
        DrawPicture(painter, place, painter.Opacity);
        if (Library.Find(Pattern!) is { } pattern)
        {
            var tile = pattern.At(painter.PixelScale, painter.Gpu);
            using var shader = tile.Image.ToShader(SKShaderTileMode.Repeat, SKShaderTileMode.Repeat, tile.Sampling(painter.PixelScale), SKMatrix.CreateScale(1 / tile.Scale, 1 / tile.Scale));
            using var paint = new SKPaint { Shader = shader, BlendMode = SKBlendMode.Modulate };
            painter.Canvas.DrawRect(place, paint);
        }
        painter.Canvas.Restore();
    }

    protected override void OnDestroyed() => ink?.Dispose();
}
