using Pemko.Engine.Scene;

namespace Pemko.Engine.Input;

/// <summary>
/// Where the window, a script or a test tells what a hand did. It takes effect at the beginning of the next frame, in the order in which it was told, so
/// nothing is lost however short it was.
/// </summary>
public sealed class InputQueue
{
    readonly Log log;
    readonly Pointers pointers;
    readonly Touches touches;
    readonly Keyboard keyboard;
    List<InputEvent> told = [], handling = [];
    bool lostFocus;

    public InputQueue(World world)
    {
        log = world.Log;
        pointers = world.Pointers;
        touches = world.Touches;
        keyboard = world.Keyboard;
        world.FocusChanged += focused => lostFocus |= !focused;
        world.AddStep(FramePhase.Input, HandleAll);
    }

    /// <summary>A key went down or repeats, or text was typed or composed. Told in order with the touches.</summary>
    public Signal<Action<InputEvent>> Typed { get; } = new();

    public void Add(in InputEvent input) => told.Add(input);

    void HandleAll()
    {
        (told, handling) = (handling, told);
        foreach (var input in handling)
        {
            try { Handle(input); }
            catch (Exception error) { log.Error($"{input.Kind} failed: {error}"); }
        }
        handling.Clear();
        if (lostFocus) LetGo();
        pointers.FollowScene();
    }

    void Handle(InputEvent input)
    {
        if (input.Kind is InputKind.KeyDown or InputKind.KeyUp) keyboard.Handle(input);
        if (input.Kind is InputKind.KeyDown or InputKind.Text or InputKind.Composition) Typed.Tell(hear => hear(input));
        if (input.Kind is InputKind.PointerDown or InputKind.PointerMove or InputKind.PointerUp or InputKind.PointerCancel) touches.Handle(input);
        if (input.Kind is not (InputKind.KeyDown or InputKind.KeyUp or InputKind.Text or InputKind.Composition)) pointers.Handle(input);
    }

    void LetGo()
    {
        lostFocus = false;
        pointers.LetGo();
        touches.LetGo();
        keyboard.LetGo();
    }
}
