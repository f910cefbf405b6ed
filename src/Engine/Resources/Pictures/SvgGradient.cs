using SkiaSharp;

namespace Pemko.Engine.Resources.Pictures;

/// <summary>Turns a gradient element into the colour source of a shape.</summary>
static class SvgGradient
{
    /// <param name="stops">The element that holds the stops; gradients may borrow them from another one.</param>
    public static SKShader Create(SvgElement gradient, SvgElement stops, SKRect shape)
    {
        var (colors, offsets) = Stops(stops);
        var matrix = SvgValues.Transform(gradient["gradientTransform"] ?? stops["gradientTransform"]);
        if ((gradient["gradientUnits"] ?? stops["gradientUnits"]) != "userSpaceOnUse")
            matrix = SKMatrix.CreateScaleTranslation(shape.Width, shape.Height, shape.Left, shape.Top).PreConcat(matrix);
        float Get(string name, float missing) => SvgValues.Number(gradient[name] ?? stops[name], missing);

        if (gradient.Name == "linearGradient")
            return SKShader.CreateLinearGradient(new(Get("x1", 0), Get("y1", 0)), new(Get("x2", 1), Get("y2", 0)), colors, offsets, SKShaderTileMode.Clamp, matrix);
        var center = new SKPoint(Get("cx", .5f), Get("cy", .5f));
        var focus = new SKPoint(Get("fx", center.X), Get("fy", center.Y));
        return focus == center
            ? SKShader.CreateRadialGradient(center, Get("r", .5f), colors, offsets, SKShaderTileMode.Clamp, matrix)
            : SKShader.CreateTwoPointConicalGradient(focus, 0, center, Get("r", .5f), colors, offsets, SKShaderTileMode.Clamp, matrix);
    }

    static (SKColor[], float[]) Stops(SvgElement gradient)
    {
        var stops = gradient.Children.Where(child => child.Name == "stop").ToArray();
        if (stops.Length == 0) throw new FormatException("a gradient has no colours");
        var colors = stops.Select(stop => SvgValues.Color(stop["stop-color"] ?? "black")).ToArray();
        for (var i = 0; i < stops.Length; i++)
            colors[i] = colors[i].WithAlpha((byte)MathF.Round(colors[i].Alpha * SvgValues.Number(stops[i]["stop-opacity"], 1)));
        return (colors, Array.ConvertAll(stops, stop => SvgValues.Number(stop["offset"])));
    }
}
