using Pemko.Engine.Controls;
using Pemko.Engine.Scene;
using Pemko.Game.Shell.Lists;

namespace Pemko.Game.Shell.Keys;

/// <summary>The home screen's navigation: it also takes in the rows of the drop-down with the children's names while that is open.</summary>
public sealed class MainScreenNavigation : ScreenNavigation
{
    static readonly PerRun<MainScreenNavigation?> stored = new(() => null);

    public static MainScreenNavigation? Instance => stored.Value.Exists() ? stored.Value : null;

    public void MainMenuSelectFirstSelectable() => SelectFirstSelectable();

    /// <summary>Each row scrolls into view when a key reaches it.</summary>
    public void AddDropDownChildIntoSelectable(IEnumerable<Selectable> rows, ScrollView list)
    {
        foreach (var row in rows)
        {
            lstOfExplicitSelectables.Add(new() { selectableObject = row, IsDropDownChild = true });
            if (row.Get<SelectScrollObject>() == null) row.Object.Add<SelectScrollObject>().itemScrollbar = list;
        }
    }

    public void ClearDropDownChild() => lstOfExplicitSelectables.RemoveAll(e => e.IsDropDownChild);

    protected override void OnCreated()
    {
        if (Instance == null) stored.Value = this;
    }
}
