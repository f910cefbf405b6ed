using System.Numerics;
using Pemko.Engine.Drawing;
using Pemko.Engine.Input;
using Pemko.Engine.Scene;
using Pemko.Engine.Time;

namespace Pemko.Engine.Testing;

/// <summary>What the stage's hand does. Places are objects, by path or name, or "x,y" in canvas units from the middle, y upwards.</summary>
public sealed partial class StagePlayer
{
    readonly Dictionary<int, Vector2> fingers = [];

    public void Tap(string place, int finger = InputEvent.Mouse)
    {
        Press(place, finger);
        Release(finger);
    }

    public void Press(string place, int finger = InputEvent.Mouse) => Press(PlaceOf(place, true), finger);

    public void Press(Vector2 canvasPoint, int finger = InputEvent.Mouse) => Touch(InputKind.PointerDown, canvasPoint, finger);

    /// <summary>Moves at an even pace.</summary>
    public void Move(string place, double seconds = 0, int finger = InputEvent.Mouse) => Move(PlaceOf(place, false), seconds, finger);

    public void Move(Vector2 canvasPoint, double seconds = 0, int finger = InputEvent.Mouse)
    {
        var from = fingers.GetValueOrDefault(finger, canvasPoint);
        int frames = Math.Max(1, (int)Math.Round(seconds / GameClock.StepSeconds));
        for (int i = 1; i <= frames; i++) Touch(InputKind.PointerMove, Vector2.Lerp(from, canvasPoint, (float)i / frames), finger);
    }

    public void Release(int finger = InputEvent.Mouse) => Touch(InputKind.PointerUp, fingers.GetValueOrDefault(finger), finger);

    public void Drag(string from, string to, double seconds = .3, int finger = InputEvent.Mouse)
    {
        Press(from, finger);
        Move(to, seconds, finger);
        Release(finger);
    }

    /// <param name="seconds">It is held for this long.</param>
    public void PressKey(Key key, double seconds = 0)
    {
        if (!Device.HasKeyboard && !Device.TakesText && key != Key.Escape)
            throw new StageException($"nobody can press {key}: this family has no keyboard; begin with keyboard=on");
        input.Add(InputEvent.Press(key));
        Step();
        if (seconds > 0) Wait(seconds);
        input.Add(InputEvent.Lift(key));
        Step();
    }

    public void Type(string text)
    {
        input.Add(InputEvent.Typed(text));
        Step();
    }

    /// <summary>
    /// An object by its path from the top, by a name or the end of a path that only one object on screen has, or by a value that leads to it:
    /// "GameplayUI.btn_audio".
    /// </summary>
    public SceneObject Find(string place) => FindHidden(place) is { ActiveInScene: true } seen ? seen : throw new StageException($"\"{place}\" is hidden");

    /// <summary>A hidden one too, when none on screen is meant.</summary>
    internal SceneObject FindHidden(string place)
    {
        if (World.Root.Find(place) is { ActiveInScene: true } exact) return exact;
        var all = World.Root.Tree().Where(o => o.Path == place || o.Path.EndsWith("/" + place, StringComparison.Ordinal)).ToList();
        var seen = all.Where(o => o.ActiveInScene).ToList();
        if (seen.Count > 1) throw new StageException($"several objects on screen are called \"{place}\": {string.Join(", ", seen.Select(o => o.Path))}");
        if (all.Count > 0) return seen.Count == 1 ? seen[0] : all[0];
        return !place.Contains('.') ? throw new StageException($"there is no object \"{place}\"") : evaluator.Value(place) switch
        {
            SceneObject o => o,
            Component component => component.Object,
            var other => throw new StageException($"{place} is no object but {Evaluator.Format(other)}"),
        };
    }

    void Touch(InputKind kind, Vector2 canvasPoint, int finger)
    {
        fingers[finger] = canvasPoint;
        input.Add(InputEvent.Touch(kind, World.View.CanvasToScreen(canvasPoint), finger));
        Step();
    }

    Vector2 PlaceOf(string place, bool touches)
    {
        var numbers = place.Split(',');
        if (numbers.Length == 2 && Evaluator.Number(numbers[0]) is { } x && Evaluator.Number(numbers[1]) is { } y) return new((float)x, (float)y);
        var o = Find(place);
        var middle = o.CanvasMiddle;
        if (touches) TellWhatCovers(o, middle);
        return middle;
    }

    /// <summary>The touch goes where a child's would; a script that meant something else should know.</summary>
    void TellWhatCovers(SceneObject o, Vector2 point)
    {
        var hits = new List<SceneObject>();
        World.Pointers.ObjectsAt(World.View.CanvasToScreen(point), hits);
        if (hits.Count > 0 && (hits[0] == o || hits[0].IsBelow(o) || o.IsBelow(hits[0]))) return;
        World.Log.Info($"the touch on {o.Path} meets {(WhyNot(o) is { } why ? $"{(hits.Count == 0 ? "nothing" : hits[0].Path)}, since {why}"
            : hits.Count == 0 ? "nothing" : $"{hits[0].Path}, which lies above it")}");
    }

    /// <summary>What keeps fingers from an object.</summary>
    string? WhyNot(SceneObject o)
    {
        if (!World.View.Shows(o)) return "it lies outside the screen";
        if (!o.GetInChildren<Graphic>().Any(graphic => graphic.TakesTouches)) return "nothing on it takes touches";
        var canvas = o.GetInParents<SubCanvas>();
        if (canvas != null && canvas.Get<TouchReceiver>() == null) return $"{canvas.Object.Path} has a SubCanvas without a TouchReceiver";
        for (var above = o; above != null; above = above.Parent)
            if (above.Get<Group>() is { TakesTouches: false }) return $"the Group of {above.Path} takes no touches";
        return null;
    }
}
