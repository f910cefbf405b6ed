namespace Pemko.Game.Localisation;

/// <summary>
/// A text that speaks to a family in the language that it is about to choose, while the game still speaks another. The screen tells it which one:
/// <c>Object.SpeakIn("DE")</c> reaches all of them.
/// </summary>
public sealed class OfferedText : Component
{
    public string txtID { get; set; } = "";

    /// <summary>The text that takes the place of "###", in the same language.</summary>
    public string FillID { get; set; } = "";

    /// <summary>For a line that only repeats the one above it.</summary>
    public bool InBrackets { get; set; }

    internal void Speak(string code)
    {
        var (manager, label) = (LocaleManager.Instance, Object.Need<Label>());
        var text = manager.GetTextFromIDByLocaleCode(txtID, code);
        if (FillID != "") text = new TextFormation("###", manager.GetTextFromIDByLocaleCode(FillID, code)).Fill(text);
        if (text == "") return;
        (label.Font, label.Language) = (manager.GetFontFromLocale(code), code);
        label.Text = InBrackets ? $"({text})" : text;
    }
}

public static class OfferedTexts
{
    public static void SpeakIn(this SceneObject screen, string code)
    {
        foreach (var text in screen.GetInChildren<OfferedText>(includeHidden: true)) text.Speak(code);
    }
}
