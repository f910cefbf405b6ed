namespace Pemko.Game.Localisation;

/// <summary>Gives a text another height in languages that need more room, or less; -1 leaves it as it is.</summary>
public sealed class langaugesWiseHeightChange : Component
{
    public int HindiHeight { get; set; } = -1;
    public int MarthiHeight { get; set; } = -1;
    public int GermanHeight { get; set; } = -1;
    public int SpanishHeight { get; set; } = -1;
    public int FrenchHeight { get; set; } = -1;
    public int PortugueseHeight { get; set; } = -1;
    public int RussianHeight { get; set; } = -1;

    protected override void OnStarted()
    {
        var code = LocaleManager.Instance.currentLocale.languageLocale;
        if (code is "HI" or "NE" or "MR") Object.Need<Label>().LineSpacing = 1;
        int height = code switch
        {
            "HI" or "NE" => HindiHeight,
            "MR" => MarthiHeight,
            "DE" => GermanHeight,
            "ES" => SpanishHeight,
            "FR" => FrenchHeight,
            "PT" => PortugueseHeight,
            "RU" => RussianHeight,
            _ => -1,
        };
        if (height > 0) Object.Size = Object.Size with { Y = height };
    }
}
