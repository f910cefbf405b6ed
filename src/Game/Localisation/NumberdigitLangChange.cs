namespace Pemko.Game.Localisation;

/// <summary>A button that turns all converted numbers into the digits that everybody knows, and back.</summary>
public sealed class NumberdigitLangChange : Component
{
    static readonly PerRun<Action<bool>?> handlers = new(() => null);

    public static event Action<bool> OnDigitLangChange
    {
        add => handlers.Value += value;
        remove => handlers.Value -= value;
    }

    /// <summary>The next press shows the digits that everybody knows.</summary>
    public bool isClickOnButton { get; set; } = true;

    public void OnButtonClick()
    {
        handlers.Value?.Invoke(isClickOnButton);
        isClickOnButton = !isClickOnButton;
    }
}
