using Pemko.Engine.Resources;
using Pemko.Engine.Text;
using SkiaSharp;

namespace Pemko.Engine.Tests.Text;

/// <summary>The game's own fonts, opened once for all tests of a class.</summary>
public sealed class GameFonts : IDisposable
{
    public FontLibrary Library { get; } = new(file => SKData.Create(Path.Combine(ContentFolder.Find("Resources/Fonts")!, file)));

    public TextLayout Lay(string text, TextStyle style, float width = 0, float height = 0, string language = "EN")
    {
        Library.Language = language;
        return new(Library, text, style, new SKSize(width, height));
    }

    public void Dispose() => Library.Dispose();
}
