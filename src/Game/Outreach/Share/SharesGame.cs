using Pemko.Game.Parents.Gate;
using Pemko.Game.Parents.Panel;
using Pemko.Game.Shell;

namespace Pemko.Game.Outreach.Share;

/// <summary>Stands on a button, which then passes the game on. Who comes from the parents' pages has passed the gate already.</summary>
public sealed class SharesGame : AnswersButton
{
    public static void Share()
    {
        if (Setting_Panel_New.Instance != null) NativeShareController.Instance.onNativeShare();
        else GateTargets.Ask(NEXTOPEN_PARENTSHARESCREEN.OurStoryHelp);
    }

    protected override void Press() => this.AnswerPress(Object, Share);
}
