using System.Numerics;
using Pemko.Game.ModeHost;
using Pemko.Game.Shell;

namespace Pemko.Game.Modes.Tracing.Ways;

/// <summary>
/// The finger on the way. It may slip aside by two brushes, lift and go on where it was; only another one, far ahead or on another stroke uncovers nothing.
/// A stroke is done when the finger lifts at its end and nearly all of it was traced.
/// </summary>
public sealed partial class TracingMode
{
    /// <summary>A finger is still followed when it is this many steps ahead.</summary>
    const int LookAhead = 15;

    /// <summary>Part of the stroke, in a hundred, that must have been traced.</summary>
    const int Enough = 91;

    /// <summary>The room around the way's picture in which a finger still counts.</summary>
    const float Around = 40;

    const float BetweenNotes = .2f;

    /// <summary>Seconds until a child who uncovers nothing more is shown how it goes on.</summary>
    const float UntilHand = 4;

    /// <summary>The step of the stroke that was reached.</summary>
    public int curruntPointIndex { get; private set; }

    bool tracingAvailable, firstDragDone, foundend;
    int? TracingFingerId;
    int TraceAudioCnt;
    double nextNote;
    Effect? tracePart;

    /// <summary>Follows all fingers, every frame.</summary>
    protected override void OnFrame()
    {
        if (PauseTracing) return;
        if (World.Pointers.Held.Any(finger => finger.Id == TracingFingerId && finger.IsResting)) TracingFingerId = null;      // another one may go on
        foreach (var touch in World.Touches.Now)
            if (!tracingAvailable) return;
            else if (touch.Phase is TouchPhase.Ended or TouchPhase.Cancelled) MouseUpCall(touch.Id);
            else MouseDownCall(touch);
    }

    void MouseDownCall(Touch touch)
    {
        if ((TracingFingerId ?? touch.Id) != touch.Id || !touch.IsOn(Board.Object)) return;
        var place = mainImage.Object.FromCanvas(World.View.ScreenToCanvas(touch.Pixels));
        var room = mainImage.Object.Size / 2 + new Vector2(Around);
        if (MathF.Abs(place.X) < room.X && MathF.Abs(place.Y) < room.Y) UpdateTexture(place, touch);
    }

    void UpdateTexture(Vector2 place, Touch touch)
    {
        var stroke = Current!;
        bool cleared = false;
        if (!firstDragDone)
        {
            if (stroke.Start is not { } start || Vector2.Distance(place, start) > 2 * stroke.Radius) return;
            place = start;
            cleared = Clear(stroke, start);
            Begin();
        }
        if (stroke.Samples.Count > 1)
        {
            if (Nearest(stroke.Samples, place, 2 * stroke.Radius) is not { } reached) return;
            for (; curruntPointIndex < reached; curruntPointIndex++) cleared |= Clear(stroke, stroke.Samples[curruntPointIndex]);
            place = stroke.Samples[reached];
        }
        else cleared |= Clear(stroke, stroke.Samples[0]);       // a single spot may lie beside its start
        cleared |= Clear(stroke, place);
        foundend |= stroke.End is { } end && Vector2.Distance(place, end) <= 2 * stroke.Radius;
        if (cleared)
        {
            TracingFingerId = touch.Id;
            HideHand();
            CallAfter(UntilHand, ShowHandAgain);
        }
        Sparkle(place);
        PlayTracingAudioNew();
    }

    void Begin()
    {
        firstDragDone = maskImage.Object.Active = true;
        ActivityView.Instance?.DisableHelp();
    }

    bool Clear(Stroke stroke, Vector2 place)
    {
        CheckForDisableDots(place, stroke.Radius);
        return cover!.Clear(stroke, place);
    }

    /// <summary>The step that a finger has reached, or none when it is off the way.</summary>
    int? Nearest(IReadOnlyList<Vector2> samples, Vector2 place, float reach)
    {
        int? nearest = null;
        for (int i = curruntPointIndex; i < Math.Min(curruntPointIndex + LookAhead, samples.Count); i++)
            if (Vector2.Distance(samples[i], place) is var distance && distance < reach) (nearest, reach) = (i, distance);
        return nearest;
    }

    void MouseUpCall(int fingerId)
    {
        if ((TracingFingerId ?? fingerId) != fingerId) return;
        TracingFingerId = null;
        EndSparkle();
        ActivityView.Instance?.callMotivationSoundifidle();
        if (foundend && Percent(Current!) >= Enough) RemoveStepPixels();
        else foundend = false;
    }

    int Percent(Stroke stroke) => stroke.Samples.Count(place => cover!.IsClear(place) == true) * 100 / stroke.Samples.Count;

    /// <summary>The stroke is done.</summary>
    void RemoveStepPixels()
    {
        tracingAvailable = false;
        HideHand();
        StartRoutine(BackgroundMusicController.Instance.PlayClip(Board.traceLast, BackgroundMusicController.SoundType.sfx, 0, false));
        cover!.Clear(Current!);
        while (stepDots.Count > 0) PickUp(stepDots.Count - 1);
        ChangePartPressed(curruntPart + 1);
    }

    void Sparkle(Vector2 place)
    {
        if (tracePart == null)
        {
            tracePart = World.Effects.Spawn("tracing", NewRoot);
            Cheer("Traced", true);
        }
        tracePart.Object.AnchoredPosition = place;
    }

    /// <summary>What is in the air flies on.</summary>
    void EndSparkle()
    {
        tracePart?.Stop();
        tracePart = null;
        Cheer("Traced", false);
    }

    /// <summary>A melody for as long as the finger goes on.</summary>
    void PlayTracingAudioNew()
    {
        if (World.Clock.Now < nextNote) return;
        nextNote = World.Clock.Now + BetweenNotes;
        Play(Board.traces[TraceAudioCnt]);
        TraceAudioCnt = (TraceAudioCnt + 1) % Board.traces.Count;
    }
}
