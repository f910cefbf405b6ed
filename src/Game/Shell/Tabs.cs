namespace Pemko.Game.Shell;

/// <summary>
/// The tabs of a page. Each names the template of what it shows, which is made when it is first chosen; a tab whose template isn't there doesn't show.
/// </summary>
public sealed class Tabs : Component
{
    /// <summary>The contents are put here.</summary>
    public SceneObject? Holder { get; set; }

    public Tab? Chosen { get; private set; }

    /// <summary>Another one is chosen.</summary>
    public event Action<Tab>? Changed;

    /// <summary>The one that the back key returns to.</summary>
    public Tab? First => All.FirstOrDefault();

    IEnumerable<Tab> All => Object.GetInChildren<Tab>();

    public void Press(SceneObject button)
    {
        if (button != Chosen?.Object) this.AnswerPress(button, () => Choose(button.Need<Tab>()), after: .3f);
    }

    public void Choose(Tab chosen)
    {
        Chosen = chosen;
        foreach (var tab in All) tab.Show(tab == chosen, Holder!);
        Changed?.Invoke(chosen);
    }
}
