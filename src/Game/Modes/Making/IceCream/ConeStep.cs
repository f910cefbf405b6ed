using System.Numerics;

namespace Pemko.Game.Modes.Making.IceCream;

/// <summary>A cone for the stand; the wafer cup and the bowl stand on their own feet.</summary>
public sealed class ConeStep : IceCreamStep
{
    const float BowlDown = 101, FlySeconds = .3f;

    Vector2 place;

    public List<SceneObject> Stands { get; set; } = [];

    /// <summary>The cone that was chosen.</summary>
    public SceneObject? Cone { get; private set; }

    protected override void OnCreated() => place = Board.ConeContainer.AnchoredPosition;

    public override IEnumerator<Wait> Use(SceneObject cone)
    {
        if (Cone != null) Cone.Need<ShelfItem>().GoHome();
        Cone = cone;
        Offer(false);
        Target!.Need<TouchArea>().TakesTouches = true;
        string kind = KindOf(cone);
        foreach (var stand in Stands) stand.AnimateOpacity(kind is "1" or "2" ? 1 : 0, FlySeconds);
        Board.ConeContainer.AnchoredPosition = place - new Vector2(0, kind == "4" ? BowlDown : 0);
        cone.Bring(Target, Vector2.Zero, FlySeconds).Ease(Ease.QuadIn);
        yield return Wait.Seconds(FlySeconds);
        Host.Play(Clip);
        cone.PunchScale(new(.1f, -.12f), .5f, 5);
        Board.Praise();
        yield return Wait.Seconds(.5);
    }
}
