using HarfBuzzSharp;

namespace Pemko.Engine.Text;

/// <summary>
/// What fonts.json says of a font. <c>Up</c> and <c>Down</c> are the room of a line above and below the baseline,
/// in font sizes, chosen so that its middle is the middle of the letters: then text sits well in a button whatever its script.
/// Some fonts have rules for single languages that lack most joined letters: they are told to <c>IgnoreLanguage</c>. Signs that it draws wrong are left to others: <c>Not</c>.
/// </summary>
sealed record FontEntry(string Name, string File, string Scripts, float Up, float Down, string Languages = "", float Scale = 1, bool IgnoreLanguage = false, string Not = "")
{
    readonly Script[] drawn = [.. Scripts.Split(' ').Select(Script.Parse)];

    public bool Serves(string language) => Languages.Split(' ').Contains(language, StringComparer.OrdinalIgnoreCase) && language != "";

    public bool Draws(Script script) => drawn.Contains(script);
}
