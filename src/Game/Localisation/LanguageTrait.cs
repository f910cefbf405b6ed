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
}
