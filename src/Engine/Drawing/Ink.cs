using SkiaSharp;

namespace Pemko.Engine.Drawing;

/// <summary>The colours of a picture on their way to the screen: less colourful, covered by one colour, tinted. Made anew only when that changes.</summary>
sealed class Ink : IDisposable
{
    readonly SKPaint paint = new();
    (Color Tint, Color Cover, float Saturation) made = (Color.White, Color.Clear, 1);
    float opacity = 1;
    bool smoothEdges;

    /// <param name="cover">Lies over the picture's own colours, as strongly as it is opaque.</param>
    /// <param name="smoothEdges">For a turned picture; an upright one must meet its neighbours without a seam.</param>
    public SKPaint For(Color tint, Color cover, float saturation, float opacity, bool smoothEdges)
    {
        tint = tint.WithAlpha(1);
        if (made != (tint, cover, saturation)) SetFilter(tint, cover, saturation);
        if (this.opacity != opacity) paint.ColorF = new(0, 0, 0, this.opacity = opacity);
        if (this.smoothEdges != smoothEdges) paint.IsAntialias = this.smoothEdges = smoothEdges;
        return paint;
    }

    void SetFilter(Color tint, Color cover, float saturation)
    {
        made = (tint, cover, saturation);
        paint.ColorFilter?.Dispose();
        paint.ColorFilter =
            cover.A == 0 && saturation == 1 ? tint == Color.White ? null : SKColorFilter.CreateBlendMode((SKColor)tint.ToSkia(), SKBlendMode.Modulate)
            : SKColorFilter.CreateColorMatrix(Matrix(tint, cover, saturation));
    }

    static float[] Matrix(Color tint, Color cover, float saturation)
    {
        float own = 1 - cover.A, red = .2126f * (1 - saturation), green = .7152f * (1 - saturation), blue = .0722f * (1 - saturation);
        return
        [
            tint.R * own * (red + saturation), tint.R * own * green, tint.R * own * blue, 0, tint.R * cover.R * cover.A,
            tint.G * own * red, tint.G * own * (green + saturation), tint.G * own * blue, 0, tint.G * cover.G * cover.A,
            tint.B * own * red, tint.B * own * green, tint.B * own * (blue + saturation), 0, tint.B * cover.B * cover.A,
            0, 0, 0, 1, 0,
        ];
    }

    public void Dispose()
    {
        paint.ColorFilter?.Dispose();
        paint.Dispose();
    }
}
