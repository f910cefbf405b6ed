using Pemko.Engine.StateMachines;

namespace Pemko.Game.Modes.Tracing.Pixels;

/// <summary>
/// To a child who has never painted here, or finds nothing to paint, a hand shows how it goes: it takes the colour and rubs over a row of cells, again and again.
/// </summary>
public sealed partial class PixelManager
{
    const int MostShown = 8;
    const float RubSeconds = .2f;

    readonly List<cellInfo> _objectsForHint = [];

    public SceneObject _handHelp { get; set; } = null!;

    IEnumerator<Wait> Demonstrate()
    {
        if (Selected is not { } swatch) yield break;
        _handHelp.CanvasPosition = swatch.Object.CanvasMiddle;
        yield return Wait.Seconds(1.2);
        var row = LongestRow(swatch.ID);
        if (row.Count == 0) yield break;
        _handHelp.AnimateCanvasPosition(PlaceOf(row[0]), 1).Ease(Ease.SineInOut);
        yield return Wait.Seconds(1.3);
        Tap(false);
        _handHelp.AnimateCanvasPosition(PlaceOf(row[^1]), (row.Count - 1) * RubSeconds).Ease(Ease.Linear);
        foreach (var cell in row)
        {
            _objectsForHint.Add(cell);
            cell.Shown.Text = "";
            Drop(cell, cell.cellColor.Color.WithAlpha(.6f));
            yield return Wait.Seconds(RubSeconds);
        }
        Tap(true);
        yield return Wait.Seconds(.7);
    }

    /// <summary>Neighbours, beside or below each other, that still want this colour.</summary>
    List<cellInfo> LongestRow(int colour)
    {
        var open = cells.FindAll(cell => cell.cellColorId == colour && !cell._isFilled);
        List<cellInfo> longest = [];
        foreach (var (right, down) in new[] { (1, 0), (0, 1) })
            foreach (var first in open)
            {
                List<cellInfo> row = [first];
                while (open.Find(cell => (cell.pixelId_x, cell.pixelId_y) == (row[^1].pixelId_x + right, row[^1].pixelId_y - down)) is { } next) row.Add(next);
                if (row.Count > longest.Count) longest = row;
            }
        return [.. longest.Take(MostShown)];
    }

    /// <summary>By itself the hand taps. Off: it stays down, and rubs.</summary>
    void Tap(bool taps)
    {
        _handHelp.Need<StateMachine>("hand_click").Enabled = taps;
        _handHelp.Need("hand_click/Ring").Active = taps;
    }

    void ResetHintObjects()
    {
        Tap(true);
        foreach (var cell in _objectsForHint)
        {
            cell.Shown.Color = Color.Clear;
            cell.ShowNumber(isNumberActive);
        }
        _objectsForHint.Clear();
    }
}
