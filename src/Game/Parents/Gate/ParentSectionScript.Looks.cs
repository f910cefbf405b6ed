using System.Numerics;
using Pemko.Game.Localisation;
using Pemko.Game.Shell;

namespace Pemko.Game.Parents.Gate;

/// <summary>What the gate shows and says.</summary>
public sealed partial class ParentSectionScript
{
    const string FetchSomebody = "please_ask_an_adult_for_help";
    const float SlideSeconds = .35f, Below = 420;

    /// <summary>What is to be done.</summary>
    public Label? Guide { get; set; }

    /// <summary>The words in the language of the game, and in brackets in that of the machine.</summary>
    public Label? RandomPassword { get; set; }
    public Label? RandomPassword_English { get; set; }

    public Label? Formula { get; set; }
    public Label? Footnote { get; set; }

    /// <summary>Formula, places and the key that takes back; it has the room of the words when there are none.</summary>
    public SceneObject? Entry { get; set; }

    /// <summary>They come in from below and wave.</summary>
    public SceneObject? Mom { get; set; }
    public SceneObject? Dad { get; set; }

    static LocaleManager Languages => LocaleManager.Instance;

    void ShowQuestion()
    {
        Guide?.setTextWithID(Question.IsWords ? "txtGateNumbers" : "txtGateSum");
        if (GameUIController.Instance.NextOpen_ParentShareScreen == NEXTOPEN_PARENTSHARESCREEN.OurStoryHelp) Footnote?.setTextWithID("txtGateShare");
        if (Formula != null) (Formula.Text, Formula.Object.Active) = (Question.Formula, !Question.IsWords);
        foreach (var words in new[] { RandomPassword, RandomPassword_English }) words!.Object.Active = Question.IsWords;
        if (!Question.IsWords && Entry.Exists()) Entry.AnchoredPosition = new(0, 118);
        if (Question.IsWords) ShowWords(Languages.currentLocale.languageLocale, Languages.getSystemLanguageCode());
    }

    void ShowWords(string language, string machine)
    {
        RandomPassword!.Text = Question.InWords(language);
        bool isSame = language.Equals(machine, StringComparison.OrdinalIgnoreCase);
        RandomPassword_English!.Object.Active = !isSame;
        if (isSame) RandomPassword.Object.AnchoredPosition -= new Vector2(0, 15);
        else RandomPassword_English.Text = $"({Question.InWords(machine)})";
        Languages.ChangeFontForText_1(RandomPassword, language);
        Languages.ChangeFontForText_1(RandomPassword_English, machine);
    }

    IEnumerator<Wait> Greet()
    {
        float there = Mom!.AnchoredPosition.Y;
        foreach (var parent in new[] { Mom, Dad! }) parent.AnchoredPosition -= new Vector2(0, Below);
        yield return Wait.Seconds(.2);
        StartRoutine(Ask());
        foreach (var parent in new[] { Mom, Dad! }) parent.AnimateAnchoredY(there, SlideSeconds).Ease(Ease.QuadOut);
        yield return Wait.Seconds(SlideSeconds);
        foreach (var parent in new[] { Mom, Dad! }) parent.Need<Skeleton>().Play("Hi_Anim");
    }

    /// <summary>Pemko may still be saying hello on the home screen.</summary>
    static IEnumerator<Wait> Ask()
    {
        yield return BackgroundMusicController.Instance.Silence();
        BackgroundMusicController.Instance.PlayAssetBundleSound(FetchSomebody, BackgroundMusicController.SoundType.vocal);
    }
}
