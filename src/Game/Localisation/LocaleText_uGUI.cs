namespace Pemko.Game.Localisation;

/// <summary>Keeps the label beside it in the family's language. A screen that fills a label itself switches this off.</summary>
public class LocaleText_uGUI : FollowsLanguage
{
    string defaultFont = "";

    /// <summary>The text's id. Without one it is found by what the label shows.</summary>
    public string txtID { get; set; } = "";

    /// <summary>Keeps the label's own font in every language.</summary>
    public bool isUpdateHindifont { get; set; }

    /// <summary>For names that are written in Latin letters everywhere.</summary>
    public bool englishText { get; set; }

    /// <summary>What was last put into the text's placeholder.</summary>
    internal TextFormation Formation { get; set; }

    protected Label thisText => Object.Need<Label>();

    protected override void OnCreated() => defaultFont = thisText.Font;

    protected override void OnEnabled()
    {
        if (txtID == "") txtID = LocaleManager.Instance.GetIDFromText(thisText.Text);
        base.OnEnabled();
    }

    protected override void Follow(Locale language)
    {
        if (!isUpdateHindifont) thisText.Font = englishText || language.LanguageFont == "" ? defaultFont : language.LanguageFont;
        thisText.setFormattedTextWithID(txtID, Formation);
    }
}
