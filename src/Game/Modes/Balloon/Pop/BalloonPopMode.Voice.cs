using Pemko.Game.Localisation;
using Pemko.Game.Shell;

namespace Pemko.Game.Modes.Balloon.Pop;

/// <summary>The ribbon comes down and a voice says what to do; later Pemko leans in and says it again whenever the child hesitates.</summary>
public sealed partial class BalloonPopMode
{
    const float RibbonSeconds = 1, RibbonShown = -16, RibbonHidden = 160, PromptEvery = 15;

    public SceneObject ribbonContainer { get; set; } = null!;
    public Label ribbonTitle { get; set; } = null!;
    public SoundSource audioSource { get; set; } = null!;

    static bool IsTargetFirst => LocaleManager.Has(LanguageTrait.NumberFirst);

    /// <summary>Seconds from the first word to the second, unless that takes longer.</summary>
    static float delayforsound => LocaleManager.CurrentCode switch { "EN" => .8f, "MR" or "HI" => 1, _ => 1.3f };

    string Title
    {
        get
        {
            var text = LocalizationExtention.GetTextFromID(IsNumberMode ? "txt_mode19" : "txt_mode19_1");
            var place = IsNumberMode && !text.Contains("###", StringComparison.Ordinal) ? "##" : "###";
            return text.Replace(place, $" <color=#FFF700>{getCurrentSelectedNumber}</color>", StringComparison.Ordinal);
        }
    }

    void MoveRibbon(float y)
    {
        ribbonTitle.Text = Title;
        ribbonContainer.Active = true;
        ribbonContainer.AnimateAnchoredY(y, RibbonSeconds).Ease(y == RibbonShown ? Ease.Settle : Ease.QuadIn);
    }

    void SayInstruction() => StartRoutine(Instruct());

    /// <summary>The number of the balloon that has just popped is heard first.</summary>
    IEnumerator<Wait> Instruct()
    {
        yield return BackgroundMusicController.Instance.Silence();
        var (first, second) = (IsNumberMode ? "Touch number" : "Touch letter", getCurrentSelectedNumber);
        if (IsTargetFirst) (first, second) = (second, first);
        Say(first);
        Say(second, Math.Max(delayforsound, BackgroundMusicController.Instance.GetAssetBundleSoundLenght(first) - .1f));
    }

    /// <summary>The child does something: the next reminder is a while away.</summary>
    void RestartPrompt()
    {
        CancelCall(showMotivationAnimation_1);
        CallRepeatedly(PromptEvery, PromptEvery, showMotivationAnimation_1);
    }

    void showMotivationAnimation_1()
    {
        Pemko?.showEntry_Pointing(false);
        SayInstruction();
    }

    static void Say(string clip, float delay = 0) => Host.Speak(clip, delay);

    IEnumerator<Wait> PlayClip(SoundClip? CurrentClip, float Delay)
    {
        yield return Wait.Seconds(Delay);
        audioSource.PlayOneShot(CurrentClip);
    }
}
