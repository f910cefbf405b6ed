namespace Pemko.Game.Parents.Panel.Results;

/// <summary>What an activity is worth that went so well.</summary>
/// <param name="From">Percent of right answers; below the last one there is no medal.</param>
sealed record Medal(int From, int Band)
{
    static readonly Medal[] best = [new(85, 0), new(75, 1), new(60, 2), new(45, 3)];

    public string Picture => $"grown-ups/medals/Bronze{Band + 1}";

    public static Medal? For(float percentage) => Array.Find(best, medal => percentage >= medal.From);
}
