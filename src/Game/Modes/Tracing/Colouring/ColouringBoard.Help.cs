namespace Pemko.Game.Modes.Tracing.Colouring;

/// <summary>A hand takes a colour and paints something with it, which is white again a moment later. These boards can't be explained in words.</summary>
public abstract partial class ColouringBoard
{
    Colourable? shown;

    public SceneObject _handHelp { get; set; } = null!;

    /// <summary>The child can go on with the colour that the hand took. Else it keeps its own.</summary>
    protected virtual bool HandTakesColour => false;

    protected void BeginHelp()
    {
        Demonstration = new(this, _handHelp, Demonstrate, Clean);
        Demonstration.Arm();
    }

    void Touched()
    {
        Demonstration!.Touched();
        Demonstration.ArmAfterTry();
    }

    IEnumerator<Wait> Demonstrate()
    {
        Colourable? White(SelectionSwatch swatch) => things.Find(thing => !thing.isFilled && thing.Wanted == swatch.swatchColor);
        if (swatches.Find(swatch => White(swatch) != null) is not { } source) yield break;
        var next = White(source)!;
        _handHelp.CanvasPosition = source.Object.CanvasMiddle;
        yield return Wait.Seconds(1.1);
        if (HandTakesColour) Select(source);
        _handHelp.AnimateCanvasPosition(next.Object.CanvasMiddle, 1.6f).Ease(Ease.SineInOut);
        yield return Wait.Seconds(2.1);
        shown = next;
        next.Try();
        yield return Wait.Seconds(.6);
    }

    void Clean()
    {
        shown?.Clean();
        shown = null;
    }
}
