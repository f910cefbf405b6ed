using System.Numerics;
using Pemko.Engine.Drawing;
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
    readonly SKPixmap pixels;
    readonly Dictionary<GRRecordingContext, SKPaint> onCards = [];
    SKPaint? plain;

    /// <summary>Draws the pictures; any thread may do that.</summary>
    /// <param name="scale">Device pixels per unit.</param>
    public EffectSheet(EffectRecipe recipe, PictureLibrary pictures, float scale)
    {
        var sources = recipe.Shapes.Select(shape => pictures.Read(shape.Picture)).ToArray();
        int height = SheetRows.Arrange([.. sources.Select((source, i) => SizeOf(source, recipe.Shapes[i].Width * scale))], Width, Gap, out var places);
        Places = [.. places.Select(place => (SKRect)place)];
        using var surface = SKSurface.Create(new SKImageInfo(Width, height));
        for (int i = 0; i < sources.Length; i++) Draw(sources[i], surface.Canvas, Places[i]);
        using (var drawn = surface.PeekPixels())
            IsHollow = [.. Places.Select(p => drawn.GetPixelColor((int)p.MidX, (int)p.MidY).Alpha == 0)];
        image = surface.Snapshot();
        pixels = image.PeekPixels();
    }

    static void Draw(PictureSource? source, SKCanvas canvas, SKRect place)
    {
        if (source == null) return;
        float scale = place.Width / source.Size.Width;
        using var picture = source.Draw(scale);
        new PictureTexture(picture, scale, source.Rim * scale).Draw(canvas, place);
    }

    /// <summary>What the whole sheet is drawn with. The first time moves it to the graphics card, if there is one.</summary>
    public SKPaint PaintOn(GRRecordingContext? gpu)
    {
        if (gpu is not GRContext context) return plain ??= Paint(image, new(SKFilterMode.Linear));       // smaller steps of the picture would more than double the time and not be seen
        if (onCards.TryGetValue(gpu, out var known)) return known;
        using var texture = image.ToTextureImage(context, mipmapped: true);
        return onCards[gpu] = Paint(texture, new(SKFilterMode.Linear, SKMipmapMode.Linear));
    }

    static SKPaint Paint(SKImage image, SKSamplingOptions sampling)
    {
        using var shader = image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, sampling);
        return new() { Shader = shader };
    }

    /// <summary>Where each picture lies; a missing one has no width.</summary>
    public SKRect[] Places { get; }

    /// <summary>Which pictures show nothing in their middle, as frames do.</summary>
    public bool[] IsHollow { get; }

    /// <summary>Draws one piece straight into memory; x and y are its half axes.</summary>
    public void Draw(PlainPixels target, in SKMatrix canvas, Vector2 middle, Vector2 x, Vector2 y, SKRect piece, SKColor color, bool isCut)
    {
        var toCanvas = Matrix3x2.CreateTranslation(-piece.MidX, -piece.MidY) * Matrix3x2.CreateScale(2 / piece.Width, 2 / piece.Height) * new Matrix3x2(x.X, x.Y, y.X, y.Y, middle.X, middle.Y);
        PartBlitter.Draw(target, pixels, piece, toCanvas * canvas.ToPlane(), color, isCut);
    }

    static SKSizeI SizeOf(PictureSource? source, float wanted)
    {
        if (source == null) return default;
        float width = MathF.Ceiling(MathF.Min(wanted, LargestPicture));
        return new((int)width, (int)MathF.Ceiling(width * source.Size.Height / source.Size.Width));
    }

    public void Dispose()
    {
        plain?.Dispose();
        foreach (var paint in onCards.Values) paint.Dispose();
        pixels.Dispose();
        image.Dispose();
    }
}
