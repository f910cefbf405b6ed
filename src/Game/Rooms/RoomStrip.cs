using System.Numerics;
using Pemko.Game.Shell.Fitting;
using Pemko.Game.Shell.Keys;

namespace Pemko.Game.Rooms;

/// <summary>
/// The strip in which the rooms lie side by side. A window that is narrower than a room shows those who live there, and fingers move the strip as far as the
/// walls of the room in which Pemko stands.
/// </summary>
public sealed class RoomStrip : Component
{
    const float RoomWidth = 1136, Edge = 20, RevealTime = .25f;

    float centre, company;
    Vector2 window;
    Selectable? selected;

    public ScrollView View { get; set; } = null!;

    internal bool IsMoving => !View.FollowsFingers;

    /// <summary>How far the walls let it go to either side.</summary>
    float Reach => Math.Max(0, (RoomWidth - View.Object.Size.X) / 2);

    float Rest => Math.Clamp(-company, -centre - Reach, -centre + Reach);

    /// <param name="to">None: Pemko's own room.</param>
    internal void MoveTo(SideRoom? to, float seconds, float delay, ValueCurve pace)
    {
        (centre, company) = to == null ? (0, 0) : (to.Centre, to.Centre + to.CompanyStands);
        View.FollowsFingers = false;
        View.Stop();
        Object.AnimateAnchoredX(Rest, seconds).Delay(delay).Ease(pace).OnComplete(Settle);
    }

    protected override void OnEnabled()
    {
        View.Moved += StayInRoom;
        window = World.View.PixelSize;
        ResolutionDetector.OnResolutionChangedEvent.Hear(ShowCompany);
    }

    protected override void OnDisabled() => View.Moved -= StayInRoom;

    /// <summary>What a key selects comes wholly into view.</summary>
    protected override void OnFrame()
    {
        if (selected == World.Selection.Selected) return;
        selected = World.Selection.Selected;
        if (IsMoving || !KeyboardNavigationController.Instance.IsInUse || selected?.Object is not { } thing || !thing.IsBelow(Object)) return;
        float beyond = thing.CanvasMiddle.X, room = Math.Max(0, (View.Object.Size.X - thing.Size.X) / 2 - Edge);
        float way = Math.Clamp(beyond, -room, room) - beyond;
        if (way != 0) Object.AnimateAnchoredX(Math.Clamp(Object.AnchoredPosition.X + way, -centre - Reach, -centre + Reach), RevealTime);
    }

    /// <summary>The window may have changed on the way.</summary>
    void Settle()
    {
        View.FollowsFingers = true;
        if (Object.AnchoredPosition.X != Rest) Object.AnimateAnchoredX(Rest, RevealTime);
    }

    /// <summary>Who comes back to the game is told the old size again, and finds the room where a finger left it.</summary>
    void ShowCompany(Vector2 pixels)
    {
        if (pixels == window) return;
        window = pixels;
        if (!IsMoving) Object.AnchoredPosition = Object.AnchoredPosition with { X = Rest };
    }

    void StayInRoom(Vector2 position)
    {
        if (!IsMoving) Object.AnchoredPosition = new(Math.Clamp(Object.AnchoredPosition.X, -centre - Reach, -centre + Reach), Object.AnchoredPosition.Y);
    }
}
