namespace Pemko.Workshop.Localisation;

/// <summary>A picture that an activity asks for: "Find the owl", or "Which one makes this noise?"</summary>
sealed record AskedPicture(string Name, bool IsByNoise)
{
    const string ByName = "23", ByNoise = "26";

    public string Place => $"catalogue.csv, {Name} in activity {(IsByNoise ? ByNoise : ByName)}";

    /// <summary>Below the folder of sounds, without its ending. An animal is heard when it was found.</summary>
    public string Noise => IsByNoise ? $"Sound/{Name}_Voice" : $"Animal sounds/{Name.ToLowerInvariant()}_1";

    public bool IsHeard => ((string[])[".opus", ".ogg"]).Any(ending => File.Exists(Path.Combine(Project.Resources, "Sounds", Noise + ending)));

    public static IEnumerable<AskedPicture> All() =>
        from row in Table.Read(Path.Combine(Project.Root, "tools/Workshop/catalogue/catalogue.csv"))
        from activity in row["modes"].Split(' ')
        where activity is ByName or ByNoise
        select new AskedPicture(row["id"], activity == ByNoise);
}
