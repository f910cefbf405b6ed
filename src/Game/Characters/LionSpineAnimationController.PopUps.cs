namespace Pemko.Game.Characters;

/// <summary>For activities during which he is away: he pops up from below, says yes or no, and is gone again.</summary>
public sealed partial class LionSpineAnimationController
{
    const float FromCorner = 85;

    /// <summary>Only his upper half is seen, so that he covers little of the board.</summary>
    const float Sunk = -115;

    int RightMatchCountWithoutCharacter;

    public bool IsLionInScreen { get; private set; }

    /// <summary>He or Zuli is glad about a right answer, in turn.</summary>
    public void RightMatchAnimationWithoutCharacter()
    {
        if (RightMatchCountWithoutCharacter++ % 2 == 1) Rabbit_Gameplay.Instance?.RabbitEnterWithBoard();
        else if (!IsLionInScreen) Do(AnimationState.TouchComplete, PopUp(FreeCorner, "C_Saying_Yes"));
    }

    public void WrongAnimationCallWithoutCharacter()
    {
        if (!IsLionInScreen) Do(AnimationState.TouchComplete, PopUp(FreeCorner, "Saying_No_1"));
    }

    /// <summary>The same on the left, where the right corner is taken.</summary>
    public void WrongAnimationCall_numberpaint()
    {
        if (!IsLionInScreen) Do(AnimationState.TouchComplete, PopUp(LionAnchrPos.X, shakes[WrongAnim++ % shakes.Length]));
    }

    /// <summary>Ducks out of the picture.</summary>
    public void CallOutsideAnimation() => Do(AnimationState.TouchComplete, DuckOut());

    /// <summary>The same in the right corner.</summary>
    public void HideLionAtBottomRight()
    {
        Place(RightCorner);
        CallOutsideAnimation();
    }

    IEnumerable<string> DuckOut()
    {
        yield return "Exit_FS";
        pemkoisOutSide = true;
        Place(Outside);
    }

    float RightCorner => Object.Parent!.Size.X - FromCorner;

    /// <summary>The right one, or the left one where Next would cover his face.</summary>
    float FreeCorner => Frame is { Controls.IsCornerTaken: true } ? LionAnchrPos.X : RightCorner;

    IEnumerable<string> PopUp(float x, string answer)
    {
        IsLionInScreen = true;
        bool wasSeen = IsSeen;
        Place(x);
        Object.AnchoredPosition = new(x, Sunk);
        Frame?.EnableLionCanvas();
        try
        {
            yield return "C_Entry";
            if (answer == "C_Saying_Yes") Speak("Lion say Yes");
            else Call(LionNoNo);
            yield return answer;
            yield return "Exit_FS";
        }
        finally
        {
            IsLionInScreen = false;
            Frame?.ShowPemko(wasSeen);
            setDefaultPosition();
        }
    }
}
