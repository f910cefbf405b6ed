using System.Numerics;

namespace Pemko.Game.Modes.Board;

public sealed partial class Mode11
{
    const float JoinAfter = 1, FlySeconds = .7f, ShownSeconds = 2.3f, FadeSeconds = .3f;

    /// <summary>A card has more room for a half that was cut across.</summary>
    const float Wider = 1.5f;

    Routine? joined;

    /// <summary>Shows in the middle of the board what two halves make.</summary>
    public SceneObject CenterImageObj { get; set; } = null!;

    public override IEnumerator<Wait> OnDestroyAnimation()
    {
        if (CenterImageObj.Active) StartRoutine(BoardMotion.PopOut([CenterImageObj]));
        return base.OnDestroyAnimation();
    }

    public override void OnMatched(SceneObject from, SceneObject to)
    {
        if (Row.Id != 27) return;
        StopRoutine(joined);
        joined = StartRoutine(EnableCenterImage(from, to));
    }

    /// <summary>Each picture is cut across or down the middle.</summary>
    void setUIForMode27()
    {
        var across = Activity.modeSpriteList.ToDictionary(picture => picture, _ => World.Random.Next(2) == 0);
        Join(Activity.modeSpriteList, null,
            (block, picture) => ShowHalf(block, picture, across[picture] ? (Fill.Vertical, Side.Top) : (Fill.Horizontal, Side.Right)),
            (block, picture) => ShowHalf(block, picture, across[picture] ? (Fill.Vertical, Side.Bottom) : (Fill.Horizontal, Side.Left)));
    }

    /// <summary>The half fills the middle of its card.</summary>
    static void ShowHalf(SceneObject block, string picture, (Fill Direction, Side Side) half)
    {
        ShowPicture(block, picture, null);
        var shown = PictureOf(block);
        (shown.Fill, shown.FillFrom, shown.FillAmount) = (half.Direction, half.Side, .5f);
        var side = half.Side switch { Side.Top => new Vector2(0, 1), Side.Bottom => new(0, -1), Side.Right => new(1, 0), _ => new(-1, 0) };
        shown.Object.Size = CataloguePicture.Size * shown.Object.Size.Y / CataloguePicture.Size.Y * (half.Direction == Fill.Vertical ? Wider : 1);
        shown.Object.AnchoredPosition = -CataloguePicture.MiddleOfHalf(picture, side) * shown.Object.Size;
    }

    /// <summary>Both halves fly to the middle and are one picture, until the child draws the next line.</summary>
    IEnumerator<Wait> EnableCenterImage(SceneObject Obj1, SceneObject Obj2)
    {
        DisableCenterObj();
        yield return Wait.Seconds(JoinAfter);
        CenterImageObj.Active = true;
        CenterImageObj.AnimateOpacity(1, .1f);
        var whole = CenterImageObj.Need("Image");
        foreach (var block in new[] { Obj1, Obj2 })
        {
            var half = PictureOf(block).Object.CopyLook(whole);
            half.AnimateAnchoredPosition(Vector2.Zero, FlySeconds).Ease(Ease.SineOut);
            half.AnimateScale(whole.Size / half.Size, FlySeconds).Ease(Ease.SineOut);
        }
        yield return Wait.Seconds(FlySeconds);
        whole.Children[0].Need<Picture>().FillAmount = 1;       // no seam
        World.Effects.Spawn("conffitee_Blast", whole);
        whole.PunchScale(new(.12f), .5f, 3);
        double end = World.Clock.Now + ShownSeconds;
        yield return Wait.Until(() => World.Clock.Now > end || Activity.isDragObject);
        CenterImageObj.AnimateOpacity(0, FadeSeconds);
        yield return Wait.Seconds(FadeSeconds);
        DisableCenterObj();
    }

    void DisableCenterObj()
    {
        CenterImageObj.KillAnimations();
        CenterImageObj.Need<Group>().Opacity = 0;
        CenterImageObj.Active = false;
        foreach (var half in CenterImageObj.Need("Image").Children.ToList()) half.Destroy();
    }
}
