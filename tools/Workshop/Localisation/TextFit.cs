using Pemko.Engine.Scene;
using Pemko.Engine.Text;
using SkiaSharp;

namespace Pemko.Workshop.Localisation;

/// <summary>Lays out every text in every language, in a place like the one where it stands, and tells which would become too small to read.</summary>
static class TextFit
{
    /// <summary>Letters shrink to fit, but not further than this.</summary>
    const float Smallest = .72f;

    public static IEnumerable<string> Find(TextSources sources)
    {
        var places = TextSources.Places();
        var placeOf = sources.Texts.ToDictionary(text => text.Id, text => places.TryGetValue(text.Place, out var place) ? place : throw new FormatException($"texts.csv: {text.Id} is in \"{text.Place}\", which isn't in places.csv"));
        using var world = new World();
        foreach (var language in sources.Languages)
        {
            world.Fonts.Language = language.Code;
            foreach (var (id, text) in language.Texts)
                if (SizeOf(world.Fonts, text.Replace("###", " 10"), placeOf[id]) is var size and < Smallest)
                    yield return $"{language.Name}: {id} would have {size:0%} of its size: {text}";
        }
    }

    static float SizeOf(FontLibrary fonts, string text, (float Width, float Size, int Lines) place)
    {
        var style = new TextStyle { Size = place.Size, BestFit = true, MinSize = place.Size / 3, KeepOneLine = place.Lines == 1 };
        using var line = new TextLayout(fonts, "X", style);
        using var layout = new TextLayout(fonts, text, style, new SKSize(place.Width, line.Size.Height * (place.Lines + .3f)));
        return layout.FontSize / place.Size;
    }
}
