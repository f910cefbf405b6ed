using Pemko.Game.Family;

namespace Pemko.Game.Modes.Balloon.Pop;

/// <summary>In the first game a hand taps the first balloon, which carries the target; the sky waits until it is popped.</summary>
public sealed partial class BalloonPopMode
{
    const string HelpKey = "BalloonPopModeHelp";

    BalloonExplosion? HelpShowBalloonObj;

    /// <summary>The next balloon comes at once.</summary>
    bool isResumed;

    /// <summary>The hand.</summary>
    public SceneObject ClickHint { get; set; } = null!;

    /// <summary>The child has yet to pop its first balloon: wrong ones stay.</summary>
    public bool isShowHelp { get; private set; }

    /// <summary>The hand shows: no balloon comes, and those that are there hang still.</summary>
    public bool isStartHelpWait { get; private set; }

    void HelpWith(BalloonExplosion balloon)
    {
        if (HelpShowBalloonObj != null) return;
        HelpShowBalloonObj = balloon;
        CallRepeatedly(1, 1, showHandHelp);
    }

    void showHandHelp()
    {
        bool isWanted = isShowHelp && HelpShowBalloonObj.Exists() && FamilySwitch.Hints.IsOn;
        if (isWanted && HelpShowBalloonObj!.Object.LocalPosition.Y < 0) return;
        CancelCall(showHandHelp);
        if (!isWanted) return;
        isStartHelpWait = true;
        foreach (var balloon in Balloons) balloon.Hang();
        ClickHint.SetParent(HelpShowBalloonObj!.HandContainer, keepPlace: false);
        ClickHint.AnchoredPosition = default;
        ClickHint.Active = true;
    }

    void EndHand()
    {
        CancelCall(showHandHelp);
        if (!ClickHint.Exists() || !ClickHint.Active) return;
        ClickHint.Destroy();
        World.Preferences.SetInt(HelpKey, 1);
    }

    void ResumeSky(BalloonExplosion popped)
    {
        CallAfter(.5f, resetHelpFlag);
        foreach (var balloon in Balloons)
        {
            if (balloon == popped || !balloon._isDown) continue;
            balloon.LiveFor(BalloonExplosion.Life);
            StartAnimation(balloon);
        }
    }

    void resetHelpFlag() => (isShowHelp, isStartHelpWait, isResumed) = (false, false, true);
}
