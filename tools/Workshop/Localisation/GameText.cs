namespace Pemko.Workshop.Localisation;

/// <summary>A row of texts.csv: what the game says in English, and who ever sees it.</summary>
sealed record GameText(string Id, string English, string Where, string Languages)
{
    /// <summary>The kind of place it stands in: a row of places.csv.</summary>
    public string Place => Where[(Where.LastIndexOf(": ", StringComparison.Ordinal) + 2)..];

    /// <summary>Written the same in every language.</summary>
    public bool IsSame => Languages == "same";

    /// <summary>"all", "same", "EN HI MR", "all but EN".</summary>
    public bool IsShownIn(string code)
    {
        var words = Languages.Split(' ');
        var isNamed = words.Contains(code, StringComparer.OrdinalIgnoreCase);
        return words[0] switch { "same" => true, "all" => !isNamed, _ => isNamed };
    }
}
