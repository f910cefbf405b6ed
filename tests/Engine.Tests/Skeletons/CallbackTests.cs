using Pemko.Engine.Scene;
using Pemko.Engine.Skeletons;

namespace Pemko.Engine.Tests.Skeletons;

public sealed class CallbackTests : IDisposable
{
    readonly PuppetWorld world = new();

    [Fact]
    public void An_animation_tells_its_start_at_once_its_events_in_order_and_its_end_once()
    {
        world.Puppet.Play("nod");
        Assert.Equal("started nod", world.Take());
        world.Run(.9);
        Assert.Equal("happened down, happened up", world.Take());
        world.Run(3);
        Assert.Equal("completed nod", world.Take());
        Assert.Equal(("nod", 1f), (world.Puppet.Current, world.Puppet.CurrentLength));
    }

    [Fact]
    public void One_who_was_hidden_goes_on_where_he_was()
    {
        world.Puppet.Play("nod");
        world.Run(.2);
        world.Puppet.Object.Active = false;
        world.Run(3);
        world.Puppet.Object.Active = true;
        world.Run(.2);
        Assert.Equal("started nod, happened down", world.Take());
    }

    [Fact]
    public void A_loop_completes_at_the_end_of_every_pass()
    {
        world.Puppet.Play("spin", loop: true);
        world.Run(1.6);
        Assert.Equal("started spin, completed spin, completed spin, completed spin", world.Take());
    }

    [Fact]
    public void One_that_is_replaced_is_interrupted_and_never_completes_but_clearing_is_silent()
    {
        world.Puppet.Play("nod");
        world.Run(.2);
        world.Puppet.Play("look");
        Assert.Equal("started nod, happened down, interrupted nod by look, started look", world.Take());
        world.Run(.2);
        world.Puppet.Clear();
        world.Run(2);
        Assert.Equal("", world.Take());
        world.Puppet.Play("spin");
        world.Run(1);
        world.Puppet.Play("nod");
        Assert.Equal("started spin, completed spin, started nod", world.Take());
    }

    [Theory]
    [InlineData(0, "started nod, happened down, happened up, completed nod, started spin, completed spin")]
    [InlineData(.25f, "started nod, happened down, interrupted nod by spin, started spin, completed spin")]
    [InlineData(1.5f, "started nod, happened down, happened up, completed nod, started spin, completed spin")]
    public void A_queued_one_begins_when_the_last_one_ends_or_so_long_after_its_start(float delay, string expected)
    {
        world.Puppet.Play("nod");
        world.Puppet.Queue("spin", delay: delay);
        world.Run(2.1);
        Assert.Equal(expected, world.Take());
    }

    [Fact]
    public void A_queue_ends_a_loop_with_its_pass_and_is_forgotten_when_something_else_is_set()
    {
        world.Puppet.Play("nod", loop: true);
        world.Run(1.2);
        world.Puppet.Queue("spin");
        world.Run(1.1);
        Assert.EndsWith("completed nod, started spin", world.Take());
        world.Puppet.Queue("nod");
        world.Puppet.Play("look");
        world.Run(3);
        Assert.EndsWith("started look, completed look", world.Take());
    }

    [Fact]
    public void Listeners_are_told_in_their_order_and_the_last_animation_they_set_wins()
    {
        var order = new List<string>();
        void First(string name)
        {
            order.Add("first");
            world.Puppet.Clear();
            if (name == "nod") world.Puppet.Play("look");
        }
        void Second(string name)
        {
            order.Add("second");
            world.Puppet.Completed -= First;
            world.Puppet.Completed += _ => order.Add("too late for this one");
            world.Puppet.Clear();
            world.Puppet.Play("spin");
        }
        world.Puppet.Completed += First;
        world.Puppet.Completed += Second;
        world.Puppet.Play("nod");
        world.Run(1.1);
        Assert.Equal(["first", "second"], order);
        Assert.Equal("spin", world.Puppet.Current);
    }

    [Fact]
    public void One_who_is_interrupted_may_set_another_that_wins()
    {
        world.Puppet.Play("nod");
        world.Take();
        world.Puppet.Interrupted += _ => { world.Puppet.Clear(); world.Puppet.Play("spin"); };
        world.Puppet.Play("look");
        Assert.Equal("interrupted nod by look, started spin", world.Take());
        Assert.Equal("spin", world.Puppet.Current);
    }

    [Fact]
    public void A_listener_who_fails_stops_neither_the_chain_nor_other_characters()
    {
        var friend = world.Puppet.Object.Copy().Get<Skeleton>()!;
        friend.Completed += name => world.Told.Add($"friend completed {name}");
        world.Puppet.Completed += _ => throw new InvalidOperationException("oops");
        world.Puppet.Completed += _ => world.Told.Add("all were told");
        world.Puppet.Play("nod");
        world.Puppet.Queue("spin");
        friend.Play("nod");
        world.Run(1);
        Assert.EndsWith("completed nod, all were told, started spin, friend completed nod", world.Take());
        Assert.Equal(("spin", 1), (world.Puppet.Current, world.World.Log.Errors));
    }

    [Theory]
    [InlineData("Dance with me")]       // there is none
    [InlineData("Circle")]              // made from itself
    [InlineData("For ever")]            // the same a hundred thousand times
    public void An_animation_that_cannot_be_played_is_reported_once_and_still_completes(string name)
    {
        for (int i = 0; i < 2; i++)
        {
            world.Puppet.Play(name);
            world.Run(2);
            Assert.Equal($"started {name}, completed {name}", world.Take());
        }
        Assert.Equal(1, world.World.Log.Errors);
        Assert.True(world.Puppet.Has("Toys/Nod twice"));
    }

    [Fact]
    public void A_wait_as_long_as_the_animation_ends_after_its_completion()
    {
        var waiter = world.Puppet.Object.Add<Waiter>();
        waiter.Told = world.Told;
        for (int i = 0; i < 50; i++)
        {
            world.Puppet.Clear();
            world.Puppet.Play("Toys/Nod twice");
            waiter.CallAfter(world.Puppet.CurrentLength, waiter.Tell);
            world.Run(2.1 + i / 60.0);
        }
        var told = world.Told.FindAll(t => t.StartsWith("completed") || t == "waited");
        Assert.Equal(100, told.Count);
        Assert.All(told.Where((_, i) => i % 2 == 1), t => Assert.Equal("waited", t));
    }

    sealed class Waiter : Component
    {
        public List<string> Told { get; set; } = [];

        public void Tell() => Told.Add("waited");
    }

    public void Dispose() => world.Dispose();
}
