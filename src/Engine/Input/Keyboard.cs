using Pemko.Engine.Scene;

namespace Pemko.Engine.Input;

/// <summary>Which keys are down. Escape is the device's back key; like all others it is only reported, the game decides what it does.</summary>
public sealed class Keyboard
{
    readonly HashSet<Key> held = [], pressed = [];

    public Keyboard(World world) => world.AddStep(FramePhase.Input, pressed.Clear);

    /// <summary>Some key went down in this frame.</summary>
    public bool AnyPressed => pressed.Count > 0;

    public bool IsHeld(Key key) => held.Contains(key);

    /// <summary>Went down in this frame. Repeats of a held key don't count.</summary>
    public bool WasPressed(Key key) => pressed.Contains(key);

    internal void Handle(in InputEvent input)
    {
        if (input.Kind == InputKind.KeyUp) held.Remove(input.Key);
        else if (!input.Repeat && held.Add(input.Key)) pressed.Add(input.Key);
    }

    internal void LetGo() => held.Clear();
}
