using System.Numerics;
using Pemko.Game.Shell;

namespace Pemko.Game.Characters;

/// <summary>He steps out of the picture to the left, and in again.</summary>
public sealed partial class LionSpineAnimationController
{
    const float Outside = -190, StepSeconds = .5f;

    /// <summary>His place beside the board.</summary>
    Vector2 LionAnchrPos;

    public float scaleForNormal { get; set; } = 1;

    /// <summary>On screens with a notch.</summary>
    public float scaleForNotch { get; set; } = 1;

    /// <summary>He has stepped out.</summary>
    public bool pemkoisOutSide { get; private set; }

    /// <summary>However he got there.</summary>
    bool IsAway => Object.AnchoredPosition.X < LionAnchrPos.X - 1;

    public void SideStepIn()
    {
        if (!pemkoisOutSide) return;
        Place(Outside);
        SideStepInCC();
    }

    public void SideStepOut()
    {
        SideStepOutCC();
        pemkoisOutSide = true;
    }

    /// <summary>The lent Pemko goes, this one comes.</summary>
    public void SideStepInCC()
    {
        Do(AnimationState.TouchComplete, ["Screen_Entry"]);
        StepIn();
    }

    /// <summary>This Pemko goes, the lent one comes.</summary>
    public void SideStepOutCC()
    {
        Do(AnimationState.TouchComplete, ["Screen_Exit"]);
        GoTo(Outside);
        Sound(LionJump_Out);
    }

    /// <summary>At his place at once, upright.</summary>
    public void setDefaultPosition() => Place(LionAnchrPos.X);

    /// <summary>He slides to his place or out of the picture, without a motion of his own.</summary>
    public void resetPosforBalloonPop(bool resetInsideScreen)
    {
        pemkoisOutSide = !resetInsideScreen;
        Do(AnimationState.TouchComplete, StandBy());
        GoTo(resetInsideScreen ? LionAnchrPos.X : Outside);
    }

    /// <summary>Jumps into the picture from below.</summary>
    public void JumInScreenLionForStampCollection() => Do(AnimationState.Normal, JumpIn());

    IEnumerable<string> JumpIn()
    {
        setDefaultPosition();
        Frame?.EnableLionCanvas();
        Sound(LionJump_In, .5f);
        yield return "Entry";
    }

    void StepIn()
    {
        pemkoisOutSide = false;
        GoTo(LionAnchrPos.X);
        Sound(LionJump_In);
    }

    void Place(float x)
    {
        Object.KillAnimations();
        Object.AnchoredPosition = LionAnchrPos with { X = x };
        Object.Rotation = 0;
        Object.Scale = new(GameUIController.Instance.isNotchDevice ? scaleForNotch : scaleForNormal);
    }

    void GoOut()
    {
        pemkoisOutSide = true;
        GoTo(Outside);
    }

    void GoTo(float x) => Move(LionAnchrPos with { X = x }, 0, StepSeconds);

    /// <summary>The last word counts: wherever he was going, he goes there now.</summary>
    void Move(Vector2 to, float rotation, float seconds)
    {
        Object.KillAnimations();
        Object.AnimateAnchoredPosition(to, seconds);
        Object.AnimateRotation(rotation, seconds);
    }
}
