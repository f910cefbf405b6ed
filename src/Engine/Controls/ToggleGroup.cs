using Pemko.Engine.Scene;

namespace Pemko.Engine.Controls;

/// <summary>Toggles of which only one can be on.</summary>
public sealed class ToggleGroup : Component
{
    readonly List<Toggle> toggles = [];

    /// <summary>The one that is on can be switched off by a press.</summary>
    public bool AllowsNone { get; set; }

    public Toggle? Chosen => toggles.Find(static t => t.IsOn);

    internal void Add(Toggle toggle)
    {
        if (!toggles.Contains(toggle)) toggles.Add(toggle);
        if (toggle.IsOn) SwitchOffOthers(toggle);
    }

    internal void Remove(Toggle toggle) => toggles.Remove(toggle);

    internal bool IsOnlyOne(Toggle toggle) => toggles.TrueForAll(t => t.IsOn == (t == toggle));

    internal void SwitchOffOthers(Toggle chosen)
    {
        foreach (var toggle in toggles.ToArray())
            if (toggle != chosen) toggle.IsOn = false;
    }
}
