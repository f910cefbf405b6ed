using Pemko.Game.DragDrop;
using Pemko.Game.ModeHost;
using Pemko.Game.Shell;

namespace Pemko.Game.Modes;

/// <summary>One of several cards is the right one: the child taps it. Each card has its check mark in "Img_check/Image".</summary>
public abstract class ChoiceMode : Mode
{
    HelpObjectDetails question = new();

    /// <summary>The effect on the right card.</summary>
    protected virtual string Joy => "correct_mode2";

    public bool IsCorrectFound { get; private set; }

    /// <summary>The right card.</summary>
    public SceneObject? CorrectObj => question.StartObject;

    protected void AskFor(SceneObject right) => question = Ask(right);

    /// <summary>A card was tapped. The rest after a wrong one only holds off others that are wrong.</summary>
    protected void Choose(SceneObject card)
    {
        if (IsCorrectFound || InputController.IsHeld || !InputController.canInput && card != CorrectObj) return;
        InputController.Instance.DisableInputForDelay(.5f);
        question.CountTouch();
        if (card == CorrectObj) Find(card);
        else Miss(card);
    }

    protected virtual void Find(SceneObject card)
    {
        IsCorrectFound = true;
        card.Need("Img_check/Image").Active = true;
        if (card.Find("Img_check/Text") is { } unticked) unticked.Active = false;
        card.Need<Card>().Look = CardLook.Right;
        World.Effects.Spawn(Joy, card);
        Host.Play(Activity.correctClip);
        Host.Solve(card);
    }

    void Miss(SceneObject card)
    {
        question.CountWrong();
        Host.HideHints();
        Host.ArmHintAfterTry(CorrectObj!);
        Host.callMotivationSoundifidle();
        World.Effects.Spawn("countMatch_wrong", card);
        Host.ShakeHead();
        Host.StartRoutine(Host.WrongAnimation(card, 0));
    }
}
