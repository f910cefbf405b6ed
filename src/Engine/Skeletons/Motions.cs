using Pemko.Engine.Resources.Data;

namespace Pemko.Engine.Skeletons;

/// <summary>The clips that all characters share, and the names under which the game asks each of them for one. Files are read when first needed.</summary>
sealed class Motions(Func<string, DataNode?> read)
{
    const int MostLevels = 20;

    readonly Dictionary<string, ClipDraft?> drafts = [];
    readonly DataNode? names = read("names.json");
    int level;

    public IEnumerable<string> Names(string character) => names?[character]?.Fields.Select(n => n.Key) ?? [];

    /// <summary>A name of the game for this character, or else the clip of that name.</summary>
    public ClipDraft? Find(string character, string name) =>
        names?[character]?[name] is { } entry ? Read(entry, part => Need(character, part)) : Find(name);

    /// <summary>The parts of a name may be names themselves, but a name that is made from the clip of the same name means the clip.</summary>
    ClipDraft Need(string character, string name) => Find(name) ?? Find(character, name) ?? throw new FormatException($"there is no clip \"{name}\"");

    ClipDraft? Find(string name)
    {
        if (!drafts.TryGetValue(name, out var draft))
            drafts[name] = draft = read($"clips/{name}.json") is { } json ? Read(json, part => Find(part) ?? throw new FormatException($"{name}: there is no clip \"{part}\"")) : null;
        return draft;
    }

    ClipDraft Read(DataNode entry, Func<string, ClipDraft> find)
    {
        if (level == MostLevels) throw entry.Error("this clip is made from itself");
        level++;
        try { return ClipReader.Read(entry, find); }
        finally { level--; }
    }
}
