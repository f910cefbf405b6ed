using System.Numerics;
using Pemko.Game.ModeHost;

namespace Pemko.Game.Characters;

/// <summary>A character that waits watches what the child does, and the hand that shows it something.</summary>
public sealed class Watching : Component
{
    const double SecondsAfter = 1.5;

    Vector2 lastMouse;
    double interestedUntil;
    Vector2 point;

    /// <summary>Who speaks in its company: that is more interesting than a finger.</summary>
    internal Func<Skeleton?>? Speaker { get; set; }

    Skeleton Skeleton => Object.Need<Skeleton>();

    protected override void OnFrame()
    {
        if ((FaceOf(Speaker?.Invoke()) ?? Find()) is { } found) (point, interestedUntil) = (found, World.Clock.Now + SecondsAfter);
        Skeleton.LooksAt = World.Clock.Now < interestedUntil && Skeleton.Current.Contains("Idle", StringComparison.Ordinal) ? point : null;
    }

    static Vector2? FaceOf(Skeleton? speaker) => speaker?.PlaceOf("head")?.Translation;

    Vector2? Find()
    {
        var mouse = World.Pointers.MousePosition;
        bool moves = mouse != lastMouse;
        lastMouse = mouse;
        if (World.Pointers.Held.FirstOrDefault(finger => !finger.IsResting) is { } busy) return busy.CanvasPosition;
        if (ActivityView.Instance is { HandObj.Object: { Active: true } hand }) return hand.CanvasPosition;
        return moves ? World.View.ScreenToCanvas(mouse) : null;
    }
}
