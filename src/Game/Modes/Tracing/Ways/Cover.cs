using System.Numerics;
using Pemko.Engine.Resources.Pictures;

namespace Pemko.Game.Modes.Tracing.Ways;

/// <summary>
/// What lies over the coloured way until a finger rubs it off. Its picture tells pixel by pixel to which stroke it belongs: each stroke has one red less than
/// the one before it. What counts are these exact pixels; what is seen is a copy of them whose rubbed edge is soft.
/// </summary>
public sealed class Cover
{
    readonly PixelTexture exact;
    readonly byte[] owners;         // number of the stroke of each pixel

    /// <param name="picture">Is left as it is.</param>
    public Cover(PixelTexture picture, IReadOnlyList<Stroke> strokes)
    {
        (exact, Shown, owners) = (picture.Copy(), picture.Copy(), new byte[picture.Width * picture.Height]);
        if (strokes.Count == 0 || strokes[0].Start is not { } start || IndexAt(start) is not { } first) return;
        var pixels = exact.Pixels;
        var colour = pixels[first];
        for (int i = 0; i < pixels.Length; i++)
        {
            if (pixels[i].A != colour.A || pixels[i].G != colour.G || pixels[i].B != colour.B) continue;
            int before = colour.R - pixels[i].R;
            if (before >= 0 && before < strokes[^1].Number) owners[i] = (byte)(before + 1);
        }
    }

    /// <summary>For the eye.</summary>
    public PixelTexture Shown { get; }

    Vector2 Corner => new Vector2(exact.Width, exact.Height) / 2;

    /// <summary>Whether the place was rubbed off; none beyond the picture's edge.</summary>
    public bool? IsClear(Vector2 place) => IndexAt(place) is { } index ? exact.Pixels[index].A == 0 : null;

    /// <summary>Rubs off what the stroke has around a place.</summary>
    /// <returns>whether anything was left there</returns>
    public bool Clear(Stroke stroke, Vector2 place)
    {
        var (middle, reach, found) = (place + Corner, stroke.Radius + 1, false);
        var (left, right) = (Math.Max(0, (int)middle.X - reach), Math.Min(exact.Width, (int)middle.X + reach + 1));
        var (bottom, top) = (Math.Max(0, (int)middle.Y - reach), Math.Min(exact.Height, (int)middle.Y + reach + 1));
        for (int y = bottom; y < top; y++)
            for (int x = left; x < right; x++)
            {
                int index = y * exact.Width + x;
                if (owners[index] != stroke.Number) continue;
                float beyond = Vector2.Distance(new(x + .5f, y + .5f), middle) - stroke.Radius;
                if (beyond < 1) found |= Clear(index, beyond);
            }
        if (found) Shown.Changed();
        return found;
    }

    /// <summary>Rubs off all that is left of a stroke.</summary>
    public void Clear(Stroke stroke)
    {
        for (int i = 0; i < owners.Length; i++)
            if (owners[i] == stroke.Number) exact.Pixels[i].A = Shown.Pixels[i].A = 0;
        Shown.Changed();
    }

    /// <param name="beyond">How far the pixel lies outside of the brush; up to 1 it grows fainter.</param>
    bool Clear(int index, float beyond)
    {
        var shown = Shown.Pixels;
        shown[index].A = Math.Min(shown[index].A, (byte)(Math.Clamp(beyond, 0, 1) * 255));
        if (beyond > 0 || exact.Pixels[index].A == 0) return false;
        exact.Pixels[index].A = 0;
        return true;
    }

    int? IndexAt(Vector2 place)
    {
        var (x, y) = ((int)MathF.Floor(place.X + Corner.X), (int)MathF.Floor(place.Y + Corner.Y));
        return x >= 0 && y >= 0 && x < exact.Width && y < exact.Height ? y * exact.Width + x : null;
    }
}
