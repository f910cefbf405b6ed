using System.Numerics;
using Pemko.Engine.Input;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Controls;

/// <summary>The one selected control, and the keys that move on from it.</summary>
public sealed class Selection
{
    /// <summary>72 degrees aside, as a cosine: an arrow up doesn't lead across the screen to what happens to lie a little higher.</summary>
    const float LeastAhead = .3f;

    readonly List<Selectable> controls = [];
    Selectable? selected;

    public Selection(World world)
    {
        world.Pointers.Pressing.Hear(pointer => Selected = pointer.Hit?.GetInParents<Selectable>() is { IsUsable: true } control ? control : null);
        world.Input.Typed.Hear(Handle);
    }

    /// <summary>Arrow keys move the selection and the enter key presses the selected control. Off: only the game's code does.</summary>
    public bool FollowsKeys { get; set; } = true;

    /// <summary>With <see cref="FollowsKeys"/> off: a key went down that the selected control, such as a text field or a slider, does not need for itself.</summary>
    public Signal<Action<InputEvent>> KeyPressed { get; } = new();

    /// <summary>A press anywhere selects the control under it, or none.</summary>
    public Selectable? Selected
    {
        get => selected;
        set
        {
            if (selected == value || value is { IsRunning: false }) return;
            var before = selected;
            selected = value;
            before?.TellSelected(false);
            if (selected == value) value?.TellSelected(true);
        }
    }

    /// <summary>The control that lies in this direction: the one that is named there, else the nearest.</summary>
    /// <param name="among">Only these are looked at when none is named, such as those of the screen in front.</param>
    public Selectable? Neighbour(Selectable from, Direction direction, Predicate<Selectable>? among = null)
    {
        var named = direction switch { Direction.Left => from.Left, Direction.Right => from.Right, Direction.Up => from.Up, _ => from.Down };
        return named.Exists() ? named : from.FindsNeighbours ? Nearest(from, direction, among) : null;
    }

    internal void Add(Selectable control) => controls.Add(control);

    internal void Remove(Selectable control)
    {
        controls.Remove(control);
        if (selected == control) Selected = null;
    }

    void Handle(InputEvent input)
    {
        if (selected?.Types(input) == true || input.Kind != InputKind.KeyDown) return;
        var direction = DirectionOf(input.Key);
        if (direction is { } way && selected?.HandlesKey(way) == true) return;
        if (!FollowsKeys) KeyPressed.Tell(hear => hear(input));
        else if (selected == null) return;
        else if (input.Key == Key.Enter && !input.Repeat) selected.Submit();
        else if (direction != null) Move(direction.Value);
    }

    void Move(Direction direction)
    {
        if (Neighbour(selected!, direction) is { IsUsable: true } next) Selected = next;
    }

    static Direction? DirectionOf(Key key) => key switch
    {
        Key.Left => Direction.Left, Key.Right => Direction.Right, Key.Up => Direction.Up, Key.Down => Direction.Down,
        _ => null,
    };

    /// <summary>Near and straight ahead: what lies aside must be much nearer to count, and far aside it doesn't count at all.</summary>
    Selectable? Nearest(Selectable from, Direction direction, Predicate<Selectable>? among)
    {
        var ahead = direction switch { Direction.Left => -Vector2.UnitX, Direction.Right => Vector2.UnitX, Direction.Up => Vector2.UnitY, _ => -Vector2.UnitY };
        var start = from.Object.CanvasMiddle;
        Selectable? best = null;
        float bestScore = 0;
        foreach (var control in controls)
        {
            var way = control.Object.CanvasMiddle - start;
            float score = Vector2.Dot(way, ahead) / way.LengthSquared();
            if (control == from || !control.Interactable || !(score > bestScore) || score * way.Length() < LeastAhead || among?.Invoke(control) == false) continue;
            (best, bestScore) = (control, score);
        }
        return best;
    }
}

public enum Direction { Left, Right, Up, Down }
