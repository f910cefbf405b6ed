using Pemko.Engine.Scene;

namespace Pemko.Engine.Tests.Scene;

public sealed class LifeCycleTests : IDisposable
{
    readonly List<string> errors = [], pages = [];
    readonly World world;

    public LifeCycleTests() => world = new(log: errors.Add);

    public void Dispose() => world.Dispose();

    Diary Write(string name, SceneObject? parent = null, bool active = true)
    {
        var diary = new SceneObject(name, parent, active).Add<Diary>();
        diary.Pages = pages;
        return diary;
    }

    string Read()
    {
        var text = string.Join(", ", pages);
        pages.Clear();
        return text;
    }

    string Step()
    {
        world.Step();
        return Read();
    }

    [Fact]
    public void What_is_gone_is_never_called_and_stays_away_when_its_parent_comes_back()
    {
        var parent = Write("parent");
        var (child, lost) = (Write("child", parent.Object), Write("lost", parent.Object));
        lost.CallAfter(.1f, lost.Call);
        lost.Destroy();
        parent.Object.Active = false;
        child.Object.Destroy();
        Read();
        parent.Object.Active = true;
        Assert.Equal("parent enabled", Read());
        for (int i = 0; i < 20; i++) world.Step();
        Assert.DoesNotContain("lost called", pages);
    }

    [Fact]
    public void A_built_tree_is_created_then_enabled_then_started_each_time_whole()
    {
        var screen = world.Build(() =>
        {
            var a = Write("a").Object;
            Write("b", a);
            Write("hidden", a, active: false);
            Write("elsewhere");
            return a;
        });
        Assert.Equal("a created, b created, elsewhere created, a enabled, b enabled, elsewhere enabled", Read());
        Assert.Equal("a started, b started, elsewhere started, a frame, b frame, elsewhere frame", Step());
        screen.Find("hidden")!.Active = true;
        Assert.Equal("hidden created, hidden enabled", Read());
        Assert.Equal("hidden started, a frame, b frame, elsewhere frame, hidden frame", Step());
        screen.Active = false;
        Assert.Equal("a disabled, b disabled, hidden disabled", Read());
        screen.Active = true;
        Assert.Equal("a enabled, b enabled, hidden enabled", Read());
        Assert.Equal("elsewhere frame, a frame, b frame, hidden frame", Step());
    }

    [Fact]
    public void What_happens_to_others_while_a_tree_is_built_is_told_afterwards()
    {
        var old = Write("old");
        Step();
        world.Build(() =>
        {
            old.Object.Active = false;
            world.Root.Add<Diary>().Pages = pages;
            return new("new");
        });
        Assert.Equal("Scene created, old disabled, Scene enabled", Read());
    }

    [Fact]
    public void Fields_can_be_set_before_the_start_and_a_hidden_component_waits_for_its_first_showing()
    {
        var parent = new SceneObject("parent", active: false);
        var diary = Write("child", parent);
        Assert.Equal("", Step());
        Assert.True(diary.Object is { Active: true, ActiveInScene: false });
        parent.Active = true;
        Assert.Equal("child created, child enabled", Read());
        diary.Enabled = false;
        Assert.Equal("child disabled", Step());
        diary.Enabled = true;
        Assert.Equal("child enabled, child started, child frame", Step());
    }

    [Fact]
    public void A_destroyed_object_is_unseen_at_once_readable_to_the_end_of_the_frame_and_then_none()
    {
        var diary = Write("toy");
        var child = Write("wheel", diary.Object);
        Step();
        diary.Acts["frame"] = diary.Object.Destroy;
        diary.Acts["disabled"] = () => Assert.True(diary.Exists() && !diary.Object.ActiveInScene);
        Assert.Equal("toy frame, toy disabled, wheel disabled, wheel destroyed, toy destroyed", Step());
        Assert.False(diary.Exists() || child.Object.Exists());
        Assert.Null(world.Root.Find("toy"));
        Assert.Equal("", Step());

        var quick = Write("quick");
        quick.Object.DestroyNow();
        quick.Object.Destroy();
        Assert.Equal("quick disabled, quick destroyed", Read());
        Assert.Null(world.Root.Find("quick"));
        Step();
        Assert.Empty(errors);
    }

    [Fact]
    public void Handlers_may_hide_show_and_fail_without_harm()
    {
        var first = Write("first");
        var second = Write("second");
        Read();
        first.Acts["started"] = () =>
        {
            first.Object.Active = false;
            first.Object.Active = true;
            throw new InvalidOperationException("oops");
        };
        Assert.Equal("first started, first disabled, first enabled, second started, first frame, second frame", Step());
        Assert.Contains("oops", Assert.Single(errors));
        first.Acts["frame"] = second.Destroy;
        Assert.Equal("first frame, second disabled, second destroyed", Step());
        Assert.Null(second.Object.Get<Diary>());
    }

    [Fact]
    public void Whoever_goes_during_its_own_step_takes_nobody_elses_away()
    {
        var first = Write("first");
        Write("second");
        Step();
        first.Acts["frame"] = first.Destroy;
        Assert.Equal("first frame, first disabled, first destroyed, second frame", Step());
    }

    [Fact]
    public void News_are_heard_once_however_often_a_component_was_shown_and_never_while_it_is_hidden()
    {
        var news = new Signal<Action>();
        var diary = Write("diary", active: false);
        diary.Acts["enabled"] = () => news.Hear(diary.Call);
        for (int time = 0; time < 2; time++)
            foreach (bool shown in (bool[])[true, false])
            {
                diary.Object.Active = shown;
                Read();
                news.Tell(hear => hear());
                Assert.Equal(shown ? "diary called" : "", Read());
            }
    }

    [Fact]
    public void A_new_size_is_told_after_the_layouts_and_to_the_hidden_when_they_show_again()
    {
        var diary = Write("picture");
        diary.Object.SizeDelta = new(10, 20);
        Assert.Equal("picture started, picture frame, picture resized", Step());
        diary.Object.AnchoredPosition = new(5, 5);
        Assert.Equal("picture frame", Step());
        diary.Object.Active = false;
        diary.Object.SizeDelta = new(30, 30);
        Assert.Equal("picture disabled", Step());
        diary.Object.Active = true;
        Assert.Equal("picture enabled, picture frame, picture resized", Step());
    }

    [Fact]
    public void Another_scene_takes_the_place_of_all_but_what_keeps_alive()
    {
        var boot = new SceneObject("Boot");
        var service = Write("Service", boot);
        service.Object.KeepsAlive = true;
        world.ChangeScene(() => _ = new SceneObject("Main"));
        Assert.True(boot.Exists());
        world.Step();
        Assert.Equal(["Service", "Main"], world.Root.Children.Select(o => o.Name));
        Assert.True(service.IsRunning && boot.IsDestroyed);
    }

    [Fact]
    public void Objects_are_found_by_path_name_and_tag_and_keep_their_order()
    {
        var board = new SceneObject("Board");
        new SceneObject("Content 1", board, active: false);
        var second = new SceneObject("Content 1", board);
        var correct = new SceneObject("Correct_No", second) { Tag = "Mark" };
        Assert.Same(correct, world.Root.Find("Board/Content 1/Correct_No"));
        Assert.False(board.Find("Content 1")!.Active);
        Assert.Null(board.Find("correct_no"));
        Assert.Same(second, world.FindActive("Content 1"));
        Assert.Same(correct, world.FindTagged("Mark"));
        Assert.Equal("Board has no child \"Content 2\"; Board has Content 1", Assert.Throws<InvalidOperationException>(() => board.Need("Content 2")).Message);

        second.MakeFirst();
        Assert.Equal(0, second.SiblingIndex);
        second.SetParent(board, keepPlace: false);
        Assert.Equal(0, second.SiblingIndex);
        second.SiblingIndex = 99;
        Assert.Equal(1, second.SiblingIndex);
        Assert.Throws<InvalidOperationException>(() => board.SetParent(correct, keepPlace: true));
        second.Destroy();
        Assert.Same(board.Children[0], board.Find("Content 1"));
        board.Children[0].Destroy();
        Assert.Null(board.Find("Content 1"));
    }
}
