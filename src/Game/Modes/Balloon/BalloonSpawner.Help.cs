namespace Pemko.Game.Modes.Balloon;

/// <summary>The first time, a hand taps the first balloon as soon as that can be seen well; until a balloon pops the sky waits.</summary>
public abstract partial class BalloonSpawner
{
    /// <summary>Beside a balloon further to the right the hand would leave the screen.</summary>
    const float RightMost = 400;

    SceneObject? HelpShowBalloonObj;

    /// <summary>Where it is stored that the child knows.</summary>
    public string HelpKey { get; set; } = "";

    /// <summary>The balloon is high enough for the hand; counted from the middle of the screen.</summary>
    public float HandFrom { get; set; }

    /// <summary>The hand.</summary>
    public SceneObject ClickHint { get; set; } = null!;

    /// <summary>The hand is still to come, or shows.</summary>
    public bool isShowHelp { get; private set; }

    /// <summary>It shows: no balloon comes, and those that are there hang still.</summary>
    public bool isStartHelpWait { get; private set; }

    protected override void OnEnabled() => isShowHelp = World.Preferences.GetInt(HelpKey) == 0;

    void HelpWith(Balloon balloon)
    {
        if (HelpShowBalloonObj != null || balloon.Object.CanvasPosition.X > RightMost) return;
        HelpShowBalloonObj = balloon.Object;
        CallRepeatedly(1, 1, showHandHelp);
    }

    void showHandHelp()
    {
        if (!isShowHelp || !HelpShowBalloonObj.Exists() || HelpShowBalloonObj.LocalPosition.Y < HandFrom) return;
        CancelCall(showHandHelp);
        isStartHelpWait = true;
        foreach (var balloon in Balloons) balloon.Hang();
        ClickHint.SetParent(HelpShowBalloonObj, keepPlace: false);
        ClickHint.AnchoredPosition = new(30, -40);
        ClickHint.Active = true;
    }

    /// <summary>Any pop shows that the child knows how: the others rise on.</summary>
    internal void EndHelp(Balloon popped)
    {
        if (!isShowHelp) return;
        CancelCall(showHandHelp);
        ClickHint.Active = isShowHelp = isStartHelpWait = false;
        World.Preferences.SetInt(HelpKey, 1);
        foreach (var balloon in Balloons)
        {
            if (balloon == popped) continue;
            balloon.LiveFor(Balloon.Life);
            StartAnimation(balloon);
        }
    }
}
