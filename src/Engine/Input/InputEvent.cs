using System.Numerics;

namespace Pemko.Engine.Input;

/// <summary>One thing that a hand did, as the window, a script or a test tells it.</summary>
/// <remarks>
/// The mouse with a button held is touch <see cref="Mouse"/>; every finger has an id of its own for as long as it stays down.
/// A move without a press before it is the mouse hovering. Each press ends with either a lift or a cancel.
/// </remarks>
/// <param name="Position">Drawable pixels from the top left corner, y down; also where the mouse is when its wheel turns.</param>
/// <param name="Wheel">Notches: x to the right, y away from the hand.</param>
/// <param name="Repeat">The key was down already and is held.</param>
public readonly record struct InputEvent(
    InputKind Kind, int Pointer = 0, Vector2 Position = default, Key Key = Key.None, string Text = "", Vector2 Wheel = default, bool Repeat = false)
{
    public const int Mouse = 0;

    public static InputEvent Touch(InputKind kind, Vector2 position, int pointer = Mouse) => new(kind, pointer, position);

    public static InputEvent Press(Key key, bool repeat = false) => new(InputKind.KeyDown, Key: key, Repeat: repeat);

    public static InputEvent Lift(Key key) => new(InputKind.KeyUp, Key: key);

    public static InputEvent Typed(string text) => new(InputKind.Text, Text: text);

    /// <summary>What stands in the text for now, while somebody chooses the signs of Chinese or Japanese. Empty when that is over.</summary>
    public static InputEvent Composed(string text) => new(InputKind.Composition, Text: text);

    public static InputEvent Turn(Vector2 wheel, Vector2 position) => new(InputKind.Wheel, Position: position, Wheel: wheel);
}

public enum InputKind { PointerDown, PointerMove, PointerUp, PointerCancel, KeyDown, KeyUp, Text, Composition, Wheel }
