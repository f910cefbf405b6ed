using System.Numerics;
using Pemko.Game.Characters;

namespace Pemko.Game.Modes.Tracing.Ways;

/// <summary>The way is complete: the animal runs along it to its friend, and both are glad.</summary>
public sealed partial class TracingMode
{
    const float JourneySeconds = 2.5f, TurnSeconds = .2f, MeetSeconds = .2f, GrowSeconds = .35f, LeaveSeconds = .2f;
    const float Grown = 1.5f, Wobble = 15;

    /// <summary>The animal comes to stand at its friend's side.</summary>
    static readonly Vector2 beside = new(-92, 0);

    /// <summary>Those who have a voice for their joy.</summary>
    static readonly string[] withVoice = ["butterfly", "cat", "penguin", "monkey", "caterpillar", "rabbit", "king", "hamster"];

    string Traveller => MovingImage.Need<Picture>("Image").SpriteName;

    void LetterComplete()
    {
        (curruntPart, tracingAvailable) = (0, false);
        (maskImage.Object.Active, mainImage.Object.Active) = (true, false);
        World.Effects.Spawn("winstar", Object);
        Play(Board.clip_completeStar);
        Board.Count(this);
        StartRoutine(TracingComplete());
    }

    IEnumerator<Wait> TracingComplete()
    {
        LionSpineAnimationController.Instance?.LionClapping();
        if (!Board.isFirstTracingDone) LionSpineAnimationController.Instance?.RightMatchAnimation(false);
        Board.isFirstTracingDone = true;
        yield return Wait.Seconds(1);
        MovingImage.MakeLast();
        Cheer("Running", true);
        if (strokes.Count > 0)
        {
            AnimateObjectTowardsEnd([MovingImage.CanvasPosition, .. strokes[0].BetweenDots.Select(OnCanvas)]);
            yield return Wait.Seconds(JourneySeconds);
        }
        yield return Wait.For(StartRoutine(MovedToEnd()));
    }

    void AnimateObjectTowardsEnd(Vector2[] places)
    {
        // A car doesn't waddle.
        if (!Traveller.Equals("car", StringComparison.OrdinalIgnoreCase))
        {
            MovingImage.Rotation = -Wobble;
            MovingImage.AnimateRotation(Wobble, .3f).Ease(Ease.SineInOut).PingPong();
        }
        var last = places[0];
        MovingImage.AnimatePath([.. places.Select(place => place / SceneObject.UnitsPerWorldUnit)], JourneySeconds);
        MovingImage.Animate(0, 1, JourneySeconds, _ =>
        {
            float ahead = MovingImage.CanvasPosition.X - last.X;
            if (MathF.Abs(ahead) < 6) return;
            last = MovingImage.CanvasPosition;
            MovingImage.Scale = new(MathF.Sign(ahead), 1);      // it looks where it goes
        });
    }

    IEnumerator<Wait> MovedToEnd()
    {
        MovingImage.KillAnimations();
        MovingImage.AnimateRotation(0, TurnSeconds);
        yield return Wait.Seconds(TurnSeconds);
        MovingImage.SetParent(Right, keepPlace: true);
        MovingImage.AnimateAnchoredPosition(beside, MeetSeconds);
        yield return Wait.Seconds(MeetSeconds);
        World.Effects.Spawn("Happy_Home", Right, beside / 2);
        Play(Board.clip_completeStar);
        if (withVoice.Contains(Traveller)) Play(Board.NextHappyAudio());
        var friend = Right.Need("Image");
        foreach (var one in new[] { friend, MovingImage }) one.AnimateScale(Grown, GrowSeconds).Ease(Ease.BackOut);
        yield return Wait.Seconds(GrowSeconds);
        foreach (var one in new[] { friend, MovingImage }) one.AnimateScale(0, LeaveSeconds);
        Board.OnCompleteEvent(this);
    }

    /// <summary>At the very end the two are there again and hop side by side.</summary>
    public void ShowTogether()
    {
        Cheer("Running", false);
        Cheer("Traced", true);
        foreach (var one in new[] { Right.Need("Image"), MovingImage }) one.AnimateScale(1, .5f).Delay(.5f).Ease(Ease.BackOut);
    }
}
