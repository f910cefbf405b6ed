namespace Pemko.Workshop.Localisation;

/// <summary>A row of languages.csv with the language's own texts, in the order of the English ones.</summary>
sealed record GameLanguage(string Code, string Name, string Direction, IReadOnlyList<(string Id, string Text)> Texts)
{
    /// <summary>A language is offered only when a family would miss no text.</summary>
    public IEnumerable<string> Missing => Texts.Where(text => text.Text == "").Select(text => text.Id);

    public string VoicePack => "sound_" + Code.ToLowerInvariant();
}
