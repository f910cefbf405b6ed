using Pemko.Game.ModeHost;

namespace Pemko.Game.Modes.Puzzle.Shop;

/// <summary>When a child waits for long, the hand takes a thing from the belts.</summary>
public sealed partial class SuperMarketMode_MainContent
{
    /// <summary>Between these a thing can be seen whole.</summary>
    const float FirstSeen = -260, LastSeen = 275;

    const float LeastWait = 1.2f;

    void ArmHelp() => ArmHelp(Host.Row.HintLater);

    /// <summary>Who takes wrong things again and again is shown a right one all the same.</summary>
    void ArmHelpAfterTry() => ArmHelp(Math.Max(LeastWait, Host.WaitAfterTry()));

    void ArmHelp(double after) => CallAnew((float)after, HandHelp);

    /// <summary>The hand shows how a right thing gets into the trolley; meanwhile the belts wait.</summary>
    void HandHelp()
    {
        var seen = Things.FirstOrDefault(one => Assortment.ShapeOf(one.Need<Picture>().SpriteName) == currentItemToCollect
            && one.Parent!.AnchoredPosition.X is > FirstSeen and < LastSeen);
        if (seen == null || !Host.AcceptsTouch)
        {
            CallAfter(3, HandHelp);
            return;
        }
        StartRoutine(Demonstrate(seen));
    }

    IEnumerator<Wait> Demonstrate(SceneObject thing)
    {
        Pause(true);
        Host.HandObj.Show(new() { StartObject = thing, EndObject = trollyObjectContainer });
        yield return Wait.Until(() => !Host.HandObj.Object.Active);
        if (ActivityModel.Instance!.isDragObject || Host.isanimationRunning) yield break;      // the child has taken over
        Pause(false);
        ArmHelp();
    }

    void StopHelp()
    {
        CancelCall(HandHelp);
        Host.HideHints();
        Host.callMotivationSoundifidle();
    }
}
