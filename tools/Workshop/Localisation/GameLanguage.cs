using Pemko.Game.Localisation;

namespace Pemko.Workshop.Localisation;

/// <summary>A row of languages.csv with the language's own texts, in the order of the English ones.</summary>
sealed record GameLanguage(string Code, string Name, LanguageType Direction, LanguageTrait[] Traits, IReadOnlyList<(string Id, string Text)> Texts)
{
    /// <summary>They show in English for the time being; the tests name them.</summary>
    public IEnumerable<string> Missing => Texts.Where(text => text.Text == "").Select(text => text.Id);

    /// <summary>One new text takes no language away; one that is only just begun isn't shown to families, nor one that can't be fetched.</summary>
    public bool IsOffered => Missing.Count() * 10 < Texts.Count && HasVoices;

    public bool HasVoices => Directory.Exists(Path.Combine(Project.Content, "Packs", VoicePack));

    public string VoicePack => "sound_" + Code.ToLowerInvariant();
}
