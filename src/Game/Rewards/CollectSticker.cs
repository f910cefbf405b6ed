using System.Numerics;
using Pemko.Game.Characters;
using Pemko.Game.Family;
using Pemko.Game.ModeHost;
using Pemko.Game.Shell;

namespace Pemko.Game.Rewards;

/// <summary>The child chooses a sticker and puts it on its board, beside the ones that it won last.</summary>
public sealed class CollectSticker : RewardScreen
{
    const int StickerCount = 91, OnBoard = 13;

    /// <summary>Until the hand shows what to do: to a child who never did it or who only tapped a sticker, and to others.</summary>
    const float HintForBeginners = .6f, HintLater = 5;

    /// <summary>On the board, where they have less room.</summary>
    const float StickerSize = 100;

    Effect? PreviosStickerParticles;
    Routine? hint;
    Draggable? touched;
    bool isPlaced;

    /// <summary>The board. Its children are the places, by whose names the stickers are kept.</summary>
    public StickerDropZone ParentObj { get; set; } = null!;

    public StickerStrip Strip { get; set; } = null!;
    public HandAnimation stickerHint { get; set; } = null!;
    public SoundSource Source { get; set; } = null!;
    public SoundClip? DropRightSound { get; set; }
    public SoundClip? Peel { get; set; }
    public SoundClip? Rabbitlaugh { get; set; }

    static MultiUserController Children => MultiUserController.Instance;
    static LionSpineAnimationController? Pemko => LionSpineAnimationController.Instance;

    public override string Invitation => "Pick a sticker";

    public override void StartShow() => StartRoutine(Offer());

    /// <summary>For the animations of its template.</summary>
    public void StickerCollectScreenRabit() => CallAfter(.2f, () => Source.PlayOneShot(Rabbitlaugh));

    /// <summary>Who wants none goes on: the tray goes with the board.</summary>
    public override IEnumerator<Wait> Leave()
    {
        stickerHint.Object.Active = false;
        StopRoutine(hint);
        if (!isPlaced) Strip.Sink();
        return base.Leave();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        ParentObj.OnObjectTouchStartEnd += OnTouch;
        Strip.Turned += OnTurned;
        ParentObj.OnResultSuccessfully += OnResultSuccessfully;
    }

    protected override void OnStarted()
    {
        var won = Children.Won("Sticker").ToList();
        foreach (var (number, block) in won.Take(OnBoard)) ShowOnBoard(number, block);
        var owned = won.ConvertAll(static sticker => sticker.Number);
        Strip.Fill(Enumerable.Range(1, StickerCount).Except(owned.Take(OnBoard)), owned.ToHashSet(), ParentObj);
    }

    void ShowOnBoard(int number, string block)
    {
        if (ParentObj.Object.Find(block) is not { Children.Count: 0 } place) return;
        var picture = new SceneObject($"{number}", place);
        picture.Add(new Picture { Sprite = "stickers/" + picture.Name, TakesTouches = false });
        picture.Size = new(StickerSize);
        PreviosStickerParticles ??= World.Effects.Spawn("sticker_shine", place);
    }

    IEnumerator<Wait> Offer()
    {
        Pemko?.StartRoutine(Pemko.ShowingAlphabats(.2f));
        BackgroundMusicController.Instance.PlayAssetBundleSound(Invitation, BackgroundMusicController.SoundType.vocal, .2f);
        yield return Wait.For(StartRoutine(Strip.Rise()));
        OfferWayOut();
        if (ParentObj.Held == null && !isPlaced) ArmHint(Children.GetCurrentChildValueInt("isStickerHint") == 0 ? HintForBeginners : HintLater);
    }

    void ArmHint(float after)
    {
        StopRoutine(hint);
        hint = StartRoutine(ShowHelpAnimation(after));
    }

    IEnumerator<Wait> ShowHelpAnimation(float after)
    {
        yield return Wait.Seconds(after);
        var sticker = touched.Exists() ? touched.Object : Strip.FirstSeen;
        if (sticker != null && ParentObj.FreePlaceNear(sticker.CanvasMiddle) is { } place) stickerHint.Show(sticker, place);
    }

    /// <summary>After a sticker that was only tapped, the hand shows soon where it would like to go.</summary>
    void OnTouch(Draggable? sticker)
    {
        stickerHint.Object.Active = false;
        StopRoutine(hint);
        if (sticker != null)
        {
            touched = sticker;
            Source.PlayOneShot(Peel);
            return;
        }
        ArmHint(HintForBeginners);
    }

    void OnTurned()
    {
        touched = null;
        stickerHint.Object.Active = false;
        ArmHint(HintLater);
    }

    void OnResultSuccessfully(Draggable sticker, SceneObject place)
    {
        Children.OnWriteStickersData(sticker.Object.Name, place.Name);
        Children.Remember("isStickerHint", "1");
        isPlaced = true;
        StopRoutine(hint);
        StartRoutine(Celebrate(sticker.Object, place));
    }

    IEnumerator<Wait> Celebrate(SceneObject sticker, SceneObject place)
    {
        using var rest = InputController.Instance.Hold();
        Strip.Sink();
        sticker.AnimateAnchoredPosition(Vector2.Zero, .18f).Ease(Ease.QuadOut);
        sticker.AnimateScale(StickerSize / sticker.Size.X, .18f).Ease(Ease.QuadIn);
        yield return Wait.Seconds(.18);
        Source.PlayOneShot(DropRightSound);
        sticker.PunchScale(new(.7f), .8f, 5, 0);
        World.Effects.Return(PreviosStickerParticles);
        World.Effects.Spawn("toy_back_effect_New", place);
        sticker.MakeLast();
        World.Effects.Spawn("sticker_shine", place);
        Pemko?.StickerCollect();
        yield return Wait.Seconds(.5);
        GoOnLater();
    }
}
