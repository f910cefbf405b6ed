using Pemko.Game.Localisation;
using Pemko.Game.Shell;

namespace Pemko.Game.ModeHost;

/// <summary>Tells the child what to do: in the title, and by a voice that says it at once, once more, and whenever it is asked to.</summary>
public sealed partial class ActivityView
{
    /// <summary>Seconds in which the instruction can be asked for once.</summary>
    const float HearAgain = 2;

    /// <summary>The same for the name of a piece; who counts is quicker.</summary>
    internal const float BetweenNames = .6f, BetweenNumbers = .5f;

    double askedAt = -HearAgain, tappedAt = -BetweenNames;

    bool InEnglish => LocaleManager.InEnglish;

    /// <summary>The title comes down again and the instruction is spoken again.</summary>
    public void CalltitleInstruction()
    {
        callMotivationSoundifidle();
        if (Row.Has(ModeTraits.AsksForSound)) Header.Stays = false;         // from now on the child listens
        if (!Row.Has(ModeTraits.NoTitle) && Row.RepeatAfter > 0) Header.Repeat();
        CallInstructionSound();
    }

    /// <summary>Says the instruction, unless its button is away: then there is none in this language, or the activity is over.</summary>
    public void CallInstructionSound()
    {
        if (Frame is { HasReplay: false } || Row.Has(ModeTraits.SpokenInEnglish) && !InEnglish) return;
        BackgroundMusicController.Instance.DoFadebackGroundMusic();
        if (Row.Has(ModeTraits.SpeaksItself)) Mode?.PlayInstructionSound();
        else if (InstructionClip is { } clip) Speak(clip, Row.SpeakAfter, isInstruction: true);
        if (!Row.Has(ModeTraits.AsksForPicture)) return;
        if (Row.Instruction == null) SpeakAskedPicture();
        else PlayAskedSound();
    }

    /// <summary>The child wants to hear it again. One repetition after the other is enough.</summary>
    public void onAudioButtonClick(SceneObject button)
    {
        if (IsCallPending(CalltitleInstruction) || Header.IsRepeating || World.Clock.Now < askedAt + HearAgain) return;
        askedAt = World.Clock.Now;
        CalltitleInstruction();
    }

    string? InstructionClip => InEnglish && Row.InstructionInEnglish is { } english ? english : IsOtherwise ? Row.Otherwise!.Value.Instruction : Row.Instruction;

    string? Title => Row.Title == null ? null
        : Row.Has(ModeTraits.AsksForPicture) && Row.Instruction == null ? AskedTitle
        : LocalizationExtention.GetTextFromID(IsOtherwise ? Row.Otherwise!.Value.Title : Row.Title);

    /// <summary>The second question of a mode that has two.</summary>
    bool IsOtherwise => RandomId == 0 && Row.Otherwise != null;

    void BeginInstruction()
    {
        if (Title is { } title) Header.Write(title);
        Header.Stays = Row.Has(ModeTraits.TitleStays);
        if (Row.Has(ModeTraits.TitleOnRepeat | ModeTraits.NoTitle)) Header.Object.Active = false;
        else Header.ComeDown();
        if (Row.RepeatAfter <= 0) return;
        CallInstructionSound();
        CallAfter(Row.RepeatAfter, CalltitleInstruction);
    }

    void ShowReplayButton()
    {
        if (Frame is { } frame)
            frame.HasReplay = AudioManager.Instance.SoundStatus && !Row.Has(ModeTraits.NoReplay) && (InEnglish || !Row.Has(ModeTraits.ReplayInEnglish));
    }

    /// <summary>Says the name of what the child has tapped, unless another one has only just begun: nobody understands two at once.</summary>
    /// <returns>whether it is said</returns>
    public bool SayTapped(string word, float atLeastAfter = BetweenNumbers)
    {
        if (Model.isDragObject || World.Clock.Now < tappedAt + atLeastAfter) return false;
        tappedAt = World.Clock.Now;
        Speak(word);
        callMotivationSoundifidle();
        return true;
    }

    /// <summary>A clip of the voice pack.</summary>
    public void Speak(string clip, float delay = 0, bool isInstruction = false) =>
        BackgroundMusicController.Instance.PlayAssetBundleSound(clip, BackgroundMusicController.SoundType.vocal, delay, isInstruction);
}
