namespace Pemko.Game.Localisation;

/// <summary>What a placeholder in a text gives way to: "###" to a name.</summary>
public readonly record struct TextFormation(string Key, string Value)
{
    public string Fill(string text) => string.IsNullOrEmpty(Key) ? text : text.Replace(Key, Value, StringComparison.Ordinal);
}
