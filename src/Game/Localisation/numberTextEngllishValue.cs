namespace Pemko.Game.Localisation;

/// <summary>Both forms of the number that a label shows; <see cref="NumberdigitLangChange"/> changes between them.</summary>
public sealed class numberTextEngllishValue : Component
{
    public string EnglishValue { get; set; } = "";
    public string OtherLangValue { get; set; } = "";

    protected override void OnEnabled() => NumberdigitLangChange.OnDigitLangChange.Hear(Show);

    void Show(bool english) => Object.Need<Label>().Text = english ? EnglishValue : OtherLangValue;
}
