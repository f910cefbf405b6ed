namespace Pemko.Game.Modes.Tracing.Colouring;

/// <summary>
/// A hand takes a colour and paints something with it, which is white again a moment later. It comes soon to a child who doesn't know the mode and later to all
/// others, also in families who want no other hints: these boards can't be explained in words.
/// </summary>
public abstract partial class ColouringBoard
{
    const float ToNewChild = 3, ToOthers = 10;

    Routine? helpCoroutine;
    Colourable? shown;

    public SceneObject _handHelp { get; set; } = null!;

    /// <summary>The child can go on with the colour that the hand took. Else it keeps its own.</summary>
    protected virtual bool HandTakesColour => false;

    protected void ShowHelpAfterDelay()
    {
        CancelCall(CallHelp);
        CallAfter(Host.WasHelped ? ToOthers : ToNewChild, CallHelp);
    }

    void CallHelp() => helpCoroutine = StartRoutine(PlayHandAnimation());

    void Touched()
    {
        StopRoutine(helpCoroutine);
        _handHelp.KillAnimations();
        _handHelp.Active = false;
        shown?.Clean();
        shown = null;
        Host.callMotivationSoundifidle();
        Host.MarkHelped();
        ShowHelpAfterDelay();
    }

    IEnumerator<Wait> PlayHandAnimation()
    {
        while (things.Find(thing => !thing.isFilled) is { } next)
        {
            var source = swatches.Find(swatch => swatch.swatchColor == next.Wanted)!;
            _handHelp.CanvasPosition = source.Object.CanvasMiddle;
            _handHelp.Active = true;
            yield return Wait.Seconds(1.1);
            if (HandTakesColour) Select(source);
            _handHelp.AnimateCanvasPosition(next.Object.CanvasMiddle, 1.6f).Ease(Ease.SineInOut);
            yield return Wait.Seconds(2.1);
            shown = next;
            next.Try();
            yield return Wait.Seconds(.8);
            next.Clean();
            _handHelp.Active = false;
            yield return Wait.Seconds(2);
        }
    }
}
