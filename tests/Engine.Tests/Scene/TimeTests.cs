using Pemko.Engine.Motion;
using Pemko.Engine.Scene;
using Pemko.Engine.Time;

namespace Pemko.Engine.Tests.Scene;

public sealed class TimeTests : IDisposable
{
    readonly World world = new(log: text => throw new InvalidOperationException(text));
    readonly Clerk clerk;

    public TimeTests() => clerk = new SceneObject("clerk").Add<Clerk>();

    public void Dispose() => world.Dispose();

    string Steps(int count)
    {
        clerk.Done.Clear();
        for (int i = 0; i < count; i++) world.Step();
        return string.Join(", ", clerk.Done);
    }

    [Fact]
    public void Things_due_together_come_in_the_order_in_which_they_were_asked_for_after_animations()
    {
        clerk.CallAfter(.5f, clerk.One);
        clerk.StartRoutine(clerk.WaitFor("half", Wait.Seconds(.5)));
        clerk.CallAfter(.4f, clerk.Two);
        clerk.CallAfter(.5f, clerk.Two);
        clerk.Object.AnimateScale(2, .5f).OnComplete(() => clerk.Done.Add("animated"));
        Assert.Equal("two", Steps(29));
        Assert.Equal("animated, one, half, two", Steps(1));
    }

    [Fact]
    public void The_first_stretch_runs_in_the_call_and_each_wait_ends_in_its_own_place()
    {
        bool open = false;
        clerk.Done.Clear();
        clerk.StartRoutine(clerk.WaitFor("until", Wait.Until(() => open)));
        clerk.StartRoutine(clerk.WaitFor("frame", Wait.Frame));
        clerk.StartRoutine(clerk.WaitFor("zero", Wait.Seconds(0)));
        clerk.StartRoutine(clerk.WaitFor("end", Wait.EndOfFrame));
        Assert.Equal("until begins, frame begins, zero begins, end begins", string.Join(", ", clerk.Done));
        Assert.Equal("frame, zero, end", Steps(1));
        open = true;
        Assert.Equal("until", Steps(1));
    }

    public static TheoryData<string, Wait> ShortWaits => new()
    {
        { "none", Wait.Frame }, { "seconds", Wait.Seconds(0) }, { "real seconds", Wait.RealSeconds(0) }, { "a condition that holds", Wait.Until(() => true) },
    };

    [Theory, MemberData(nameof(ShortWaits))]
    public void A_wait_begun_in_a_frame_never_ends_in_it(string name, Wait wait)
    {
        clerk.Act = () => clerk.StartRoutine(clerk.WaitFor(name, wait));
        clerk.CallAfter(0, clerk.One);
        Assert.Equal($"one, {name} begins", Steps(1));
        Assert.Equal(name, Steps(1));
        clerk.InNextFrame = clerk.Act;
        Assert.Equal($"{name} begins", Steps(1));
        Assert.Equal(name, Steps(1));
    }

    [Fact]
    public void All_who_wait_for_a_routine_go_on_after_it_in_their_order()
    {
        var first = clerk.StartRoutine(clerk.WaitFor("first", Wait.Seconds(.1)));
        clerk.StartRoutine(clerk.WaitFor("second", Wait.For(first)));
        clerk.StartRoutine(clerk.WaitFor("third", Wait.For(first)));
        Assert.Equal("first, second, third", Steps(10));
        clerk.StartRoutine(clerk.WaitFor("fourth", Wait.For(first)));
        Assert.Equal("fourth", Steps(1));
    }

    [Fact]
    public void A_call_is_known_by_component_and_method_and_only_a_cancel_ends_it()
    {
        var other = new SceneObject("other").Add<Clerk>();
        clerk.CallAfter(.1f, clerk.One);
        clerk.CallAfter(.2f, clerk.One);
        clerk.CallRepeatedly(.1f, .1f, clerk.Two);
        other.CallAfter(.1f, other.One);
        clerk.Object.Active = false;
        Assert.Equal("one, two, one, two, two", Steps(18));
        Assert.Single(other.Done);

        clerk.CallAfter(1, clerk.One);
        clerk.CallAfter(2, clerk.One);
        Assert.True(other.IsCallPending(clerk.One));
        Assert.False(other.IsCallPending(other.One));
        other.CancelCall(clerk.One);
        other.CancelCall(clerk.Two);
        Assert.False(clerk.IsCallPending(clerk.One));
        Assert.Equal("", Steps(150));

        clerk.CallAfter(.1f, clerk.One);
        clerk.Object.DestroyNow();
        Assert.Equal("", Steps(10));
        Assert.Throws<ArgumentException>(() => other.CallAfter(1, () => Steps(1)));
    }

    /// <summary>Two divisions by zero: one wrong sum must not stop the whole game.</summary>
    [Theory]
    [InlineData(float.NaN)]
    [InlineData(float.PositiveInfinity)]
    public void Whoever_waits_for_no_time_at_all_goes_on_at_once_and_is_named(float never)
    {
        var log = new List<string>();
        using var world = new World(log: log.Add);
        var clerk = new SceneObject("bad sum").Add<Clerk>();
        clerk.CallAfter(never, clerk.One);
        clerk.StartRoutine(clerk.WaitFor("seconds", Wait.Seconds(never)));
        clerk.StartRoutine(clerk.WaitFor("real", Wait.RealSeconds(never)));
        clerk.Object.AnimateRotation(90, never).Delay(never).OnComplete(() => clerk.Done.Add("turned"));
        clerk.Object.Position = new(never, 1);
        clerk.Object.Scale = new(never);
        clerk.Object.Position = new(2, 3);
        clerk.CallAfter(.1f, clerk.Two);
        clerk.Done.Clear();
        for (int i = 0; i < 10; i++) world.Step();
        Assert.Equal(["turned", "real", "one", "seconds", "two"], clerk.Done);
        Assert.Equal((new(2, 3), 90), (clerk.Object.Position, clerk.Object.Rotation));
        Assert.All(log, line => Assert.Contains("bad sum", line));
    }

    [Fact]
    public void Nothing_happens_on_an_object_that_was_destroyed_in_the_same_frame()
    {
        var board = new SceneObject("board");
        var answer = new SceneObject("answer", board).Add<Clerk>();
        answer.CallAfter(.1f, answer.One);
        answer.Object.AnimateScale(2, .1f).OnComplete(answer.Two);
        Steps(5);
        clerk.InNextFrame = board.Destroy;
        Steps(2);
        Assert.Empty(answer.Done);
    }

    [Fact]
    public void A_routine_ends_with_the_object_of_whoever_started_it_or_when_it_is_stopped()
    {
        var starter = new SceneObject("starter").Add<Clerk>();
        var hidden = starter.StartRoutine(clerk.WaitFor("hidden", Wait.Seconds(.1)));
        var waits = clerk.StartRoutine(clerk.WaitFor("waits", Wait.For(hidden)));
        var stopped = clerk.StartRoutine(clerk.WaitFor("stopped", Wait.Seconds(.1)));
        var named = clerk.StartRoutine(clerk.OtherWait());
        starter.Object.Active = false;
        clerk.StopRoutine(stopped);
        clerk.StopRoutines(nameof(Clerk.OtherWait));
        Assert.True(hidden.IsOver && waits.IsOver && stopped.IsOver && named.IsOver);
        Assert.Equal("", Steps(10));
    }

    [Fact]
    public void A_routine_cleans_up_however_it_ends()
    {
        clerk.StartRoutine(clerk.WaitAndClean(Wait.Seconds(10)));
        clerk.StartRoutine(clerk.WaitAndClean(Wait.Seconds(.1)));
        clerk.Act = clerk.StopRoutines;         // the second one stops both
        Assert.Equal("cleaned, cleaned", Steps(7));
        var hidden = new SceneObject("hidden").Add<Clerk>();
        hidden.StartRoutine(hidden.WaitAndClean(Wait.Seconds(10)));
        hidden.Object.Active = false;
        Assert.Equal(["cleaned"], hidden.Done);
    }

    [Fact]
    public void Stopped_game_time_holds_all_but_what_is_on_real_time()
    {
        world.Clock.Scale = 0;
        clerk.CallAfter(.1f, clerk.One);
        clerk.StartRoutine(clerk.WaitFor("real", Wait.RealSeconds(.1)));
        Assert.Equal("real", Steps(60));
        world.Clock.Scale = 2;
        Assert.Equal("one", Steps(3));
    }

    sealed class Clerk : Component
    {
        public List<string> Done { get; } = [];
        public Action? Act { get; set; }
        public Action? InNextFrame { get; set; }

        protected override void OnFrame()
        {
            var act = InNextFrame;
            InNextFrame = null;
            act?.Invoke();
        }

        public void One()
        {
            Done.Add("one");
            Act?.Invoke();
        }

        public void Two() => Done.Add("two");

        public IEnumerator<Wait> WaitFor(string name, Wait wait)
        {
            Done.Add($"{name} begins");
            yield return wait;
            Done.Add(name);
        }

        public IEnumerator<Wait> WaitAndClean(Wait wait)
        {
            try
            {
                yield return wait;
                Act?.Invoke();
                yield return wait;
            }
            finally { Done.Add("cleaned"); }
        }

        public IEnumerator<Wait> OtherWait()
        {
            yield return Wait.Seconds(.1);
            Done.Add("other");
        }
    }
}
