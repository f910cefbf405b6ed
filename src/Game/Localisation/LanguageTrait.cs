namespace Pemko.Game.Localisation;

/// <summary>What holds for some languages. Which ones, the table <c>tools/Workshop/texts/languages.csv</c> says.</summary>
public enum LanguageTrait
{
    /// <summary>The game has its letters, and English words that begin with them.</summary>
    TeachesLetters,

    /// <summary>Grown-ups know digits of its own.</summary>
    OwnDigits,

    /// <summary>"A message from Rulo" begins with the name.</summary>
    SenderFirst,

    /// <summary>"Find the owl" begins with the owl.</summary>
    PictureFirst,

    /// <summary>"Pop all balloons with a 3" begins with the number, or the letter.</summary>
    NumberFirst,

    /// <summary>The pages about us tell the whole story.</summary>
    FullStory,

    /// <summary>The pages about us tell little of the story.</summary>
    ShortStory,

    /// <summary>The film tells little of the story.</summary>
    ShortFilm,

    /// <summary>Its texts are short altogether.</summary>
    ShortTexts,

    /// <summary>The founder has no message to parents on their first page.</summary>
    NoFounder,

    /// <summary>The pages about us have no message to parents.</summary>
    NoMessage,

    /// <summary>The pages about us have no inspiring text.</summary>
    NoInspiringText,

    /// <summary>The inspiring text of the pages about us goes below.</summary>
    InspiringTextBelow,

    /// <summary>The pages about us are set as in Hindi.</summary>
    SetLikeHindi,

    /// <summary>The story would be too long for a page of the welcome.</summary>
    OnePageOfWelcome,
}
