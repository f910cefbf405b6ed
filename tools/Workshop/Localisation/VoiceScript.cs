namespace Pemko.Workshop.Localisation;

/// <summary>All clips that are to be spoken, from the tables in tools/Workshop/voice.</summary>
static class VoiceScript
{
    /// <summary>The game asks for "Good job" and "Good Job". One clip says both: most disks take two such names for one.</summary>
    public static IReadOnlyDictionary<string, string> Renamed() =>
        (from row in Read("script.csv")
         where row["from"] == "voice pack"
         group row["clip"] by row["clip"].ToLowerInvariant() into alike
         from clip in alike.Skip(1)
         select (clip, first: alike.First())).ToDictionary(pair => pair.clip, pair => pair.first);

    /// <summary>What each language needs; clips outside of the voice packs are English and heard everywhere.</summary>
    public static IEnumerable<Recording> All(IEnumerable<string> languages)
    {
        var script = Read("script.csv").Select(row => (Clip: row["clip"], From: row["from"], Shown: new GameText("", "", "", row["languages"]))).ToList();
        var renamed = Renamed();
        foreach (var (clip, from, _) in script)
            if (from != "voice pack" || !renamed.ContainsKey(clip)) yield return new("en", from, clip);
        foreach (var name in Read("names.csv")) yield return new("en", "voice pack", name["clip"]);
        foreach (var code in languages.Where(code => code != "EN"))
        {
            foreach (var (clip, from, shown) in script)
                if (from == "voice pack" && shown.IsShownIn(code) && !renamed.ContainsKey(clip)) yield return new(code.ToLowerInvariant(), from, clip);
            foreach (var line in Read($"languages/{code}.csv"))
                if (!renamed.ContainsKey(line["clip"])) yield return new(code.ToLowerInvariant(), "voice pack", line["clip"]);
        }
    }

    static List<TableRow> Read(string name) => Table.Read(Path.Combine(Project.Root, "tools/Workshop/voice", name));
}
