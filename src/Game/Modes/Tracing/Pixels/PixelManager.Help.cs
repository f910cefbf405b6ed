namespace Pemko.Game.Modes.Tracing.Pixels;

/// <summary>
/// To a child who has never painted here, or finds nothing to paint, a hand shows how it goes: it takes the colour and paints three cells, again and again.
/// </summary>
public sealed partial class PixelManager
{
    const int Shown = 3;

    readonly List<cellInfo> _objectsForHint = [];

    public SceneObject _handHelp { get; set; } = null!;

    IEnumerator<Wait> Demonstrate()
    {
        if (Selected is not { } swatch) yield break;
        _handHelp.CanvasPosition = swatch.Object.CanvasMiddle;
        yield return Wait.Seconds(1.2);
        _objectsForHint.AddRange(cells.Where(cell => cell.cellColorId == swatch.ID && !cell._isFilled).Take(Shown));
        foreach (var cell in _objectsForHint)
        {
            _handHelp.AnimateCanvasPosition(PlaceOf(cell), cell == _objectsForHint[0] ? 1 : .4f).Ease(Ease.SineInOut);
            yield return Wait.Seconds(cell == _objectsForHint[0] ? 1.3 : .6);
            cell.Shown.Text = "";
            Drop(cell, cell.cellColor.Color.WithAlpha(.6f));
        }
        yield return Wait.Seconds(.7);
    }

    void ResetHintObjects()
    {
        foreach (var cell in _objectsForHint)
        {
            cell.Shown.Color = Color.Clear;
            cell.ShowNumber(isNumberActive);
        }
        _objectsForHint.Clear();
    }
}
