namespace Pemko.Game.Parents;

/// <summary>Beside a toggle that grows dark when it is on: its words turn white then.</summary>
public sealed class ChosenInk : Component
{
    readonly Dictionary<Label, Color> inks = [];

    public List<Label> Labels { get; set; } = [];

    Toggle Toggle => Object.Need<Toggle>();

    protected override void OnCreated()
    {
        foreach (var label in Labels) inks[label] = label.Tint;
    }

    protected override void OnEnabled()
    {
        Toggle.Changed += Show;
        Show(Toggle.IsOn);
    }

    protected override void OnDisabled() => Toggle.Changed -= Show;

    void Show(bool isOn)
    {
        foreach (var (label, ink) in inks) label.Tint = isOn ? Color.White : ink;
    }
}
