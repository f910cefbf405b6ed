using System.Numerics;
using Pemko.Game.ModeHost;
using Pemko.Game.Shell;

namespace Pemko.Game.Modes.Puzzle;

/// <summary>Numbers lie about. Tapped from small to big, they line up.</summary>
public sealed class Mode29 : Mode
{
    const float InRow = .74f, FlySeconds = .45f;

    /// <summary>The buttons, from 1 on.</summary>
    public SceneObject targetContent { get; set; } = null!;

    /// <summary>Where they line up.</summary>
    public SceneObject SmallToBig { get; set; } = null!;

    /// <summary>Where they lie at first, each time in another order.</summary>
    public List<Vector2> PosList { get; set; } = [];

    public override void SetUp()
    {
        PosList.Shuffle();
        for (int i = 0; i < PosList.Count; i++)
        {
            var button = targetContent.Children[i];
            (button.AnchoredPosition, button.Scale) = (PosList[i], Vector2.Zero);
            Ask(button, word: button.Need<Label>("Text").Text);
        }
        StartRoutine(BoardMotion.PopIn([.. targetContent.Children]));
    }

    public void OnButtonClick(SceneObject button)
    {
        if (!Host.AcceptsTouch || Host.FindQuestion(button) is not { } question) return;
        Host.DisableHelp();
        InputController.Instance.DisableInputForDelay(.4f);
        var next = Host.helpObjectDetailsList[0];
        next.CountTouch();
        if (question == next) LineUp(button);
        else
        {
            next.CountWrong();
            Host.ShakeHead();
            Host.StartRoutine(Host.WrongAnimation(button, 0));
            Host.ArmHintAfterTry(next.StartObject!);
        }
    }

    public override IEnumerator<Wait> OnDestroyAnimation() => BoardMotion.PopOut(targetContent.Children);

    void LineUp(SceneObject button)
    {
        button.AnimatePosition(SmallToBig.Children[Activity.CorrectCount].Position, FlySeconds).Ease(Ease.CubicInOut);
        button.AnimateScale(InRow, FlySeconds).Ease(Ease.BackOut);
        World.Effects.Spawn("DragDrop_ribbon", button);
        Host.Play(Activity.correctClip);
        Host.Solve(button);
    }
}
