using Pemko.Game.Characters;

namespace Pemko.Game.ModeHost;

/// <summary>Pemko shares the activity: he shows the board, is glad with the child, and encourages it when it has been thinking for long.</summary>
public sealed partial class ActivityView
{
    /// <summary>Seconds without a touch until he encourages the child, and from one time to the next.</summary>
    internal const float motivationsoundTime = 10;

    /// <summary>The right answers after which he cheers.</summary>
    int[] cheersAfter = [];

    /// <summary>The last encouragement was a kind word; the next one repeats what to do.</summary>
    bool isMotivationSoundplay;

    static LionSpineAnimationController? Pemko => LionSpineAnimationController.Instance;

    /// <summary>He shakes his head.</summary>
    public void ShakeHead() => Pemko?.WrongAnimationCall();

    /// <summary>After a right answer. The last one of an activity has a celebration of its own.</summary>
    public void callCorrectLionAnim()
    {
        if (!IsLevelCompleted && cheersAfter.Contains(Model.CorrectCount)) Pemko?.RightMatchAnimation(false);
    }

    /// <summary>The child does something: the time until he encourages it begins anew, or never ends when all is done.</summary>
    public void callMotivationSoundifidle()
    {
        if (Pemko is not { } pemko) return;
        pemko.CancelCall(pemko.ShowingAlphabatsforMotivation_1);
        if (IsLevelCompleted || isLeaving) return;
        pemko.setNormalstate();
        pemko.CallAfter(motivationsoundTime, pemko.ShowingAlphabatsforMotivation_1);
    }

    /// <summary>Zuli comes and looks at the board, where she finds room beside it.</summary>
    public void callZulihint()
    {
        if (!Row.StandsAtOnce) Rabbit_Gameplay.Instance?.ZuliHint();
    }

    /// <summary>Tells the child once more what to do, when it is the turn of that.</summary>
    /// <returns>false: a kind word is next</returns>
    internal bool RemindOfInstruction()
    {
        bool reminds = isMotivationSoundplay;
        isMotivationSoundplay = !reminds;
        if (reminds && !Row.Has(ModeTraits.ToldOnce)) CalltitleInstruction();
        return reminds;
    }

    void callSpineAnimation()
    {
        if (isLeaving || IsLevelCompleted || Pemko is not { } pemko) return;
        pemko.StartRoutine(pemko.ShowingAlphabats(.5f));
        callMotivationSoundifidle();
    }

    /// <summary>Once or twice an activity: after every answer it would soon mean nothing.</summary>
    int[] ChooseCheers() => Row.CheersAfter ?? Model.TotalCheckMarkCount switch
    {
        >= 8 => OneOf([4, 6], [5, 6], [5, 6], [6]),
        >= 5 => OneOf([2, 4], [2, 4], [4, 5]),
        3 => OneOf([1], [2]),
        _ => OneOf([2], [3]),
    };

    int[] OneOf(params int[][] choices) => World.Random.AnyOf(choices);
}
