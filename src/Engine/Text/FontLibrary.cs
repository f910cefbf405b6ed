using System.Text;
using HarfBuzzSharp;
using Pemko.Engine.Drawing;
using Pemko.Engine.Resources;
using Pemko.Engine.Resources.Preparing;
using Pemko.Engine.Scene;
using SkiaSharp;

namespace Pemko.Engine.Text;

/// <summary>
/// The fonts listed in fonts.json, each opened when a text first needs it. A text takes the font it names, else the language's,
/// and letters which that one does not draw come from the font that does.
/// </summary>
public sealed class FontLibrary : IDisposable
{
    readonly World world;
    readonly List<FontEntry> entries;
    readonly Dictionary<FontEntry, FontFace?> faces = [];
    readonly Dictionary<string, WordFinder?> wordFinders = [];
    string language = "";
    Task? warming;
    FontFace? languageFace;

    internal FontLibrary(World world)
    {
        this.world = world;
        entries = world.Resources.Json<List<FontEntry>>("Fonts/fonts.json") ?? [];
    }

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

    /// <summary>Whether the language is written from right to left. Set it before <see cref="Language"/>.</summary>
    public bool RunsToLeft { get; set; }

    /// <summary>Grows when texts have to be laid out anew.</summary>
    public int Version { get; private set; }

    public bool Has(string name) => EntryOf(name) != null;

    /// <summary>The name of the font made for a language; empty for those written with the game's main font.</summary>
    public string NameFor(string language) => entries.Find(entry => entry.Serves(language))?.Name ?? "";

    /// <summary>Whether any font has this letter.</summary>
    public bool Draws(Rune letter) => Characters.IsInvisible(letter.Value) || entries.Exists(entry => Face(entry)?.Holds(letter.Value) == true);

    /// <summary>The font of that name, or that of the language if there is none or the name is empty.</summary>
    public FontFace Find(string name = "") => name != "" && EntryOf(name) is { } named && Face(named) is { } face ? face
        : languageFace ??= entries.OrderByDescending(entry => entry.Serves(language)).Select(Face).FirstOrDefault(face => face != null)
            ?? throw new InvalidDataException("There is no font at all");

    /// <summary>The best font that draws a whole stretch of text of one script, or none.</summary>
    internal FontFace? Covering(ReadOnlySpan<char> text, Script script, FontFace preferred)
    {
        if (preferred.Entry.Draws(script) && preferred.HoldsAll(text)) return preferred;
        foreach (var entry in entries)
            if (entry.Draws(script) && Face(entry) is { } face && face.HoldsAll(text)) return face;
        foreach (var entry in entries.Prepend(preferred.Entry))
            if (Face(entry) is { } face && face.HoldsAll(text)) return face;
        return null;
    }

    /// <summary>What finds the words of a language written without spaces; none where any character may end a line.</summary>
    internal WordFinder? WordsOf(string language)
    {
        if (wordFinders.TryGetValue(language, out var finder)) return finder;
        using var model = Read($"words-{language}.json");
        return wordFinders[language] = model == null ? null : new WordFinder(model.AsSpan(), world.Resources.Json<List<string>>("Fonts/whole-words.json") ?? []);
    }

    /// <summary>The first text of a run takes as long as several frames, so one that nobody sees is set beside the game. Tells whether that is done.</summary>
    internal bool IsWarm() => (warming ??= world.Service<Backstage>().Run(() => WarmUp(language))).IsCompleted;

    bool WarmUp(string language)
    {
        using var fonts = new FontLibrary(world) { Language = language };       // this one belongs to the game's own thread
        using var text = new TextLayout(fonts, "Pemko 123", new TextStyle { BestFit = true }, new(80, 40));
        using var nowhere = SKSurface.Create(new SKImageInfo(80, 40));
        text.Draw(nowhere.Canvas, 0, 0, new(Color.White) { EdgeDepth = 2, OutlineWidth = 2 });
        return true;
    }

    FontEntry? EntryOf(string name) => entries.Find(entry => entry.Name.Equals(name, StringComparison.OrdinalIgnoreCase));

    /// <summary>None when the file is missing or damaged: other fonts then draw what they can.</summary>
    FontFace? Face(FontEntry entry) => faces.TryGetValue(entry, out var face) ? face : faces[entry] = Open(entry);

    FontFace? Open(FontEntry entry)
    {
        try { return new(entry, Read(entry.File) ?? throw new InvalidDataException($"{entry.File} is missing")); }
        catch (InvalidDataException error)
        {
            world.Log.ErrorOnce($"A font can't be used: {error.Message}");
            return null;
        }
    }

    /// <summary>Some fonts have megabytes, of which a text needs a few pages, so a font is mapped and not read.</summary>
    SKData? Read(string file)
    {
        using var stream = world.Resources.TryOpen("Fonts/" + file);
        if (stream is FileStream plain) return SKData.Create(plain.Name);
        if (stream is not PackedFile packed) return null;
        using var pack = SKData.Create(packed.Pack);
        return pack?.Subset((ulong)packed.Start, (ulong)packed.Length);
    }

    public void Dispose()
    {
        foreach (var face in faces.Values) face?.Dispose();
        faces.Clear();
    }
}
