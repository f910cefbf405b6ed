using System.Numerics;

namespace Pemko.Game.Characters;

/// <summary>During the balloon games he is beside the screen and looks in from there, one thing after the other.</summary>
public sealed partial class LionSpineAnimationController
{
    const string Thumbs = "Entry_Thumbs_Up", Smile = "Entry_Smile";
    const float LeanSeconds = .3f, Tilt = -55;

    /// <summary>Where his feet are then.</summary>
    static readonly Vector2 leaning = new(-55, 49);

    /// <summary>The game is just beginning or ending, and he stays out of it.</summary>
    bool isAnimStart = true;

    bool isLookingIn;

    /// <summary>What he shows when he is done with the present one.</summary>
    bool isCorrentAnimShow, isWrongAnimShow;

    /// <summary>The game is on: he may look in.</summary>
    public void setSideEntryFlag() => (isAnimStart, isCorrentAnimShow, isWrongAnimShow) = (false, false, false);

    public void setSideEntryFlagDisable() => isAnimStart = true;

    /// <summary>Points at what is to be done, unless he is showing something else.</summary>
    public void showEntry_Pointing(bool isplaySound)
    {
        if (isAnimStart || isLookingIn) return;
        if (isplaySound) GamePlaySounds.Instance.PlayMotivationSound(0);
        Do(AnimationState.TouchComplete, LookIn("Entry_Pointing"));
    }

    /// <summary>Thumbs up!</summary>
    /// <param name="isplaysound">With an encouraging word.</param>
    public void showProperBalloonBlastAnim(bool isplaysound)
    {
        if (isplaysound && !isAnimStart) SayEncouragement();
        isCorrentAnimShow = true;
        LookInSoon();
    }

    /// <summary>Laughs with a child that popped the wrong one.</summary>
    public void showWrongBalloonBlastAnim(bool isthumsup)
    {
        isWrongAnimShow = true;
        LookInSoon();
    }

    /// <summary>The game is won: a smile becomes a thumbs-up, and he goes.</summary>
    public void balloonGameCompleteAnimSet()
    {
        if (Skeleton.Current == Smile) Do(AnimationState.TouchComplete, [Thumbs]);
        GoOut();
    }

    void LookInSoon()
    {
        if (!isAnimStart && !isLookingIn && TakeWaiting() is { } next) Do(AnimationState.TouchComplete, LookIn(next));
    }

    string? TakeWaiting()
    {
        var next = isCorrentAnimShow ? Thumbs : isWrongAnimShow ? Smile : null;
        if (isCorrentAnimShow) isCorrentAnimShow = false;
        else isWrongAnimShow = false;
        return next;
    }

    IEnumerable<string> LookIn(string first)
    {
        isLookingIn = true;
        if (!IsSeen) Place(Outside);
        Frame?.EnableLionCanvas();
        try
        {
            for (var next = first; next != null; next = TakeWaiting())
            {
                Move(leaning, Tilt, LeanSeconds);
                if (next == Smile) Call(LionLaughSound, 1);
                yield return next;
                GoOut();
                yield return "Idle";
            }
        }
        finally { isLookingIn = false; }
    }
}
