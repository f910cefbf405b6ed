using SkiaSharp;

namespace Pemko.Engine.Resources.Pictures;

/// <summary>The outlines of the basic shapes.</summary>
static class SvgShapes
{
    public static bool Has(string name) => name is "path" or "circle" or "ellipse" or "rect";

    public static SKPath Create(SvgElement element)
    {
        float Get(string name) => SvgValues.Number(element[name]);
        if (element.Name == "path")
            return SKPath.ParseSvgPathData(element["d"] ?? "") ?? throw new FormatException($"the path \"{element["d"]}\" can't be read");
        using var builder = new SKPathBuilder();
        if (element.Name == "rect") AddRect(builder, SKRect.Create(Get("x"), Get("y"), Get("width"), Get("height")), element);
        else
        {
            var (rx, ry) = element.Name == "circle" ? (Get("r"), Get("r")) : (Get("rx"), Get("ry"));
            builder.AddOval(new(Get("cx") - rx, Get("cy") - ry, Get("cx") + rx, Get("cy") + ry));
        }
        return builder.Detach();
    }

    static void AddRect(SKPathBuilder builder, SKRect rect, SvgElement element)
    {
        var rx = SvgValues.Number(element["rx"] ?? element["ry"]);
        var ry = SvgValues.Number(element["ry"] ?? element["rx"]);
        if (rx > 0 && ry > 0) builder.AddRoundRect(rect, MathF.Min(rx, rect.Width / 2), MathF.Min(ry, rect.Height / 2));
        else builder.AddRect(rect);
    }
}
