namespace Pemko.Game.Shell;

/// <summary>What a build of the game brings along and the code doesn't decide: addresses outside, and the key of the stored files.</summary>
public sealed class GameSettings
{
    const string File = "Settings";

    readonly Dictionary<string, string> values;

    internal GameSettings(World world) =>
        values = world.Resources.Json<Dictionary<string, string>>(File) ?? throw new InvalidOperationException($"The game needs its {File}.json");

    /// <summary>32 digits, the same in all releases: with others a family's files can't be read, and its children are gone.</summary>
    public string StorageKey => this["storageKey"];

    public string this[string name] => values.TryGetValue(name, out var value) ? value : throw new KeyNotFoundException($"{File}.json lacks \"{name}\"");
}
