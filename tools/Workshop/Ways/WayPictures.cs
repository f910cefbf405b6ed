/*
 * Turns a plan's strokes into a pixel texture, three SVG texts and a JSON layout, all in one space
 * of 500 by 210 with y going down. The strokes are worked out once, on construction. Cover stamps
 * discs along their splines, Border and Rim stroke the same curves as Bézier paths, Guide sets
 * dots on them and Layout lists their points. Nothing here writes to disk or changes shared state,
 * so the drawings can be asked for in any order.
 */
using System.Numerics;
using System.Text;
using Pemko.Engine.Resources.Pictures;
using Pemko.Game.Modes.Tracing.Ways;

namespace Pemko.Workshop.Ways;

/// <summary>Draws what the game needs of a way: its cover with exact pixels, its outlines and its guide as lines, and its layout.</summary>
sealed class WayPictures(WayPlan plan)
{
    public const int Width = 500, Height = 210;

    /// <summary>The outline beyond the way's edge, and the light rim between the two.</summary>
    const float Outline = 9, RimOut = 2.6f, RimIn = 1.8f;

    const float GuideDistance = 40;

    /// <summary>Of the first stroke; each further one has one red less.</summary>
    static readonly Pixel colour = new(255, 253, 248);

    /// <summary>
    /// Reading Places parses the plan, so a badly written place throws a FormatException from the
    /// constructor, before anything is drawn.
    /// </summary>
    readonly Vector2[][] strokes = plan.Places;

    string Lines => string.Join(' ', strokes.Select(PathOf));

    /// <summary>Where strokes cross, the earlier one owns the pixels.</summary>
    public PixelTexture Cover()
    {
        var cover = new PixelTexture(Width, Height);
        // Runs from the last stroke to the first, because a later stamp overwrites an earlier one.
        for (int k = strokes.Length - 1; k >= 0; k--)
        {
            var curve = new Spline(strokes[k]);
            // At 1.4 steps per unit of length the discs lie about 0.7 pixels apart, close enough
            // to leave no gaps.
            int steps = (int)(curve.Length * 1.4f);
            for (int i = 0; i <= steps; i++) Dab(cover, curve.At(i / (float)steps), colour with { R = (byte)(colour.R - k) });
        }
        return cover;
    }

    public string Border() => Svg($"""<path d="{Lines}" {Line("#fff", plan.HalfWidth + Outline)}/>""");

    /// <summary>
    /// The mask hides the inside of the way, so only a ring stays: with a half width of 20, from
    /// 18.2 to 22.6 off the middle.
    /// </summary>
    public string Rim() => Svg($"""
        <mask id="a"><path d="M0 0H{Width}V{Height}H0Z" fill="#fff"/><path d="{Lines}" {Line("#000", plan.HalfWidth - RimIn)}/></mask>
        <g mask="url(#a)"><path d="{Lines}" {Line("#fffdf8", plan.HalfWidth + RimOut)}/></g>
        """);

    public string Guide()
    {
        var dots = new StringBuilder();
        foreach (var curve in strokes.Select(stroke => new Spline(stroke)))
        {
            // Rounding down stretches the gaps so that a dot falls on both ends: a length of 100
            // gives 2 gaps of 50, hence 3 dots.
            int count = (int)(curve.Length / GuideDistance);
            for (int i = 0; i <= count; i++) dots.Append($"""<circle cx="{Text(curve.At(i / (float)count).X)}" cy="{Text(curve.At(i / (float)count).Y)}" r="3.6"/>""");
        }
        return Svg($"""<g fill="#5b3a2b" opacity=".22">{dots}</g>""");
    }

    public string Layout()
    {
        // The box's number is carried in its name: a half width of 20 gives 26 / .75, rounded up
        // to 35.
        var layers = new List<string> { Layer($"box0-{MathF.Ceiling((plan.HalfWidth + 6) / .75f)}", new(Width / 2, Height / 2)) };
        for (int k = 1; k <= strokes.Length; k++)
        {
            var places = strokes[k - 1];
            layers.Add(Layer($"start{k}", places[0]));
            for (int i = 1; i < places.Length - 1; i++) layers.Add(Layer($"part{k}-{i}", places[i]));
            layers.Add(Layer($"end{k}", places[^1]));
        }
        return $$"""
            {
              "documentSize": {"x": {{Width}}, "y": {{Height}}},
              "layers": [
                {{string.Join(",\n    ", layers)}}
              ]
            }

            """;
    }

    static string Layer(string name, Vector2 at) =>
        $$"""{"name": "{{name}}.png", "rect": [{{at.X - 4}}, {{at.Y - 4}}, {{at.X + 4}}, {{at.Y + 4}}], "parentIndex": -1}""";

    void Dab(PixelTexture cover, Vector2 at, Pixel with)
    {
        // One more than the half width, since the cast cuts off the fraction of the centre.
        int reach = plan.HalfWidth + 1;
        for (int y = Math.Max(0, (int)at.Y - reach); y <= Math.Min(Height - 1, (int)at.Y + reach); y++)
            for (int x = Math.Max(0, (int)at.X - reach); x <= Math.Min(Width - 1, (int)at.X + reach); x++)
                if (Vector2.Distance(new(x + .5f, y + .5f), at) <= plan.HalfWidth) cover[x, Height - 1 - y] = with;
    }

    /// <summary>The very curve that the game follows, bend by bend.</summary>
    static string PathOf(Vector2[] places)
    {
        var curve = new Spline(places);
        var path = new StringBuilder($"M{Text(places[0])}");
        for (int i = 0; i < curve.Segments; i++)
        {
            // A cubic Bézier's handles lie a third of the end directions away: from 0 0 with
            // direction 30 0, the first handle is 10 0.
            var (from, to) = curve.Directions(i);
            path.Append($"C{Text(places[i] + from / 3)} {Text(places[i + 1] - to / 3)} {Text(places[i + 1])}");
        }
        return path.ToString();
    }

    static string Line(string colour, float halfWidth) =>
        $"""fill="none" stroke="{colour}" stroke-width="{Text(2 * halfWidth)}" stroke-linecap="round" stroke-linejoin="round" """.TrimEnd();

    static string Svg(string content) => $"""<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 {Width} {Height}">{content}</svg>""" + "\n";

    static string Text(Vector2 place) => $"{Text(place.X)} {Text(place.Y)}";

    static string Text(float number) => number.ToString("0.##");
}
