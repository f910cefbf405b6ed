using SkiaSharp;

namespace Pemko.Engine.Resources.Pictures;

/// <summary>A panorama is wider than a texture can be and mostly out of sight, so it is drawn in strips, each when it comes near.</summary>
public sealed partial class PictureAsset
{
    const int WidestWhole = 2048, StripPixels = 1024;

    readonly Dictionary<int, PictureAsset> strips = [];
    float stripScale;

    internal bool IsPanorama => Size.Width > WidestWhole && Borders.IsNone && Source is CanvasSource;

    /// <summary>The parts of the picture that are seen, and where they lie in it.</summary>
    /// <param name="seen">In units of the picture.</param>
    /// <param name="isStill">It is worth being cut up anew for exactly this scale.</param>
    internal IEnumerable<(PictureAsset Strip, SKRect Place)> StripsIn(SKRect seen, float pixelScale, bool isStill)
    {
        CutFor(MathF.Min(pixelScale, LongestSide / Size.Height), isStill);
        int pixels = (int)MathF.Round(Size.Width * stripScale), last = (pixels - 1) / StripPixels;
        int from = Math.Clamp((int)(seen.Left * stripScale / StripPixels), 0, last), to = Math.Clamp((int)(seen.Right * stripScale / StripPixels), 0, last);
        if (from > 0) Strip(from - 1, pixels).IsReadyAt(stripScale);
        if (to < last) Strip(to + 1, pixels).IsReadyAt(stripScale);
        for (int i = from; i <= to; i++)
        {
            var strip = Strip(i, pixels);
            yield return (strip, SKRect.Create(i * StripPixels / stripScale, 0, strip.Size.Width, strip.Size.Height));
        }
    }

    void CutFor(float wanted, bool isStill)
    {
        if (stripScale == wanted || stripScale > 0 && Fits(stripScale, wanted) && !isStill) return;
        foreach (var old in strips.Values) library.Remove(old);
        strips.Clear();
        stripScale = wanted;
    }

    PictureAsset Strip(int index, int pixels)
    {
        if (strips.TryGetValue(index, out var known)) return known;
        var (scale, left) = (stripScale, index * StripPixels);
        PictureSource Read() => new StripSource((CanvasSource)Source, scale, left, Math.Min(StripPixels, pixels - left));
        return strips[index] = library.Add(new(library, Name, Read(), default, Read));
    }
}
