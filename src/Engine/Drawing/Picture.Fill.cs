using SkiaSharp;

namespace Pemko.Engine.Drawing;

public sealed partial class Picture
{
    public Fill Fill { get; set; }

    /// <summary>Where the filling begins. A horizontal one knows left and right, a vertical one bottom and top.</summary>
    public Side FillFrom { get; set; }

    /// <summary>From 0, nothing, to 1, the whole picture.</summary>
    public float FillAmount { get; set; } = 1;

    /// <summary>The way round of a radial filling.</summary>
    public bool Clockwise { get; set; } = true;

    bool IsPartly => Fill != Fill.Whole && FillAmount < 1;

    void BeginFill(SKCanvas canvas, SKRect place)
    {
        canvas.Save();
        if (Fill == Fill.Radial) ClipSector(canvas, place);
        else canvas.ClipRect(Filled(place), antialias: true);
    }

    SKRect Filled(SKRect place)
    {
        if (Fill == Fill.Horizontal)
        {
            var width = place.Width * FillAmount;
            return FillFrom == Side.Right ? place with { Left = place.Right - width } : place with { Right = place.Left + width };
        }
        var height = place.Height * FillAmount;
        return FillFrom == Side.Top ? place with { Bottom = place.Top + height } : place with { Top = place.Bottom - height };
    }

    void ClipSector(SKCanvas canvas, SKRect place)
    {
        var start = FillFrom switch { Side.Right => 0, Side.Bottom => 90, Side.Left => 180, _ => 270 };
        var around = MathF.Max(place.Width, place.Height);
        using var sector = new SKPathBuilder();
        sector.MoveTo(place.MidX, place.MidY);
        sector.ArcTo(SKRect.Create(place.MidX - around, place.MidY - around, around * 2, around * 2), start, FillAmount * (Clockwise ? 360 : -360), false);
        sector.Close();
        using var path = sector.Detach();
        canvas.ClipPath(path, antialias: true);
    }
}
