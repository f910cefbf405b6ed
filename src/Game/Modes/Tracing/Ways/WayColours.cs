namespace Pemko.Game.Modes.Tracing.Ways;

/// <summary>The colours of a way and of its outline, by the name in the table.</summary>
public static class WayColours
{
    static readonly (Color Fill, Color Outline) unknown = (Color.Parse("#00ffff"), Color.Parse("#00ffff"));

    static readonly Dictionary<string, (Color Fill, Color Outline)> colours = new()
    {
        ["green"] = (Color.Parse("#2ae220"), Color.Parse("#008e00")),
        ["yellow"] = (Color.Parse("#ffe600"), Color.Parse("#d89100")),
        ["pink"] = (Color.Parse("#f9a2ff"), Color.Parse("#df3bea")),
        ["red"] = (Color.Parse("#ff4d48"), Color.Parse("#b90800")),
        ["orange"] = (Color.Parse("#ff8317"), Color.Parse("#e04600")),
        ["amber"] = (Color.Parse("#ffd234"), Color.Parse("#ff7100")),
        ["blue"] = (Color.Parse("#34a6ff"), Color.Parse("#0065e0")),
        ["purple"] = (Color.Parse("#b366ff"), Color.Parse("#8e0cc2")),
    };

    public static IReadOnlyCollection<string> Names => colours.Keys;

    public static (Color Fill, Color Outline) Of(string name) => colours.GetValueOrDefault(name, unknown);
}
