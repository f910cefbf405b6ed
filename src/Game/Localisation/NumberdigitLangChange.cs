namespace Pemko.Game.Localisation;

/// <summary>A button that turns all converted numbers into the digits that everybody knows, and back.</summary>
public sealed class NumberdigitLangChange : Component
{
    public static Signal<Action<bool>> OnDigitLangChange { get; } = new();

    /// <summary>The next press shows the digits that everybody knows.</summary>
    public bool isClickOnButton { get; set; } = true;

    public void OnButtonClick()
    {
        OnDigitLangChange.Tell(hear => hear(isClickOnButton));
        isClickOnButton = !isClickOnButton;
    }
}
