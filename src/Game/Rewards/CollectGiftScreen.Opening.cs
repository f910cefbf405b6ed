using System.Numerics;
using Pemko.Engine.StateMachines;
using Pemko.Game.Family;
using Pemko.Game.Shell;

namespace Pemko.Game.Rewards;

/// <summary>The present that was chosen comes to the middle and opens, and the child keeps the toy in it.</summary>
public sealed partial class CollectGiftScreen
{
    const int ToyCount = 25;

    SceneObject? clickedGiftBox;
    bool isComing;

    /// <summary>The toy; what holds it is put into the present that opens.</summary>
    public Picture ToyObj { get; set; } = null!;

    /// <summary>They turn behind the toy.</summary>
    public SceneObject Rays { get; set; } = null!;

    /// <summary>They fly behind the toy.</summary>
    public SceneObject PartyBalloons { get; set; } = null!;

    SceneObject ToyHolder => ToyObj.Object.Parent!;

    /// <summary>It may be one that the child has already.</summary>
    void ChooseToy()
    {
        ToyObj.Sprite = "Toys/" + World.Random.Next(1, ToyCount + 1);
        ToyObj.NativeSize();
        World.Prepare(ToyHolder);
    }

    IEnumerator<Wait> Open(SceneObject box)
    {
        isGiftBoxClicked = true;
        clickedGiftBox = box;
        StopRoutine(autoOpen);
        StopRoutine(idle);
        StopRoutines(nameof(Tease));        // a present that goes on teasing would forget to leave
        foreach (var any in Boxes) Clips(any).Set("RandomAnimation", 0);
        hand_clickParent.Active = false;
        InputController.Instance.DisableInputForDelay(.5f);
        PutToyInto(box);
        foreach (var other in Boxes)
            if (other != box) Clips(other).Trigger("GiftExit");
        yield return Wait.Seconds(.9);
        HideTitle();
        MultiUserController.Instance.OnWriteGiftData(ToyObj.SpriteName);
        yield return Wait.Seconds(7);
        GoOn();
    }

    /// <summary>The party is over, and Pemko takes care of the toy.</summary>
    public override IEnumerator<Wait> Leave()
    {
        if (clickedGiftBox is { } box)
        {
            KeepToy();
            box.AnimateAnchoredY(-420, .5f).Ease(Ease.BackIn);
            yield return Wait.Seconds(.6);
            Source.PlayOneShot(Gift_Keep);
        }
        Board.AnimateOpacity(0, .4f);
        PartyBalloons.AnimateOpacity(0, .4f);
        yield return Wait.For(StartRoutine(base.Leave()));
    }

    void KeepToy()
    {
        var toy = ToyObj.Object;
        toy.Need<StateMachine>().Enabled = false;
        ToyHolder.SetParent(Board, keepPlace: true);
        ToyHolder.MakeFirst();
        Rays.AnimateScale(0, .3f);
        if (Pemko is { } pemko) toy.AnimatePosition(pemko.Object.Position + new Vector2(0, 2), .6f).Ease(Ease.QuadIn);
        toy.AnimateScale(.1f, .6f).Ease(Ease.QuadIn);
    }

    /// <summary>Behind the front of the present, before its inside.</summary>
    void PutToyInto(SceneObject box)
    {
        ToyHolder.SetParent(box.Need("Body"), keepPlace: false);
        ToyHolder.SiblingIndex = 1;
        ToyHolder.Active = true;
    }

    void OnAnimationEvent(string moment)
    {
        if (moment == "Entry" && !isEntrySoundPlayed)
        {
            isEntrySoundPlayed = true;
            Source.PlayOneShot(Gift_Entry);
        }
        if (moment == "Exit_1" && !isComing) ComeToTheMiddle();
        if (moment == "Shake") Source.PlayOneShot(Gift_Shake);
        if (moment == "Open") StartRoutine(ShowToy());
    }

    /// <summary>Both presents that leave tell it; the first one counts.</summary>
    void ComeToTheMiddle()
    {
        isComing = true;
        var box = clickedGiftBox!;
        if (box.AnchoredPosition.X == 0) Clips(box).Trigger("GiftShapeBefore");
        else box.AnimateAnchoredX(0, .3f).Delay(.4f).OnComplete(() => Clips(box).Trigger("GiftShapeBefore"));
    }

    IEnumerator<Wait> ShowToy()
    {
        Source.PlayOneShot(Gift_Open);
        Source.PlayOneShot(Cheering, .5f);
        foreach (var friend in Friends) friend.Greet();
        yield return Wait.Seconds(.12);
        World.Effects.Spawn("gift open confetti", ToyHolder, new(0, 66));
        yield return Wait.Seconds(.2);
        World.Effects.Spawn("giftBalloons_particle", ToyHolder, new(0, -55));
        yield return Wait.Seconds(1.7);
        ToyObj.Object.Need<StateMachine>().Trigger("GiftCollect");
        yield return Wait.Seconds(.3);
        Pemko?.GiftCollect();
        PartyBalloons.Active = true;
        yield return Wait.Seconds(.1);
        ToyObj.Object.Add<SubCanvas>().Order = 2;
        Shine();
    }

    void Shine()
    {
        World.Effects.Spawn("gift_back_rays", ToyHolder, Rays.AnchoredPosition);
        Rays.SetParent(Board, keepPlace: true);
        Rays.MakeFirst();       // behind the friends
        Rays.Active = true;
        Rays.Scale = default;
        Rays.AnimateScale(1, .6f).Ease(Ease.BackOut);
        Rays.AnimateRotation(-360, 24).Ease(Ease.Linear).Loop();
    }
}
