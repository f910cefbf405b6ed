using Pemko.Engine.Controls;
using Pemko.Engine.Input;
using Pemko.Engine.Layout;
using Pemko.Engine.Motion;
using Pemko.Engine.Physics;
using Pemko.Engine.Resources.Data;
using Pemko.Engine.Scene;
using Pemko.Engine.StateMachines;
using Pemko.Engine.Tests.Skeletons;
using Pemko.Engine.Time;

namespace Pemko.Engine.Tests.Scene;

public sealed class FrameTests : IDisposable
{
    readonly PuppetWorld puppets = new();
    readonly List<string> told = [];
    readonly Witness witness, leaving;

    public FrameTests()
    {
        witness = Put<Witness>("witness");
        leaving = Put<Witness>("leaving");
    }

    public void Dispose() => puppets.Dispose();

    static T Put<T>(string name) where T : Component, new() => new SceneObject(name) { SizeDelta = new(50) }.Add<T>();

    [Fact]
    public void Each_part_of_a_frame_comes_in_its_turn()
    {
        var world = puppets.World;
        BeginWhatTakesHalfASecond();
        puppets.Run(.5 - GameClock.StepSeconds);
        (witness.Told, leaving.Told) = (told, told);
        told.Clear();

        Put<TouchArea>("button").Object.Add<PressEvents>().Pressed += () =>
        {
            told.Add("input");
            leaving.Object.Destroy();
        };
        Put<Box>("box").Entered += _ => told.Add("physics");
        Put<Box>("other box");
        witness.Object.Add<StateMachine>().Data = StateMachineReader.Read(DataFile.Read("", """{"states": {"A": {"events": [[0, "Heard"]]}}}"""));
        witness.Object.SetParent(Put<GridLayout>("grid").Object, keepPlace: false);
        witness.StartRoutine(Wait(Engine.Time.Wait.EndOfFrame, "end of frame"));
        world.Input.Add(InputEvent.Touch(InputKind.PointerDown, world.View.CanvasToScreen(default)));
        world.Step(draw: () => told.Add("drawing"));
        Assert.Equal("input, physics, component, skeleton, animation, call, routine, state machine, layout, drawing, end of frame, destroyed", string.Join(", ", told));
    }

    void BeginWhatTakesHalfASecond()
    {
        witness.CallAfter(.5f, witness.Called);
        witness.StartRoutine(Wait(Engine.Time.Wait.Seconds(.5), "routine"));
        witness.Object.AnimateScale(2, .5f).OnComplete(() => told.Add("animation"));
        puppets.Puppet.Completed += _ => told.Add("skeleton");
        puppets.Puppet.Play("spin");
    }

    IEnumerator<Wait> Wait(Wait wait, string name)
    {
        yield return wait;
        told.Add(name);
    }

    sealed class Witness : Component
    {
        public List<string> Told { get; set; } = [];

        public void Called() => Told.Add("call");
        public void Heard() => Told.Add("state machine");
        protected override void OnFrame() => Told.Add("component");
        protected override void OnResized() => Told.Add("layout");
        protected override void OnDestroyed() => Told.Add("destroyed");
    }
}
