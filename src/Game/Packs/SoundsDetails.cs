using Pemko.Game.Catalogue.Files;

namespace Pemko.Game.Packs;

/// <summary>Clips that have another name in the voice packs than in the game.</summary>
sealed class SoundsDetails
{
    const string CommonVoices = "sound_common";

    readonly Dictionary<string, string> newNames = [];

    public SoundsDetails()
    {
        foreach (var sound in XMLParser.BuiltIn("DataFiles/SoundsDetails")?.Descendants("SoundFile") ?? [])
            newNames.TryAdd((string?)sound.Attribute("OldName") ?? "", (string?)sound.Attribute("NewName") ?? "");
    }

    /// <summary>The clip's name in a pack of a language other than English.</summary>
    public string NameIn(string language, string clip, string pack)
    {
        if (newNames.GetValueOrDefault(clip) is not { Length: > 0 } name) return $"{clip}_{language.ToLowerInvariant()}";
        return pack == CommonVoices ? name + "_sq" : $"{name}_{language.ToLowerInvariant()}";
    }
}
