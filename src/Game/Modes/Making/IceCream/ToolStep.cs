using System.Numerics;
using Pemko.Game.ModeHost;

namespace Pemko.Game.Modes.Making.IceCream;

/// <summary>A bottle, a can or a shaker is tipped over the ice cream, gives what is in it, and goes back to the shelf.</summary>
public abstract class ToolStep : IceCreamStep
{
    /// <summary>How far it is tipped, and how far its opening is from its middle.</summary>
    public float Turn { get; set; }
    public float Neck { get; set; }

    bool isCarried;

    /// <summary>While a tool is carried the outline shows where it is used, however often it was.</summary>
    protected override void OnFrame()
    {
        bool carries = ActivityModel.Instance?.SelectedObj?.IsBelow(Object) == true;
        if (carries == isCarried) return;
        isCarried = carries;
        if (carries || Board.correctPlacedCount > 0) Shadow?.AnimateOpacity(carries ? 1 : 0, .15f);
    }

    public override IEnumerator<Wait> Use(SceneObject tool)
    {
        if (Shadow != null) Shadow.AnimateOpacity(0, .15f);
        tool.Bring(Board.ConeContainer, PlaceOf(Opening(0)), .25f, Turn);
        yield return Wait.Seconds(.25);
        yield return Wait.For(StartRoutine(Give(tool)));
        Board.Praise();
        tool.AnimateScale(0, .25f).Ease(Ease.BackIn);
        yield return Wait.Seconds(.25);
        tool.Need<ShelfItem>().GoHome();
        yield return Wait.Seconds(.2);
    }

    protected abstract IEnumerator<Wait> Give(SceneObject tool);

    /// <summary>Where its opening is, over the middle of the cone, when this part of the work is done.</summary>
    protected abstract Vector2 Opening(float done);

    /// <summary>Where the middle of the tipped tool must be for that.</summary>
    protected Vector2 PlaceOf(Vector2 opening)
    {
        var (sine, cosine) = MathF.SinCos(Turn * MathF.PI / 180);
        return opening + Neck * new Vector2(sine, -cosine);
    }
}
