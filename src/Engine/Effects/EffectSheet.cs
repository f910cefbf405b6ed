using System.Numerics;
using Pemko.Engine.Resources.Pictures;
using SkiaSharp;

namespace Pemko.Engine.Effects;

/// <summary>All pictures of an effect on one texture, so that the whole effect is a single draw call.</summary>
sealed class EffectSheet : IDisposable
{
    const int Gap = 4, Width = 1024;

    /// <summary>Rays and glows are soft enough to be stretched beyond this.</summary>
    const float LargestPicture = 512;

    readonly SKImage image;
    readonly SKSamplingOptions sampling;
    readonly SKPaint one = new();
    readonly SKShader shader;

    /// <param name="scale">Device pixels per unit.</param>
    public EffectSheet(EffectRecipe recipe, PictureLibrary pictures, float scale, GRRecordingContext? gpu)
    {
        Places = new SKRect[recipe.Shapes.Count];
        var assets = recipe.Shapes.Select(shape => pictures.Find(shape.Picture)).ToArray();
        using var surface = SKSurface.Create(new SKImageInfo(Width, Arrange(recipe, assets, scale)));
        for (int i = 0; i < assets.Length; i++)
            assets[i]?.At(Places[i].Width / assets[i]!.Size.Width).Draw(surface.Canvas, Places[i]);
        using (var drawn = surface.PeekPixels())
            IsHollow = [.. Places.Select(p => drawn.GetPixelColor((int)p.MidX, (int)p.MidY).Alpha == 0)];
        image = surface.Snapshot();
        if (gpu is GRContext context)
        {
            using var inMemory = image;
            image = inMemory.ToTextureImage(context, mipmapped: true);
        }
        // Without a graphics card, smaller steps of the picture would more than double the time and not be seen.
        sampling = gpu == null ? new SKSamplingOptions(SKFilterMode.Linear) : new(SKFilterMode.Linear, SKMipmapMode.Linear);
        shader = image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, sampling);
        Paint = new() { Shader = shader };
    }

    public SKPaint Paint { get; }

    /// <summary>Where each picture lies; a missing one has no width.</summary>
    public SKRect[] Places { get; }

    /// <summary>Which pictures show nothing in their middle, as frames do.</summary>
    public bool[] IsHollow { get; }

    /// <summary>Draws one piece by itself; x and y are its half axes. Without a graphics card this is several times faster for a large one.</summary>
    public void Draw(SKCanvas canvas, Vector2 middle, Vector2 x, Vector2 y, SKRect piece, SKColor color)
    {
        using var tint = SKColorFilter.CreateBlendMode(color, SKBlendMode.Modulate);
        one.ColorFilter = tint;
        canvas.Save();
        canvas.Concat(new SKMatrix(x.X, y.X, middle.X, x.Y, y.Y, middle.Y, 0, 0, 1));
        canvas.DrawImage(image, piece, new SKRect(-1, -1, 1, 1), sampling, one);
        canvas.Restore();
    }

    /// <summary>Puts the pictures into rows, the high ones first, and tells the height of all rows.</summary>
    int Arrange(EffectRecipe recipe, PictureAsset?[] assets, float scale)
    {
        float x = Gap, y = Gap, row = 0;
        foreach (int i in Enumerable.Range(0, assets.Length).Where(i => assets[i] != null).OrderByDescending(i => Height(i)))
        {
            float width = PixelWidth(i), height = Height(i);
            if (x + width + Gap > Width) (x, y, row) = (Gap, y + row + Gap, 0);
            Places[i] = SKRect.Create(x, y, width, height);
            (x, row) = (x + width + Gap, MathF.Max(row, height));
        }
        return (int)(y + row) + Gap;

        float PixelWidth(int i) => MathF.Ceiling(MathF.Min(recipe.Shapes[i].Width * scale, LargestPicture));
        float Height(int i) => MathF.Ceiling(PixelWidth(i) * assets[i]!.Size.Height / assets[i]!.Size.Width);
    }

    public void Dispose()
    {
        one.Dispose();
        Paint.Dispose();
        shader.Dispose();
        image.Dispose();
    }
}
