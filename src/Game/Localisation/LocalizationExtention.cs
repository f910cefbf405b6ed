namespace Pemko.Game.Localisation;

/// <summary>Puts texts on labels by their ids. An unknown id leaves what the label shows.</summary>
public static class LocalizationExtention
{
    /// <summary>Stands in the table for a text that is meant to be empty.</summary>
    const string Nothing = "@";

    public static string GetTextFromID(string id) => LocaleManager.Instance.GetTextFromID(id);

    public static void setTextWithID(this Label text, string id) => text.setFormattedTextWithID(id, default);

    /// <summary>From now on the label follows the language with this text, if it follows it at all.</summary>
    public static void setFormattedTextWithID(this Label text, string id, TextFormation formation)
    {
        var found = LocaleManager.Instance.GetFormattedTextFromID(id, formation);
        if (found == "") return;
        if (text.Get<LocaleText_uGUI>() is { } follower) (follower.txtID, follower.Formation) = (id, formation);
        text.Text = found == Nothing ? "" : found;
    }

    public static void setText(this Label text, string value) => text.Text = value;

    public static string? GetTextID(this Label text) => text.Get<LocaleText_uGUI>()?.txtID;
}
