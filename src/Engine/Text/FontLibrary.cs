using System.Text.Json;
using HarfBuzzSharp;
using Pemko.Engine.Resources;
using Pemko.Engine.Scene;
using SkiaSharp;

namespace Pemko.Engine.Text;

/// <summary>
/// The fonts listed in fonts.json, each opened when a text first needs it. A text takes the font it names, else the language's,
/// and letters which that one does not draw come from the font that does.
/// </summary>
public sealed class FontLibrary : IDisposable
{
    static readonly JsonSerializerOptions Json = new(JsonSerializerDefaults.Web);

    readonly Func<string, SKData?> open;
    readonly List<FontEntry> entries;
    readonly Dictionary<FontEntry, FontFace> faces = [];
    readonly Dictionary<string, WordFinder?> wordFinders = [];
    string language = "";
    FontFace? languageFace;

    /// <param name="open">Gives the bytes of a file of the fonts' folder, best mapped into memory, or none.</param>
    public FontLibrary(Func<string, SKData?> open)
    {
        this.open = open;
        using var list = Read("fonts.json");
        entries = JsonSerializer.Deserialize<List<FontEntry>>(list.AsSpan(), Json) ?? [];
        if (entries.Count == 0) throw new InvalidDataException("fonts.json lists no font");
    }

    internal FontLibrary(World world) : this(file => Map(world.Resources.TryOpen("Fonts/" + file))) { }

    /// <summary>The language whose font all texts take that name none. Every text on the screen follows a change.</summary>
    public string Language
    {
        get => language;
        set
        {
            if (language == value) return;
            language = value;
            languageFace = null;
            Version++;
        }
    }

    /// <summary>Grows when texts have to be laid out anew.</summary>
    public int Version { get; private set; }

    public bool Has(string name) => EntryOf(name) != null;

    /// <summary>The font of that name, or that of the language if there is none or the name is empty.</summary>
    public FontFace Find(string name = "") => name != "" && EntryOf(name) is { } named ? Face(named)
        : languageFace ??= Face(entries.Find(entry => entry.Serves(language)) ?? entries[0]);

    /// <summary>The best font that draws a whole stretch of text of one script, or none.</summary>
    internal FontFace? Covering(ReadOnlySpan<char> text, Script script, FontFace preferred)
    {
        if (preferred.Entry.Draws(script) && preferred.HoldsAll(text)) return preferred;
        foreach (var entry in entries)
            if (entry.Draws(script) && Face(entry) is var face && face.HoldsAll(text)) return face;
        foreach (var entry in entries.Prepend(preferred.Entry))
            if (Face(entry) is var face && face.HoldsAll(text)) return face;
        return null;
    }

    /// <summary>What finds the words of a language written without blanks; none where any character may end a line.</summary>
    internal WordFinder? WordsOf(string language)
    {
        if (wordFinders.TryGetValue(language, out var finder)) return finder;
        using var model = open($"words-{language}.json");
        return wordFinders[language] = model == null ? null : new WordFinder(model.AsSpan());
    }

    FontEntry? EntryOf(string name) => entries.Find(entry => entry.Name.Equals(name, StringComparison.OrdinalIgnoreCase));

    FontFace Face(FontEntry entry) =>
        faces.TryGetValue(entry, out var face) ? face : faces[entry] = new FontFace(entry, Read(entry.File));

    // Some fonts have megabytes, of which a text needs a few pages.
    static SKData? Map(Stream? stream)
    {
        using (stream) return stream switch { null => null, FileStream file => SKData.Create(file.Name), _ => SKData.Create(stream) };
    }

    SKData Read(string file) => open(file) ?? throw new FileNotFoundException($"The font file {file} is missing", file);

    public void Dispose()
    {
        foreach (var face in faces.Values) face.Dispose();
        faces.Clear();
    }
}
