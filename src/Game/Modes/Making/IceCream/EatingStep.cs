using System.Numerics;
using Pemko.Game.DragDrop;

namespace Pemko.Game.Modes.Making.IceCream;

/// <summary>The child gives Pemko his ice cream. Everyone comes closer, and he bites.</summary>
public sealed class EatingStep : IceCreamStep
{
    const float InHand = .4f, Lower = 16, Closer = 1.5f, CloserSeconds = .6f, Up = 50;

    public IceCreamFriend Pemko { get; set; } = null!;

    /// <summary>Between his hands, and the hands before it.</summary>
    public SceneObject Held { get; set; } = null!;
    public List<SceneObject> Hands { get; set; } = [];

    /// <summary>What he bites into, and the outlines of his bites.</summary>
    public List<BittenMask> Bitten { get; set; } = [];
    public List<string> First_Bite { get; set; } = [];
    public List<string> Second_Bite { get; set; } = [];

    public SoundClip? Munch { get; set; }

    public override void Open()
    {
        Offer(true);
        var iceCream = Board.ConeContainer;
        iceCream.Need<TouchArea>().TakesTouches = true;
        iceCream.Add<DragStart>().dragStartValue = Object.Need<DropZone>().dragDropValue;
        Board.Ask(iceCream, Object);
        iceCream.PunchScale(new(.06f), .6f, 4);
    }

    public override IEnumerator<Wait> Use(SceneObject iceCream)
    {
        Offer(false);
        Held.Active = true;
        Pemko.Bites += Bite;
        Pemko.Eat();
        yield return Wait.Frame;        // now his hands are where he holds it
        iceCream.Bring(Held, new(0, -Lower), .3f, scale: InHand);
        yield return Wait.Seconds(.3);
        foreach (var hand in Hands) hand.Active = true;
        ComeCloser(Closer);
        Pemko.Object.AnimateAnchoredY(Pemko.Object.AnchoredPosition.Y + Up, CloserSeconds).Ease(Ease.SineInOut);      // on tiptoe
        yield return Wait.Until(() => Pemko.HasEaten);
        yield return Wait.Seconds(1);
        yield return Host.GoOn();
    }

    void Bite(int bite)
    {
        Host.Play(Clip);
        CallAfter(.25f, () => Host.Play(Munch));
        World.Effects.Spawn("crumbs", Board.Object).Object.CanvasPosition = Vector2.Transform(new(0, 40), Held.ToCanvas);       // they fall on when nothing is left
        foreach (var part in Bitten) part.Holes = bite == 1 ? First_Bite : Second_Bite;
        if (bite < 3) return;
        Held.Active = false;
        foreach (var hand in Hands) hand.Active = false;
        ComeCloser(1);
    }

    void ComeCloser(float scale)
    {
        var parlour = Board.Object;
        parlour.AnimateScale(scale, CloserSeconds).Ease(Ease.SineInOut);
        parlour.AnimateAnchoredPosition(scale == 1 ? Vector2.Zero : new(-Object.AnchoredPosition.X * scale, 0), CloserSeconds).Ease(Ease.SineInOut);
    }
}
