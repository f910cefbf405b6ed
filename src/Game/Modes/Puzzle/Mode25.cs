using System.Numerics;
using Pemko.Game.DragDrop;
using Pemko.Game.ModeHost;
using Pemko.Game.Shell;

namespace Pemko.Game.Modes.Puzzle;

/// <summary>A picture in three strips that lie in a wrong order. Dragged onto another one, a strip changes places with it.</summary>
public sealed class Mode25 : Mode
{
    const float SwapSeconds = .25f, AboveHand = 130;

    readonly List<SceneObject> strips = [];
    readonly List<Vector2> slots = [];

    /// <summary>The slot in which each strip lies; whole is 0, 1, 2.</summary>
    readonly List<int> currentSequnce = [0, 1, 2];

    /// <summary>Strips above each other, and strips side by side.</summary>
    public SceneObject Horizontal_content { get; set; } = null!;
    public SceneObject Vertical_content { get; set; } = null!;

    /// <summary>The whole picture.</summary>
    public SceneObject MainImage { get; set; } = null!;

    /// <summary>Beside the hand, as long as the child doesn't know where that goes.</summary>
    public SceneObject Arrow { get; set; } = null!;

    SceneObject CurrentContent => Horizontal_content.Active ? Horizontal_content : Vertical_content;

    public override void SetUp()
    {
        if (Activity.modeSpriteList is not [var picture, ..]) return;
        bool isFirst = !Host.WasHelped;
        Horizontal_content.Active = !isFirst && World.Random.Next(2) == 1;
        Vertical_content.Active = !Horizontal_content.Active;
        MainImage.Need<Picture>("Image").Sprite = picture;
        strips.AddRange(CurrentContent.Children);
        slots.AddRange(strips.Select(strip => strip.AnchoredPosition));
        foreach (var strip in strips) strip.Need<Picture>("Image").Sprite = picture;
        if (isFirst) (currentSequnce[1], currentSequnce[2]) = (2, 1);
        else while (IsWhole) currentSequnce.Shuffle();
        for (int i = 0; i < strips.Count; i++) (strips[i].AnchoredPosition, strips[i].Scale) = (slots[currentSequnce[i]], Vector2.Zero);
        AskForSwaps();
        StartRoutine(BoardMotion.PopIn([.. strips.OrderBy(SlotOf)]));
    }

    public override void OnHintShown(HelpObjectDetails question)
    {
        if (Host.WasHelped) return;
        var (from, to) = (question.StartObject!.AnchoredPosition, question.EndObject!.AnchoredPosition);
        Arrow.AnchoredPosition = (from + to) / 2 + new Vector2(0, AboveHand);
        (Arrow.Scale, Arrow.Active) = (new(MathF.Sign(to.X - from.X), 1), true);        // a new child's strips lie side by side
    }

    public override void OnHintHidden() => Arrow.Active = false;

    public override IEnumerator<Wait> OnDestroyAnimation() => BoardMotion.PopOut(MainImage.Active ? [MainImage] : strips);

    /// <summary>Where a strip may be while it follows the finger.</summary>
    internal Vector2 KeepInRow(Vector2 place) => Vector2.Clamp(place, Vector2.Min(slots[0], slots[^1]), Vector2.Max(slots[0], slots[^1]));

    /// <summary>A strip was let go: the one below the finger gives it its place.</summary>
    internal void Place(SceneObject strip, Vector2 finger)
    {
        int slot = Enumerable.Range(0, slots.Count).MinBy(i => (KeepInRow(finger) - slots[i]).Length());
        var other = strips[currentSequnce.IndexOf(slot)];
        if (other == strip) PutBack(strip);
        else
        {
            Swap(strip, other);
            MoveToSlot(strip);
        }
    }

    internal void PutBack(SceneObject strip)
    {
        MoveToSlot(strip);
        Host.ArmHintAfterTap(strip);
    }

    bool IsWhole => currentSequnce is [0, 1, 2];

    int SlotOf(SceneObject strip) => currentSequnce[strips.IndexOf(strip)];

    void Swap(SceneObject strip, SceneObject other)
    {
        int one = strips.IndexOf(strip), two = strips.IndexOf(other);
        (currentSequnce[one], currentSequnce[two]) = (currentSequnce[two], currentSequnce[one]);
        MoveToSlot(other);
        Host.Play(Activity.dragDropClip);
        Host.HasPlaced = true;
        bool isRight = Judge(strip, other);
        AskForSwaps();
        if (IsWhole) StartRoutine(OnCorrectImage());
        else
        {
            if (isRight) Host.ArmHint();
            else
            {
                Host.ShakeHead();
                Host.ArmHintAfterTry(strip);
            }
        }
    }

    void MoveToSlot(SceneObject strip) => strip.AnimateAnchoredPosition(slots[SlotOf(strip)], SwapSeconds).Ease(Ease.CubicOut);

    bool Judge(SceneObject strip, SceneObject other)
    {
        var open = Host.helpObjectDetailsList;
        if (open.Find(q => q.StartObject == strip && q.EndObject == other || q.StartObject == other && q.EndObject == strip) is { } answered)
        {
            answered.CountTouch();
            answered.CountRight();
            Host.ForgetTries();
            return open.Remove(answered);
        }
        open.Find(q => q.EndObject == strip)?.CountWrong();
        return false;
    }

    /// <summary>What is still to be done, one swap after the other. A child who takes another way finds the questions on that way.</summary>
    void AskForSwaps()
    {
        var (open, lies, next) = (Host.helpObjectDetailsList, currentSequnce.ToList(), 0);
        for (int slot = 0; slot < lies.Count; slot++)
        {
            int lodger = lies.IndexOf(slot);
            if (lodger == slot) continue;
            if (next == open.Count) Ask(strips[slot], strips[lodger]);
            (open[next].StartObject, open[next].EndObject) = (strips[slot], strips[lodger]);
            (lies[lodger], lies[slot]) = (lies[slot], slot);
            next++;
        }
        open.RemoveRange(next, open.Count - next);
    }

    /// <summary>The strips close up, and the picture is one again.</summary>
    IEnumerator<Wait> OnCorrectImage()
    {
        using var rest = Host.Rest();
        yield return Wait.Seconds(SwapSeconds + .05f);
        for (int i = 0; i < strips.Count; i++) strips[i].AnimateAnchoredPosition(strips[i].Size * new Vector2(Math.Sign(slots[i].X), Math.Sign(slots[i].Y)), .2f);
        yield return Wait.Seconds(.2);
        MainImage.Active = true;
        CurrentContent.Active = false;
        MainImage.PunchScale(new(.06f), .7f, 4);
        World.Effects.Spawn("board_particles", MainImage);
        Host.SetCorrectCount(1, MainImage);
    }
}
