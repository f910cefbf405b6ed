using Pemko.Engine.Scene;

namespace Pemko.Workshop.Localisation;

/// <summary>Finds texts that a family would miss: asked for by the game but in no table, not translated, or in letters that no font has.</summary>
public sealed class TextCheck
{
    internal const string Help = "  check-texts        texts that the game asks for and a language lacks, and translations that can't be shown";

    /// <summary>Hebrew goes on without naming itself.</summary>
    static readonly HashSet<(string, string)> withoutPlaceholder = [("IW", "txt_ContinueIn")];

    static readonly string[] askingCalls = ["GetTextFromID", "GetTextFromIDByLocaleCode", "GetFormattedTextFromID", "setTextWithID", "setFormattedTextWithID", "txtID"];

    readonly TextSources sources = TextSources.Read();
    readonly HashSet<string> ids;

    TextCheck() => ids = [.. sources.Texts.Select(text => text.Id)];

    public static IReadOnlyList<string> Find()
    {
        var check = new TextCheck();
        return [.. check.Asked(), .. check.Pictures(), .. Words(), .. check.Translations(), .. check.Letters(), .. check.Tables()];
    }

    IEnumerable<string> Asked() =>
        from asked in AskedNames.All()
        where IsId(asked) && !ids.Contains(asked.Text) && !IsBeginning(asked.Text)
        select $"{asked.Place}: there is no text \"{asked.Text}\"";

    IEnumerable<string> Pictures() =>
        from picture in AskedPicture.All() where !picture.IsByNoise && !ids.Contains(picture.Name) select $"{picture.Place}: there is no text \"{picture.Name}\"";

    /// <summary>Words in a template stay English in every language; letters and numbers to play with may stand there.</summary>
    static IEnumerable<string> Words() =>
        from asked in AskedNames.All()
        where asked.Call == "Text" && asked.Place.Contains(".scene:") && asked.Text.Count(char.IsLetter) > 1
        select $"{asked.Place}: \"{asked.Text}\" is the same in every language; put it into texts.csv and take LocaleText_uGUI";

    static bool IsId(AskedName asked) => asked.Text != "" && (askingCalls.Contains(asked.Call) || asked.Text.StartsWith("txt_", StringComparison.Ordinal) && !asked.Text.Contains(' '));

    /// <summary>"txt_mode" + id, or $"txt_mode{id}".</summary>
    bool IsBeginning(string text)
    {
        var start = text.Split('{')[0];
        return (start != text || text.EndsWith('_')) && ids.Any(id => id.StartsWith(start, StringComparison.Ordinal));
    }

    IEnumerable<string> Translations() =>
        from language in sources.Languages
        from text in language.Texts
        let english = sources.Texts.First(row => row.Id == text.Id).English
        let fault = text.Text == "" ? "is missing" : Count(text.Text) < Count(english) && !withoutPlaceholder.Contains((language.Code, text.Id)) ? "lacks its ###" : null
        where fault != null
        select $"{language.Name}: {text.Id} {fault}";

    static int Count(string text) => text.Split("###").Length;

    IEnumerable<string> Letters()
    {
        using var world = new World();
        foreach (var language in sources.Languages)
        {
            var letters = string.Concat(language.Texts.SelectMany(text => text.Text.EnumerateRunes()).Distinct().Where(letter => !world.Fonts.Draws(letter)));
            if (letters != "") yield return $"{language.Name}: no font has {letters}";
        }
    }

    IEnumerable<string> Tables() =>
        from table in TextsCommand.Build(sources)
        let file = Path.Combine(Project.Resources, table.Name)
        where !File.Exists(file) || !File.ReadAllBytes(file).AsSpan().SequenceEqual(table.Content)
        select $"{table.Name} is older than tools/Workshop/texts: build it anew";
}
