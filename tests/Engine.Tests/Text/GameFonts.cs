using Pemko.Engine.Scene;
using Pemko.Engine.Text;
using SkiaSharp;

namespace Pemko.Engine.Tests.Text;

/// <summary>The game's own fonts, opened once for all tests of a class.</summary>
public sealed class GameFonts : IDisposable
{
    readonly World world = new();

    public FontLibrary Library => world.Fonts;

    public TextLayout Lay(string text, TextStyle style, float width = 0, float height = 0, string language = "EN")
    {
        Library.Language = language;
        return new(Library, text, style, new SKSize(width, height));
    }

    public void Dispose() => world.Dispose();
}
