using Pemko.Engine.Drawing;
using Pemko.Engine.Input;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Tests.Input;

/// <summary>A world with plates to touch, and hands that touch them at places in canvas units.</summary>
public abstract class Scenery : IDisposable
{
    readonly List<string> log = [];

    protected Scenery()
    {
        World = new(seed: 1, log: log.Add);
        World.View.PixelSize = new(1136, 640);
        Input = World.Input;
    }

    protected World World { get; }
    protected InputQueue Input { get; }

    /// <summary>What the components heard since the last look, in order.</summary>
    protected List<string> Heard { get; } = [];

    protected IReadOnlyList<string> Errors => log;

    protected SceneObject Plate(string name, float x, float y, float size = 100, SceneObject? parent = null)
    {
        var plate = new SceneObject(name, parent) { AnchoredPosition = new(x, y), SizeDelta = new(size) };
        plate.Add<Surface>();
        return plate;
    }

    protected void Touch(InputKind kind, float x, float y, int finger = InputEvent.Mouse) =>
        Input.Add(InputEvent.Touch(kind, World.View.CanvasToScreen(new(x, y)), finger));

    protected void Down(float x, float y, int finger = InputEvent.Mouse) => Touch(InputKind.PointerDown, x, y, finger);
    protected void Move(float x, float y, int finger = InputEvent.Mouse) => Touch(InputKind.PointerMove, x, y, finger);
    protected void Up(float x, float y, int finger = InputEvent.Mouse) => Touch(InputKind.PointerUp, x, y, finger);

    protected void Tap(float x, float y)
    {
        Down(x, y);
        Up(x, y);
        World.Step();
    }

    protected void Press(Key key)
    {
        Input.Add(InputEvent.Press(key));
        Input.Add(InputEvent.Lift(key));
        World.Step();
    }

    protected void Steps(int count)
    {
        for (int i = 0; i < count; i++) World.Step();
    }

    /// <summary>Runs a frame and tells what was heard in it.</summary>
    protected string Step()
    {
        World.Step();
        var heard = string.Join(", ", Heard);
        Heard.Clear();
        return heard;
    }

    public void Dispose()
    {
        World.Dispose();
        GC.SuppressFinalize(this);
    }

    protected sealed class Surface : Graphic
    {
        protected internal override void Draw(in Painter painter) { }
    }
}
