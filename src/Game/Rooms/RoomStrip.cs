using System.Numerics;

namespace Pemko.Game.Rooms;

/// <summary>
/// The strip in which the rooms lie side by side. In a window that is narrower than a room, fingers move it as far as the walls of the room in which Pemko stands.
/// </summary>
public sealed class RoomStrip : Component
{
    const float RoomWidth = 1150;

    float middle;

    public ScrollView View { get; set; } = null!;

    internal bool IsMoving => !View.FollowsFingers;

    /// <param name="centre">Of the room, in the strip.</param>
    internal void MoveTo(float centre, float seconds, float delay)
    {
        middle = centre;
        View.FollowsFingers = false;
        View.Stop();
        Object.AnimateAnchoredX(-centre, seconds).Delay(delay).Ease(Ease.Linear).OnComplete(() => View.FollowsFingers = true);
    }

    protected override void OnEnabled() => View.Moved += StayInRoom;

    protected override void OnDisabled() => View.Moved -= StayInRoom;

    void StayInRoom(Vector2 position)
    {
        if (IsMoving) return;
        float reach = Math.Max(0, (RoomWidth - Object.Parent!.Size.X) / 2);
        Object.AnchoredPosition = new(Math.Clamp(Object.AnchoredPosition.X, -middle - reach, -middle + reach), Object.AnchoredPosition.Y);
    }
}
