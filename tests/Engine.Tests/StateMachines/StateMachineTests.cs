using System.Numerics;
using Pemko.Engine.Drawing;
using Pemko.Engine.Motion;
using Pemko.Engine.Resources.Data;
using Pemko.Engine.Scene;
using Pemko.Engine.StateMachines;

namespace Pemko.Engine.Tests.StateMachines;

public sealed class StateMachineTests : IDisposable
{
    const string Box = """
        {
          "flags": ["Busy"],
          "any": {"Close": "Closed", "Busy": "Shaking"},
          "states": {
            "Closed": {
              "length": 0.5,
              "tracks": {"lid.y": [[0, 0]]},
              "on": {"Open": "Opening", "Toy = 2": "Toy"}
            },
            "Opening": {
              "tracks": {"lid.y": [[0, 0], [0.2, 40, "linear"]], "lid.Group.enabled": [[0, true], [0.1, false]]},
              "events": [[0, "Heard", "creak"], [0.2, "Opened"]],
              "then": "Open"
            },
            "Open": {"length": 0.1, "loop": true, "tracks": {"rotation": [[0, 0], [0.1, 10, "linear"]]}, "events": [[0, "Heard", "tick"]]},
            "Shaking": {"then": {"!Busy": "Closed"}},
            "Toy": {}
          }
        }
        """;

    readonly World world = new(log: _ => { });
    readonly SceneObject box, lid;
    readonly StateMachine machine;
    readonly ClipEars ears;

    public StateMachineTests()
    {
        box = new("box");
        lid = new("lid", box) { AnchoredPosition = new(5, 100) };
        lid.Add<Group>();
        ears = box.Add<ClipEars>();
        machine = box.Add<StateMachine>();
        machine.Data = Read(Box);
    }

    public void Dispose() => world.Dispose();

    static StateMachineData Read(string text) => StateMachineReader.Read(DataFile.Read("Animations/box.json", text));

    void Run(int frames)
    {
        for (int i = 0; i < frames; i++) world.Step();
    }

    [Fact]
    public void What_was_asked_of_a_hidden_thing_is_forgotten_with_it()
    {
        machine.Set("Toy", 2);
        box.Active = false;
        box.Active = true;
        Run(5);
        Assert.Equal("Closed", machine.State);
    }

    /// <summary>A toy that wobbles while its shadow stretches.</summary>
    [Fact]
    public void A_second_machine_on_an_object_moves_what_the_first_one_leaves_alone()
    {
        machine.Data = Read("""{"states": {"Rest": {}, "Wobble": {"tracks": {"rotation": [[0, 0], [0.1, 30]]}}, "Lift": {"tracks": {"lid.y": [[0, 0], [0.1, 40]]}}}}""");
        var second = box.Add<StateMachine>();
        second.Data = machine.Data;
        Run(1);
        machine.Play("Wobble");
        second.Play("Lift");
        Run(10);
        Assert.Equal((30, 140), (box.Rotation, lid.AnchoredPosition.Y));
    }

    [Fact]
    public void A_glad_piece_keeps_its_own_size_and_side_and_can_leave()
    {
        machine.Data = Read("""{"states": {"Glad": {"loop": true, "tracks": {"scale-x": [[0, 1], [0.1, 2, "linear"], [0.2, 1]], "scale": [[0, 1], [0.2, 1]]}}}}""");
        box.Scale = new(.5f, -1);
        Run(60);
        Assert.Equal(new Vector2(.5f, -1), box.Scale);
        box.AnimateScale(0, .1f);
        Run(10);
        Assert.Equal(Vector2.Zero, box.Scale);
    }

    [Fact]
    public void An_event_can_be_named_like_the_end_of_a_component_without_ending_any()
    {
        machine.Data = Read("""{"states": {"Up": {"length": 0.1, "events": [[0, "End"]], "tracks": {"rotation": [[0, 0], [0.1, 30]]}}}}""");
        Run(30);
        Assert.False(machine.IsDestroyed || ears.IsDestroyed);
        Assert.Equal(30, box.Rotation, 3);
    }

    [Fact]
    public void A_copy_rests_where_the_original_does_whatever_the_clip_has_moved()
    {
        machine.Data = Read("""{"states": {"Up": {"tracks": {"rotation": [[0, 0], [0.1, 30]], "scale-x": [[0, 1], [0.1, 2]], "lid.y": [[0, 0], [0.1, 40]]}}}}""");
        (box.Scale, box.Rotation) = (new(3), 5);
        Run(30);
        Assert.Equal((new Vector2(6, 3), 35, 140), (box.Scale, box.Rotation, lid.AnchoredPosition.Y));
        var copy = box.Copy();
        Assert.Equal((new Vector2(3), 5, 100), (copy.Scale, copy.Rotation, copy.Need("lid").AnchoredPosition.Y));
    }

    [Fact]
    public void Clips_move_children_from_where_they_rest_and_tell_the_own_components()
    {
        machine.Trigger("Open");
        Run(1 + 6);
        Assert.Equal(new(5, 120), Round(lid.AnchoredPosition));
        Assert.False(lid.Get<Group>()!.Enabled);
        lid.AnchoredPosition = new(5, 300);                     // carried off by something else: the clip goes along
        Run(6);
        Assert.Equal(new(5, 340), Round(lid.AnchoredPosition));
        Assert.Equal(["creak", "opened", "tick"], ears.Told);
        Assert.Equal("Open", machine.State);
        Run(12);
        Assert.Equal(["creak", "opened", "tick", "tick", "tick"], ears.Told);
    }

    [Fact]
    public void A_trigger_waits_until_a_way_uses_it_and_can_be_taken_back()
    {
        machine.Trigger("Close");
        machine.ResetTrigger("Close");
        machine.Trigger("Open");
        Run(1);
        Assert.Equal("Opening", machine.State);
        machine.Trigger("Open");                                // nothing asks for it now
        Run(30);
        Assert.Equal("Open", machine.State);
        machine.Trigger("Close");
        Run(1);
        Assert.Equal("Closed", machine.State);
        Run(1);
        Assert.Equal("Opening", machine.State);                 // there it was still set
    }

    [Fact]
    public void Flags_stay_and_numbers_are_compared()
    {
        machine.Set("Busy", true);
        Run(5);
        Assert.Equal("Shaking", machine.State);
        machine.Set("Busy", false);
        machine.Set("Toy", 1);
        Run(2);
        Assert.Equal("Closed", machine.State);
        machine.Set("Toy", 2);
        Run(1);
        Assert.Equal("Toy", machine.State);
    }

    [Fact]
    public void A_state_played_by_name_begins_at_the_next_update()
    {
        Run(3);
        machine.Play("Opening");
        Assert.Equal(("Closed", .5f), (machine.State, machine.StateLength));
        Run(1);
        Assert.Equal(("Opening", .2f), (machine.State, machine.StateLength));
        Run(5);
        machine.Play();
        Run(1);
        Assert.Equal(["creak", "creak"], ears.Told);
        int errors = world.Log.Errors;
        machine.Play("Flying");
        Run(1);
        Assert.Equal((errors + 1, "Opening"), (world.Log.Errors, machine.State));
    }

    [Fact]
    public void Switched_off_it_writes_nothing_and_switched_on_it_begins_anew()
    {
        machine.Play("Opening");
        Run(7);
        machine.Enabled = false;
        lid.AnchoredPosition = new(1, 2);
        Run(30);
        Assert.Equal(new Vector2(1, 2), lid.AnchoredPosition);
        machine.Enabled = true;
        Assert.Equal("Closed", machine.State);
        machine.Speed = 0;
        machine.Play("Opening");
        Run(30);
        Assert.Equal(("Opening", new Vector2(1, 2)), (machine.State, lid.AnchoredPosition));
    }

    [Fact]
    public void Every_state_machine_of_the_game_can_be_read()
    {
        foreach (var file in world.Resources.In("Animations").Where(name => name.EndsWith(".json")))
            Assert.NotNull(world.StateMachines.Find(file["Animations/".Length..^".json".Length]));
    }

    [Theory]
    [InlineData("""{"states": {"A": {"on": {"Go": "B"}}}}""", 1, "no state \"B\"")]
    [InlineData("{\n\"states\": {\n\"A\": {\n\"tracks\": {\"lid.z\": [[0, 1]]}}}}", 4, "\"z\" can't be animated")]
    [InlineData("{\n\"states\": {\"A\": {\"tracks\": {\"x\": [[0, 1],\n[1, 2, \"wobbly\"]]}}}}", 3, "\"wobbly\" is no ease")]
    [InlineData("{\"states\": {\"A\": {\"tracks\": {\n\"x\": [[1, 1], [0, 2]]}}}}", 2, "before the one ahead")]
    [InlineData("{\n\n\"states\": {\"A\": {\"lenght\": 3}}}", 3, "\"lenght\" is unknown here")]
    [InlineData("{\"states\": {\"A\": \n{}", 2, "")]
    public void Faults_are_named_with_file_and_line(string text, int line, string cause)
    {
        var error = Assert.Throws<DataException>(() => Read(text));
        Assert.StartsWith($"Animations/box.json, line {line}: ", error.Message);
        Assert.Contains(cause, error.Message);
    }

    static Vector2 Round(Vector2 v) => new(MathF.Round(v.X, 2), MathF.Round(v.Y, 2));

    sealed class ClipEars : Component
    {
        public readonly List<string> Told = [];

        public void Heard(string text) => Told.Add(text);

        void Opened() => Told.Add("opened");
    }
}
