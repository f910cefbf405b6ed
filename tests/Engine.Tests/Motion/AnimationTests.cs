using System.Numerics;
using Pemko.Engine.Motion;
using Pemko.Engine.Scene;
using Pemko.Engine.Time;

namespace Pemko.Engine.Tests.Motion;

public sealed class AnimationTests : IDisposable
{
    readonly World world = new(seed: 1);
    readonly SceneObject thing;
    readonly List<string> told = [];

    public AnimationTests() => thing = new("thing");

    public void Dispose() => world.Dispose();

    void Run(double seconds)
    {
        for (double end = world.Clock.Now + seconds - 1e-6; world.Clock.Now < end;) world.Step();
    }

    [Fact]
    public void The_start_value_is_read_after_the_delay_and_its_call()
    {
        thing.AnimateLocalX(100, 1).Delay(.5f).Ease(Ease.Linear).OnStart(() => thing.LocalPosition = new(50, 7)).OnComplete(() => told.Add("there"));
        thing.LocalPosition = new(-1000, 7);
        Run(.4);
        Assert.Equal(-1000, thing.LocalPosition.X);
        Run(.6);
        Assert.Equal(75, thing.LocalPosition.X, .01f);
        Assert.Empty(told);
        Run(.5);
        Assert.Equal(new(100, 7), thing.LocalPosition);
        Assert.Equal(["there"], told);
    }

    [Fact]
    public void Axes_move_apart_and_a_new_animation_does_not_stop_an_old_one()
    {
        thing.AnimateScaleX(-2, 1);
        thing.AnimateScaleY(3, .5f);
        thing.AnimateScaleY(5, .7f);
        Run(1);
        Assert.Equal(new(-2, 5), thing.Scale);
    }

    [Fact]
    public void Without_duration_the_value_is_there_before_the_frame_is_drawn()
    {
        thing.Add<ZeroPopUp>();
        Vector2 drawn = default;
        world.Step(draw: () => drawn = thing.Scale);
        Assert.Equal(Vector2.Zero, drawn);
        Run(.5);
        Assert.Equal(Vector2.One, thing.Scale);
    }

    [Theory]
    [InlineData(false, 3, 100)]
    [InlineData(true, 3, 100)]
    [InlineData(true, 2, 0)]
    public void Passes_end_where_the_last_one_ends(bool back, int times, float end)
    {
        var animation = thing.AnimateRotation(100, .25f).Ease(Ease.Linear).OnComplete(() => told.Add("done"));
        _ = back ? animation.PingPong(times) : animation.Loop(times);
        Run(.35);
        Assert.Equal(back ? 60 : 40, thing.Rotation, .01f);
        Run(times * .25 - .35);
        Assert.Equal(end, thing.Rotation);
        Assert.Equal(["done"], told);
        Assert.True(animation.IsOver);
    }

    [Fact]
    public void Nothing_is_told_of_animations_that_were_killed_hidden_or_lost_their_target()
    {
        SceneObject lost = new("lost"), hidden = new("hidden");
        thing.AnimateScale(2, .5f).OnComplete(() => told.Add("killed"));
        thing.AnimateScale(2, .5f).Named("hand").OnComplete(() => told.Add("killed by name"));
        lost.AnimateScale(2, .5f).Delay(.1f).OnStart(() => told.Add("lost")).OnComplete(() => told.Add("lost"));
        hidden.AnimateScale(2, .5f).OnlyWhileShown().OnComplete(() => told.Add("hidden"));
        hidden.AnimateScaleY(2, .5f).OnComplete(() => told.Add("goes on unseen"));
        Run(.05);
        thing.KillAnimations();
        world.Service<Animator>().Kill("hand");
        lost.Destroy();
        hidden.Active = false;
        float scale = thing.Scale.X;
        Run(1);
        Assert.Equal(scale, thing.Scale.X);
        Assert.Equal(["goes on unseen"], told);
    }

    [Fact]
    public void Parts_of_a_sequence_stop_with_their_own_target_or_name_and_the_rest_goes_on()
    {
        SceneObject hand = new("hand"), glow = new("glow");
        thing.Sequence().Then(hand.AnimateAnchoredX(100, 1)).With(glow.AnimateAnchoredX(100, 1).Named("glow")).Then(thing.AnimateAnchoredX(100, 1));
        Run(.5);
        var (handAt, glowAt) = (hand.AnchoredPosition, glow.AnchoredPosition);
        hand.KillAnimations();
        world.Service<Animator>().Kill("glow");
        Run(1.6);
        Assert.Equal((handAt, glowAt, 100), (hand.AnchoredPosition, glow.AnchoredPosition, thing.AnchoredPosition.X));
    }

    [Fact]
    public void A_pause_holds_everything_back_by_its_length()
    {
        thing.AnimateRotation(60, 1).Ease(Ease.Linear).Named("belt").PingPong();
        world.Service<Animator>().Pause("belt");
        Run(.7);
        Assert.Equal(0, thing.Rotation);
        world.Service<Animator>().Resume("belt");
        Run(.5);
        Assert.Equal(30, thing.Rotation, .01f);
        world.Service<Animator>().Pause("belt");
        Run(1);
        world.Service<Animator>().Resume("belt");
        Run(.25);
        Assert.Equal(45, thing.Rotation, .01f);
    }

    [Fact]
    public void Handlers_may_start_and_kill_others()
    {
        var victim = thing.AnimateRotation(90, 1).OnComplete(() => told.Add("victim"));
        thing.AnimateScale(2, .5f).OnComplete(() =>
        {
            victim.Kill();
            thing.AnimateScale(3, .5f).OnComplete(() => told.Add("second"));
        });
        Run(1);
        Assert.Equal(["second"], told);
        Assert.Equal(3, thing.Scale.X);
    }

    [Fact]
    public void A_sequence_loses_no_frame_between_its_parts_and_runs_them_anew_each_time()
    {
        thing.Sequence()
            .Then(thing.AnimateRotation(10, .11f)).With(thing.AnimateLocalX(5, .05f))
            .Wait(.1f)
            .Call(() => told.Add("middle"))
            .Then(thing.AnimateRotation(0, .04f).OnComplete(() => told.Add("home")))
            .Loop(2).OnComplete(() => told.Add("end"));
        Run(.2);
        Assert.Equal((10, 5), (thing.Rotation, thing.LocalPosition.X));
        Assert.Empty(told);
        Run(.3);
        Assert.Equal(["middle", "home", "middle", "home", "end"], told);
        Assert.Equal(0, thing.Rotation);
    }

    [Fact]
    public void A_sequence_also_runs_backwards()
    {
        thing.Sequence().Then(thing.AnimateRotation(10, .5f)).Then(thing.AnimateRotation(-20, .5f).Ease(Ease.Linear)).PingPong(2).OnComplete(() => told.Add("end"));
        Run(1);
        Assert.Equal(-20, thing.Rotation, .01f);
        Run(.5);
        Assert.Equal(10, thing.Rotation, .01f);
        Run(.5);
        Assert.Equal(0, thing.Rotation);
        Assert.Equal(["end"], told);
    }

    [Fact]
    public void A_path_is_gone_at_an_even_speed()
    {
        thing.AnimatePathAtSpeed([new(0, 3), new(4, 3), new(4, 0)], 2);
        Run(2.5);
        Assert.Equal(new(2, 3), Round(thing.Position));
        Run(2.5);
        Assert.Equal(new(4, 0), thing.Position);
    }

    [Fact]
    public void Punched_and_shaken_things_come_home()
    {
        thing.PunchScale(new(-.2f), .2f, vibrato: 0, elasticity: 0);
        thing.ShakePosition(new(15, 0), .5f, randomness: 0);
        float smallest = 1, left = 0, right = 0;
        for (int i = 0; i < 30; i++)
        {
            Run(1 / 60.0);
            (smallest, left, right) = (MathF.Min(smallest, thing.Scale.X), MathF.Min(left, thing.AnchoredPosition.X), MathF.Max(right, thing.AnchoredPosition.X));
            Assert.InRange(thing.AnchoredPosition.Y, -.01f, .01f);
        }
        Assert.Equal(.8f, smallest, .03f);
        Assert.True(left < -8 && right > 10, $"{left} to {right}");
        Assert.Equal((Vector2.One, Vector2.Zero), (thing.Scale, thing.AnchoredPosition));
    }

    [Fact]
    public void Pushed_again_on_the_way_a_thing_comes_to_the_same_home()
    {
        for (int i = 0; i < 10; i++)
        {
            thing.PunchScale(new(-.2f), .4f);
            thing.Sequence().Wait(.05f).Then(thing.PunchPosition(new(20, 0), .4f));
            Run(.12);
        }
        Run(1);
        Assert.Equal((Vector2.One, Vector2.Zero), (thing.Scale, thing.AnchoredPosition));
    }

    [Theory]
    [InlineData(.01f, 0)]
    [InlineData(.35f, 0)]
    [InlineData(3.5f, 100.7)]
    public void A_routine_that_waits_as_long_goes_on_after_the_completion_in_the_same_frame(float seconds, double startAt)
    {
        Run(startAt);
        var waiter = thing.Add<AnimationWaiter>();
        waiter.Told = told;
        waiter.StartRoutine(waiter.Wait(seconds));
        thing.AnimateScale(2, seconds).OnComplete(() => told.Add($"complete {world.Clock.Frame}"));
        Run(seconds + .1);
        Assert.Equal([$"complete {waiter.Frame}", "routine"], told);
    }

    [Fact]
    public void Running_animations_take_no_memory()
    {
        for (int i = 0; i < 200; i++) new SceneObject("card").AnimateScale(1.06f, .8f).Ease((Ease)(i % 20)).PingPong();
        Run(2);
        long before = GC.GetAllocatedBytesForCurrentThread();
        Run(10);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    static Vector2 Round(Vector2 v) => new(MathF.Round(v.X, 3), MathF.Round(v.Y, 3));

    sealed class AnimationWaiter : Component
    {
        public List<string> Told = [];
        public long Frame;

        public IEnumerator<Wait> Wait(float seconds)
        {
            yield return Engine.Time.Wait.Seconds(seconds);
            Frame = World.Clock.Frame;
            Told.Add("routine");
        }
    }

    sealed class ZeroPopUp : Component
    {
        protected override void OnCreated() => CallAfter(0, Grow);

        void Grow() => Object.AnimateScale(0, 0).OnComplete(() => Object.AnimateScale(1, .5f));
    }
}
