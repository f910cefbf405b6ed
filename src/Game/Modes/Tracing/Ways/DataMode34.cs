namespace Pemko.Game.Modes.Tracing.Ways;

/// <summary>A row of the table "mode34": who wants to go to whom, and on which way.</summary>
public sealed record DataMode34(int id, string lineName, string image1, string image2, bool flippingRequired, string color)
{
    /// <summary>Lines without six fields are no rows; neither is one whose number or flip can't be read.</summary>
    public static List<DataMode34> Read(string table) => [.. table.Split('\n').Select(Row).OfType<DataMode34>()];

    static DataMode34? Row(string line) =>
        line.Split(',', StringSplitOptions.TrimEntries) is [var id, var way, var left, var right, var flip, var colour]
            && int.TryParse(id, out int number) && bool.TryParse(flip, out bool isFlipped)
            ? new(number, way, left, right, isFlipped, colour)
            : null;
}
