using Pemko.Game.Shell;

namespace Pemko.Game.Characters;

/// <summary>What he does at right and wrong answers.</summary>
public sealed partial class LionSpineAnimationController
{
    /// <summary>One shake of the head at a time, however fast a child errs.</summary>
    const float SecondsPerShake = 1.5f;

    /// <summary>Seconds until his hands meet for the first time.</summary>
    const float FirstClap = .45f;

    static readonly string[] shakes = ["Saying_No", "Saying_No_1", "Saying_No_2"];

    readonly List<string> lstPemkoCorrectAnim = ["N/Pe_N_Correct", "N/Pe_N_You_Got_This", "Dance_Step", "Clapping"];
    int indexRightMatchAnim, WrongAnim;

    /// <summary>He may shake his head. Not before he has shown a board for the first time.</summary>
    bool iswrongAnimComplete;

    /// <summary>He is glad about a right answer, each time in another way.</summary>
    /// <param name="isOnlyLionAnim">Zuli doesn't come.</param>
    public void RightMatchAnimation(bool isOnlyLionAnim) => Do(AnimationState.Normal, NextCheer(isOnlyLionAnim));

    public void LionClapping() => Do(AnimationState.Normal, Clap());

    public void LionDanceStep() => RightMatchAnimation_ShapeSearch("Dance_Step");

    public void RightMatchAnimation_ShapeSearch(string animName) => Do(AnimationState.Normal, [animName]);

    /// <summary>He shakes his head, with a smile.</summary>
    public void WrongAnimationCall()
    {
        if (!iswrongAnimComplete) return;
        Do(AnimationState.Normal, [shakes[WrongAnim % shakes.Length]]);
        Call(Refusals[WrongAnim++ % Refusals.Count]);
        iswrongAnimComplete = false;
        CallAfter(SecondsPerShake, setwrongAnimflag_1);
    }

    /// <summary>A sticker or a stamp was chosen: never without a kind word.</summary>
    public void StickerCollect()
    {
        Do(AnimationState.Complete, NextCheer(true).Concat(NextDance()));
        if (IsLively(lstPemkoCorrectAnim[indexRightMatchAnim])) GamePlaySounds.Instance.PlayMotivationSound();
    }

    static bool IsLively(string cheer) => cheer is "Dance_Step" or "Clapping";

    /// <summary>Says something kind, and lets Zuli come for the liveliest two.</summary>
    IEnumerable<string> NextCheer(bool isAlone)
    {
        if (++indexRightMatchAnim >= lstPemkoCorrectAnim.Count)
        {
            indexRightMatchAnim = 0;
            lstPemkoCorrectAnim.Shuffle();
        }
        var cheer = lstPemkoCorrectAnim[indexRightMatchAnim];
        bool isLively = IsLively(cheer);
        if (cheer == "N/Pe_N_You_Got_This") Speak("You did it");
        else if (!isLively || !isAlone) GamePlaySounds.Instance.PlayMotivationSound(0);
        if (isLively && !isAlone && Rabbit_Gameplay.Instance is { } zuli) zuli.CallAfter(.2f, zuli.RabbitEnterWithBoard);
        return cheer == "Clapping" ? Clap() : [cheer];
    }

    IEnumerable<string> Clap()
    {
        Sound(ClapSound, FirstClap);
        yield return "Clapping";
    }

    void setwrongAnimflag_1() => iswrongAnimComplete = true;
}
