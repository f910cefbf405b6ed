using Pemko.Game.Localisation;
using Pemko.Game.Shell;

namespace Pemko.Game.ModeHost;

/// <summary>"Find the owl": title and instruction that name one of the pictures.</summary>
public sealed partial class ActivityView
{
    const string colorCode = "<color=#FFF700>", endcolor = "</color>";

    bool BeginsWithVowel => ImgName != "" && "AEIOU".Contains(char.ToUpperInvariant(ImgName[0]));

    string AskedTitle => InEnglish ? $"Find {(BeginsWithVowel ? "An" : "The")}{colorCode} {ImgName}{endcolor}"
        : LocalizationExtention.GetTextFromID("txt_mode23").Replace("###", $"{colorCode} {LocalizationExtention.GetTextFromID(ImgName)}{endcolor}");

    void SpeakAskedPicture()
    {
        var (name, isNameFirst) = (ImgName.ToLowerInvariant(), !BeginsWithVowel && LocaleManager.Has(LanguageTrait.PictureFirst));
        Speak(isNameFirst ? name : BeginsWithVowel ? "Find an" : "Find the", isInstruction: true);
        if (isNameFirst) Speak("Find the", 1.1f, true);
        else Speak(name, BeginsWithVowel && LocaleManager.CurrentCode == "FA" ? 2 : 1, true);
    }

    /// <summary>The noise of the vehicle that is looked for, after the question.</summary>
    void PlayAskedSound()
    {
        var music = BackgroundMusicController.Instance;
        StartRoutine(music.PlayForcedClip(World.Sounds.Find($"Sound/{ImgName}_Voice"), BackgroundMusicController.SoundType.vocal, 2.4f, true));
    }
}
