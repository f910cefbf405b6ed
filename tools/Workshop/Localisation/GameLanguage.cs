namespace Pemko.Workshop.Localisation;

/// <summary>A row of languages.csv with the language's own texts, in the order of the English ones.</summary>
sealed record GameLanguage(string Code, string Name, string Direction, string[] Traits, IReadOnlyList<(string Id, string Text)> Texts)
{
    /// <summary>They show in English for the time being; the tests name them.</summary>
    public IEnumerable<string> Missing => Texts.Where(text => text.Text == "").Select(text => text.Id);

    /// <summary>One new text takes no language away; one that is only just begun isn't shown to families.</summary>
    public bool IsOffered => Missing.Count() * 10 < Texts.Count;

    public string VoicePack => "sound_" + Code.ToLowerInvariant();
}
