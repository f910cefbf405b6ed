using System.Numerics;
using SkiaSharp;

namespace Pemko.Engine.Resources.Pictures;

/// <summary>
/// Reads a vector file into a recording that can be drawn at any size. It knows what the game's art uses: paths, circles, ellipses,
/// rectangles, groups, gradients, clip paths and masks. Anything else is an error, so that a picture is never silently incomplete.
/// </summary>
sealed class SvgReader
{
    /// <summary>Elements within elements that they name, and how often any is named: a picture of six lines can ask for a billion shapes.</summary>
    const int DeepestReference = 20, MostReferences = 1000;

    readonly Dictionary<string, SvgElement> named = [];
    readonly SKCanvas canvas;
    int depth, references;

    SvgReader(SvgElement root, SKCanvas canvas)
    {
        this.canvas = canvas;
        CollectNames(root);
    }

    public static SKPicture Read(Stream stream) => Read(stream, out _);

    /// <param name="joint">Where the file counts from, if that is no corner: the hinge of a door, the feet of a chair.</param>
    public static SKPicture Read(Stream stream, out Vector2 joint)
    {
        var root = SvgElement.Read(stream);
        if (root.Name != "svg") throw new FormatException($"a vector picture begins with <svg>, not with <{root.Name}>");
        var view = root["viewBox"] is { } box ? SvgValues.Numbers(box) : [0, 0, SvgValues.Number(root["width"]), SvgValues.Number(root["height"])];
        if (view is not [_, _, > 0, > 0]) throw new FormatException("a vector picture needs a viewBox of four numbers");
        var size = new SKSize(SvgValues.Number(root["width"], view[2]), SvgValues.Number(root["height"], view[3]));

        joint = view[0] == 0 && view[1] == 0 ? new(.5f) : new(-view[0] / view[2], 1 + view[1] / view[3]);

        using var recorder = new SKPictureRecorder();
        var canvas = recorder.BeginRecording(SKRect.Create(size));
        var scale = MathF.Min(size.Width / view[2], size.Height / view[3]);
        canvas.Translate((size.Width - view[2] * scale) / 2, (size.Height - view[3] * scale) / 2);
        canvas.Scale(scale);
        canvas.Translate(-view[0], -view[1]);
        new SvgReader(root, canvas).DrawChildren(root, new SvgStyle().For(root));
        return recorder.EndRecording();
    }

    void CollectNames(SvgElement element)
    {
        if (element["id"] is { } id) named.TryAdd(id, element);
        foreach (var child in element.Children) CollectNames(child);
    }

    /// <summary>What "#name" or "url(#name)" points at.</summary>
    SvgElement? Target(string? reference) =>
        reference is not null && named.TryGetValue(reference.Replace("url(", "").TrimStart('#').TrimEnd(')'), out var target) ? target : null;

    void DrawChildren(SvgElement parent, SvgStyle style)
    {
        foreach (var child in parent.Children) Draw(child, style);
    }

    void Draw(SvgElement element, SvgStyle inherited)
    {
        if (element.Name is "defs" or "clipPath" or "mask" or "linearGradient" or "radialGradient" or "title" or "desc" or "metadata" || element["display"] == "none") return;
        if (element["filter"] is not (null or "none")) throw new FormatException("filters such as blur can't be drawn");
        var style = inherited.For(element);
        var opacity = SvgValues.Number(element["opacity"], 1);
        var isPlain = element["transform"] is null && element["clip-path"] is null && element["mask"] is null;
        var needsLayer = opacity < 1 && !(SvgShapes.Has(element.Name) && style.HasFill != style.HasStroke);
        if (isPlain && !needsLayer)
        {
            DrawContent(element, style, opacity);
            return;
        }
        var before = canvas.Save();
        canvas.Concat(SvgValues.Transform(element["transform"]));
        Clip(Target(element["clip-path"]));
        var mask = Target(element["mask"]);
        if (needsLayer || mask is not null) SaveLayer(needsLayer ? opacity : 1);
        DrawContent(element, style, needsLayer ? 1 : opacity);
        if (mask is not null) DrawMask(mask);
        canvas.RestoreToCount(before);
    }

    void SaveLayer(float opacity)
    {
        using var paint = new SKPaint { ColorF = SKColorF.Empty.WithAlpha(opacity) };
        canvas.SaveLayer(paint);
    }

    void DrawContent(SvgElement element, SvgStyle style, float opacity)
    {
        if (element.Name == "g") DrawChildren(element, style);
        else if (element.Name == "use") DrawUse(element, style);
        else if (SvgShapes.Has(element.Name)) DrawShape(element, style, opacity);
        else throw new FormatException($"<{element.Name}> can't be drawn; turn it into paths");
    }

    void DrawUse(SvgElement element, SvgStyle style)
    {
        if (Target(element["href"]) is { } target) Follow(() => Draw(target, style));
    }

    void Follow(Action draw)
    {
        if (++depth > DeepestReference || ++references > MostReferences) throw new FormatException("an element uses itself");
        draw();
        depth--;
    }

    void DrawShape(SvgElement element, SvgStyle style, float opacity)
    {
        using var path = SvgShapes.Create(element);
        if (style.EvenOdd) path.FillType = SKPathFillType.EvenOdd;
        if (style.HasFill)
        {
            using var paint = Paint(style.Fill, style.FillOpacity * opacity, path);
            canvas.DrawPath(path, paint);
        }
        if (!style.HasStroke) return;
        using var stroke = Paint(style.Stroke, style.StrokeOpacity * opacity, path);
        using var dashes = style.Dashes == "none" ? null : Dashes(style);
        (stroke.Style, stroke.StrokeWidth, stroke.StrokeMiter) = (SKPaintStyle.Stroke, style.StrokeWidth, style.MiterLimit);
        (stroke.StrokeCap, stroke.StrokeJoin, stroke.PathEffect) = (style.Cap, style.Join, dashes);
        canvas.DrawPath(path, stroke);
    }

    SKPaint Paint(string source, float opacity, SKPath shape)
    {
        var paint = new SKPaint { IsAntialias = true, Color = SKColors.Black };
        if (Target(source) is { } gradient)
        {
            var stops = gradient.Children.Count > 0 ? gradient : Target(gradient["href"]) ?? gradient;
            using var shader = SvgGradient.Create(gradient, stops, shape.TightBounds);
            paint.Shader = shader;
        }
        else paint.Color = SvgValues.Color(source);
        paint.ColorF = paint.ColorF.WithAlpha(paint.ColorF.Alpha * opacity);
        return paint;
    }

    static SKPathEffect Dashes(SvgStyle style)
    {
        var dashes = SvgValues.Numbers(style.Dashes);
        return SKPathEffect.CreateDash(dashes.Length % 2 == 0 ? dashes : [.. dashes, .. dashes], style.DashOffset);
    }

    void Clip(SvgElement? clip)
    {
        if (clip is null) return;
        using var builder = new SKPathBuilder();
        foreach (var child in clip.Children)
        {
            var shape = child;
            for (var i = 0; i < DeepestReference && shape.Name == "use" && Target(shape["href"]) is { } target; i++) shape = target;
            if (!SvgShapes.Has(shape.Name)) continue;
            using var path = SvgShapes.Create(shape);
            builder.AddPath(path, SvgValues.Transform(shape["transform"]));
        }
        using var outline = builder.Detach();
        canvas.ClipPath(outline, antialias: true);
    }

    /// <summary>Keeps of the layer below what is bright in the mask.</summary>
    void DrawMask(SvgElement mask)
    {
        using var luma = SKColorFilter.CreateLumaColor();
        using var paint = new SKPaint { BlendMode = SKBlendMode.DstIn, ColorFilter = luma };
        canvas.SaveLayer(paint);
        Follow(() => DrawChildren(mask, new SvgStyle().For(mask)));
        canvas.Restore();
    }
}
