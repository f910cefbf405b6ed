using System.Numerics;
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

    public void PressKey(Key key)
    {
        input.Add(InputEvent.Press(key));
        Step();
        input.Add(InputEvent.Lift(key));
        Step();
    }

    public void Type(string text)
    {
        input.Add(InputEvent.Typed(text));
        Step();
    }

    /// <summary>An object by its path from the top, or by a name or the end of a path that only one object on screen has.</summary>
    public SceneObject Find(string path)
    {
        if (World.Root.Find(path) is { ActiveInScene: true } exact) return exact;
        var all = World.Root.Tree().Where(o => o.Path == path || o.Path.EndsWith("/" + path, StringComparison.Ordinal)).ToList();
        var seen = all.Where(o => o.ActiveInScene).ToList();
        return seen.Count == 1 ? seen[0] : throw new StageException(seen.Count > 1
            ? $"several objects on screen are called \"{path}\": {string.Join(", ", seen.Select(o => o.Path))}"
            : all.Count > 0 ? $"\"{all[0].Path}\" is hidden" : $"there is no object \"{path}\"");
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
        if (hits.Count == 0) World.Log.Info($"the touch on {o.Path} meets nothing");
        else if (hits[0] != o && !hits[0].IsBelow(o) && !o.IsBelow(hits[0])) World.Log.Info($"the touch on {o.Path} meets {hits[0].Path}, which lies above it");
    }
}
