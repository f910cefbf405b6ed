using SkiaSharp;

namespace Pemko.Engine.Resources.Pictures;

/// <summary>How a shape is filled and stroked; what an element doesn't say itself comes from its parent.</summary>
sealed record SvgStyle
{
    public string Fill { get; private init; } = "black";
    public float FillOpacity { get; private init; } = 1;
    public bool EvenOdd { get; private init; }
    public string Stroke { get; private init; } = "none";
    public float StrokeWidth { get; private init; } = 1;
    public float StrokeOpacity { get; private init; } = 1;
    public SKStrokeCap Cap { get; private init; } = SKStrokeCap.Butt;
    public SKStrokeJoin Join { get; private init; } = SKStrokeJoin.Miter;
    public float MiterLimit { get; private init; } = 4;
    public string Dashes { get; private init; } = "none";
    public float DashOffset { get; private init; }

    public bool HasFill => Fill != "none";
    public bool HasStroke => Stroke != "none" && StrokeWidth > 0;

    public SvgStyle For(SvgElement element) => new()
    {
        Fill = element["fill"] ?? Fill,
        FillOpacity = SvgValues.Number(element["fill-opacity"], FillOpacity),
        EvenOdd = element["fill-rule"] is { } rule ? rule == "evenodd" : EvenOdd,
        Stroke = element["stroke"] ?? Stroke,
        StrokeWidth = SvgValues.Number(element["stroke-width"], StrokeWidth),
        StrokeOpacity = SvgValues.Number(element["stroke-opacity"], StrokeOpacity),
        Cap = element["stroke-linecap"] switch { null => Cap, "round" => SKStrokeCap.Round, "square" => SKStrokeCap.Square, _ => SKStrokeCap.Butt },
        Join = element["stroke-linejoin"] switch { null => Join, "round" => SKStrokeJoin.Round, "bevel" => SKStrokeJoin.Bevel, _ => SKStrokeJoin.Miter },
        MiterLimit = SvgValues.Number(element["stroke-miterlimit"], MiterLimit),
        Dashes = element["stroke-dasharray"] ?? Dashes,
        DashOffset = SvgValues.Number(element["stroke-dashoffset"], DashOffset),
    };
}
