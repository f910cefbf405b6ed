namespace Pemko.Game.Garden;

/// <summary>Shrinks a little under a finger that rests on it, and springs back when that lifts or moves on.</summary>
public sealed class GivesWay : Component, ILook
{
    const float Pressed = .95f, SecondsIn = .05f, SecondsOut = .09f;

    PointerData? finger;

    public float Zoom { get; private set; } = 1;

    internal void Press(PointerData pointer) => (finger, Enabled) = (pointer, true);

    protected override void OnFrame()
    {
        bool isPressed = !finger!.IsDragging && World.Pointers.Held.Contains(finger);
        float goal = isPressed ? Pressed : 1;
        Zoom = goal + (Zoom - goal) * MathF.Exp(-World.Clock.Delta / (isPressed ? SecondsIn : SecondsOut));
        if (!isPressed && Zoom > .999f) (Zoom, Enabled) = (1, false);
    }
}
