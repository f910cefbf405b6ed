namespace Pemko.Game.Shell.Lists;

/// <summary>On the content of a list whose lines hold controls: the up and down keys go from line to line, however far apart their controls lie.</summary>
public sealed class RowKeys : Component
{
    /// <summary>Called when a key reaches a control of the list; lines come and go.</summary>
    internal void Link(Selectable control)
    {
        var rows = Object.Children.Where(row => row.ActiveInScene && First(row, control) != null).ToList();
        int row = rows.FindIndex(r => control.Object == r || control.Object.IsBelow(r));
        (control.Up, control.Down) = (row > 0 ? First(rows[row - 1], control) : null, row >= 0 && row < rows.Count - 1 ? First(rows[row + 1], control) : null);
    }

    /// <summary>The control of a line that lies nearest below or above another one.</summary>
    static Selectable? First(SceneObject row, Selectable from) =>
        row.GetInChildren<Selectable>().Where(c => c.Interactable).MinBy(c => MathF.Abs(c.Object.CanvasMiddle.X - from.Object.CanvasMiddle.X));
}
