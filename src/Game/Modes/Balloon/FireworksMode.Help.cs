using Pemko.Game.Family;
using Pemko.Game.ModeHost;

namespace Pemko.Game.Modes.Balloon;

/// <summary>A hand lights a few fireworks itself: soon after the start, and whenever nobody has touched the sky for a while.</summary>
public sealed partial class FireworksMode
{
    public SceneObject Hand_Help { get; set; } = null!;

    /// <summary>The hand's finger comes down here.</summary>
    public void spawnHelpParticle(SceneObject finger) => World.Effects.Spawn(particleArray[0], Sky, Sky.FromCanvas(finger.CanvasPosition));

    void BeginHelp()
    {
        CallAfter(ActivityView.Instance!.Row.HintWait(isKnown: false, isTap: true), CallHelp);
        CallHelpLater();
    }

    void CallHelp() => Hand_Help.Active = Fill + barMargin < Whole;

    void CallHelpLater()
    {
        if (!islevelCompleted && FamilySwitch.Hints.IsOn) CallAfter(ActivityView.Instance!.Row.HintLater, CallHelp);
    }

    /// <summary>Any firework shows that the child knows how.</summary>
    void HideHelp()
    {
        CancelCall(CallHelp);
        if (!Hand_Help.Active) return;
        Hand_Help.Active = false;
        World.Preferences.SetInt("FireWorkModeHelp", 1);
    }
}
