namespace Pemko.Engine.Resources.Templates;

/// <summary>Guesses what a misspelt name was meant to be.</summary>
static class Closest
{
    /// <summary>"; did you mean ...?", or nothing when no name comes near.</summary>
    internal static string To(string name, IEnumerable<string> known)
    {
        var best = known.Select(k => (Name: k, Distance: Distance(name, k))).DefaultIfEmpty((Name: "", Distance: int.MaxValue)).MinBy(k => k.Distance);
        return best.Distance <= Math.Max(1, name.Length / 3) ? $"; did you mean {best.Name}?" : "";
    }

    /// <summary>How many letters have to be changed, added or left out.</summary>
    static int Distance(string a, string b)
    {
        var row = Enumerable.Range(0, b.Length + 1).ToArray();
        for (int i = 1; i <= a.Length; i++)
        {
            int diagonal = row[0];
            row[0] = i;
            for (int j = 1; j <= b.Length; j++)
            {
                int replaced = diagonal + (char.ToLowerInvariant(a[i - 1]) == char.ToLowerInvariant(b[j - 1]) ? 0 : 1);
                diagonal = row[j];
                row[j] = Math.Min(replaced, Math.Min(row[j], row[j - 1]) + 1);
            }
        }
        return row[^1];
    }
}
