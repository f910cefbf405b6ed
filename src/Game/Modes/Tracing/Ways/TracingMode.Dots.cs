using System.Numerics;
using Pemko.Game.Family;

namespace Pemko.Game.Modes.Tracing.Ways;

/// <summary>The dots that lead along a stroke, and the hand that goes ahead.</summary>
public sealed partial class TracingMode
{
    /// <summary>World units a second.</summary>
    const float HandSpeed = 3;

    /// <summary>Dots pop up one after the other, and shrink when they are picked up.</summary>
    const float PopSeconds = .3f, BetweenDots = .04f, EatenSeconds = .16f;

    readonly List<SceneObject> stepDots = [];
    Routine? hand;

    /// <summary>The hint hand, with "Image" that moves along and "Tap" that taps.</summary>
    public SceneObject HandObjNew { get; set; } = null!;

    /// <summary>Number of the stroke to be traced; 0: none.</summary>
    public int curruntPart { get; private set; }

    public int totalParts => strokes.Count;

    internal Stroke? Current => curruntPart > 0 && curruntPart <= totalParts ? strokes[curruntPart - 1] : null;

    /// <summary>Goes to a stroke; after the last one the way is complete.</summary>
    void ChangePartPressed(int partId)
    {
        (curruntPart, firstDragDone, foundend, curruntPointIndex) = (partId, false, false, 0);
        if (Current == null) LetterComplete();
        else DotPlaceAndHandAnim();
    }

    void SetDotsNew()
    {
        for (int i = 0; i < strokes.Count; i++)
        {
            var group = new SceneObject($"LineP_{i + 1}", NewRoot, active: false);
            var places = strokes[i].Dots;
            for (int dot = 0; dot < places.Count; dot++) DotPlacement(group, strokes[i], dot, isEnd: dot > 0 && dot == places.Count - 1);
        }
    }

    void DotPlacement(SceneObject group, Stroke stroke, int number, bool isEnd)
    {
        var dot = World.Templates.Create(isEnd ? "Prefabs/UIPrefeb/target_EndNew" : "Prefabs/UIPrefeb/DotNew", group);
        dot.Name = isEnd ? "target_end" : $"d_{stroke.Number}_{number + 1}";
        dot.AnchoredPosition = stroke.Dots[number];
        var way = stroke.EndDirection;
        if (isEnd) dot.Rotation = MathF.Atan2(way.Y, way.X) * 180 / MathF.PI + 90;
    }

    void DotPlaceAndHandAnim()
    {
        var group = NewRoot.Need($"LineP_{curruntPart}");
        group.Active = true;
        stepDots.Clear();
        stepDots.AddRange(group.Children);
        for (int i = 0; i < stepDots.Count; i++)
        {
            stepDots[i].Scale = Vector2.Zero;
            stepDots[i].AnimateScale(1, PopSeconds).Delay(i * BetweenDots).Ease(Ease.BackOut);
        }
        ShowHand();
        tracingAvailable = true;
    }

    /// <summary>Picks up the dots around a place.</summary>
    void CheckForDisableDots(Vector2 place, float radius)
    {
        for (int i = stepDots.Count - 1; i >= 0; i--)
            if (Vector2.Distance(stepDots[i].AnchoredPosition, place) < radius) PickUp(i);
    }

    void PickUp(int index)
    {
        var dot = stepDots[index];
        stepDots.RemoveAt(index);
        dot.KillAnimations();
        dot.AnimateScale(0, EatenSeconds).Ease(Ease.QuadIn).OnComplete(() => dot.Active = false);
    }

    void ShowHand()
    {
        HideHand();
        if (!FamilySwitch.Hints.IsOn || PauseTracing || Current is not { } stroke) return;
        bool moves = stroke.Samples.Count > 1;
        (HandObjNew.Need("Image").Active, HandObjNew.Need("Tap").Active) = (moves, !moves);
        HandObjNew.Active = true;
        HandObjNew.CanvasPosition = OnCanvas(stroke.Samples[curruntPointIndex]);
        if (moves) hand = StartRoutine(ShowWay(stroke));
    }

    /// <summary>Not while a finger moves.</summary>
    void ShowHandAgain()
    {
        if (!foundend && World.Pointers.Held.All(finger => finger.IsResting)) ShowHand();
        else CallAfter(.5f, ShowHandAgain);
    }

    void HideHand()
    {
        CancelCall(ShowHandAgain);
        StopRoutine(hand);
        HandObjNew.KillAnimations();
        HandObjNew.Active = false;
    }

    IEnumerator<Wait> ShowWay(Stroke stroke)
    {
        var steps = stroke.Samples;
        int from = curruntPointIndex;
        float seconds = (steps.Count - from) * 2 / SceneObject.UnitsPerWorldUnit / HandSpeed;
        while (true)
        {
            HandObjNew.CanvasPosition = OnCanvas(steps[from]);
            HandObjNew.AnimateOpacity(1, .3f);
            yield return Wait.Seconds(.5);
            HandObjNew.Animate(from, steps.Count - 1, seconds, step => HandObjNew.CanvasPosition = OnCanvas(steps[(int)step])).Ease(Ease.Linear);
            yield return Wait.Seconds(seconds + .3);
            HandObjNew.AnimateOpacity(0, .3f);
            yield return Wait.Seconds(.6);
        }
    }
}
