using System.Diagnostics;
using System.Numerics;
using Pemko.Engine.Layout;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Tests.Layout;

public sealed class LayoutTests : IDisposable
{
    readonly World world = new(log: text => throw new InvalidOperationException(text));
    readonly SceneObject box;

    public LayoutTests() => box = new("box") { SizeDelta = new(400, 200) };

    public void Dispose() => world.Dispose();

    SceneObject Child(float width, float height, SceneObject? parent = null) => new("child", parent ?? box) { SizeDelta = new(width, height) };

    /// <summary>The rectangles of the visible children, from the upper left corner of their parent downwards.</summary>
    static string Places(SceneObject parent) => string.Join(" | ", parent.Children.Where(c => c.Active).Select(c =>
    {
        var corner = c.LocalPosition + c.LowerLeft - parent.LowerLeft;
        return $"{corner.X:0.#},{parent.Size.Y - corner.Y - c.Size.Y:0.#} {c.Size.X:0.#}x{c.Size.Y:0.#}";
    }));

    [Theory]
    [InlineData(Alignment.UpperLeft, false, false, "10,0 50x40 | 80,0 100x60")]
    [InlineData(Alignment.MiddleCenter, false, false, "120,80 50x40 | 190,70 100x60")]
    [InlineData(Alignment.LowerRight, false, false, "230,160 50x40 | 300,140 100x60")]
    [InlineData(Alignment.MiddleCenter, false, true, "65,80 50x40 | 245,70 100x60")]
    [InlineData(Alignment.MiddleCenter, true, true, "10,80 160x40 | 190,70 210x60")]
    public void A_row_aligns_and_shares_the_free_room(Alignment alignment, bool controls, bool expands, string places)
    {
        Child(50, 40);
        Child(100, 60).Pivot = new(0, 1);
        var row = box.Add<HorizontalLayout>();
        (row.Alignment, row.Spacing, row.Padding, row.ControlsWidth, row.ExpandsWidth) = (alignment, 20, new(10, 0, 0, 0), controls, expands);
        world.Step();
        Assert.Equal(places, Places(box));
    }

    [Fact]
    public void Controlled_children_shrink_to_their_least_and_grow_by_their_share()
    {
        foreach (var (min, preferred, flexible) in new[] { (50, 100, 1), (100, 200, 3), (0, 50, 0) })
        {
            var element = Child(1, 1).Add<LayoutElement>();
            (element.MinSize, element.PreferredSize, element.Flexible) = (new(min), new(preferred, 10), new(flexible, 0));
        }
        var row = box.Add<HorizontalLayout>();
        (row.ControlsWidth, row.ControlsHeight) = (true, true);
        world.Step();
        Assert.Equal("0,0 112.5x50 | 112.5,0 237.5x100 | 350,0 50x10", Places(box));
        box.SizeDelta = new(250, 200);
        world.Step();
        Assert.Equal("0,0 75x50 | 75,0 150x100 | 225,0 25x10", Places(box));
    }

    [Theory]
    [InlineData(0, 0, Corner.UpperLeft, "0,0 | 150,0 | 0,90 | 150,90 | 0,180")]
    [InlineData(3, 0, Corner.UpperLeft, "0,0 | 150,0 | 300,0 | 0,90 | 150,90")]
    [InlineData(3, 0, Corner.LowerRight, "300,90 | 150,90 | 0,90 | 300,0 | 150,0")]
    [InlineData(0, 2, Corner.UpperLeft, "0,0 | 0,90 | 150,0 | 150,90 | 300,0")]
    public void A_grid_fills_its_lines_from_the_corner(int columns, int rows, Corner corner, string places)
    {
        for (int i = 0; i < 5; i++) Child(1, 1);
        var grid = box.Add<GridLayout>();
        (grid.CellSize, grid.Spacing, grid.Columns, grid.Rows, grid.StartCorner) = (new(160, 80), new(-10, 10), columns, rows, corner);
        world.Step();
        Assert.Equal(places.Replace(" |", " 160x80 |") + " 160x80", Places(box));
    }

    [Fact]
    public void Hidden_and_free_children_take_no_room_but_those_of_scale_0_do()
    {
        Child(10, 10).Scale = Vector2.Zero;
        Child(10, 10).Active = false;
        Child(10, 10).Add<LayoutElement>().IsFree = true;
        var last = Child(10, 10);
        box.Add<HorizontalLayout>();
        world.Step();
        Assert.Equal("0,0 10x10 | 195,95 10x10 | 10,0 10x10", Places(box));
        last.Destroy();
        Child(30, 10).MakeFirst();
        box.Find("child")!.Name = "first";
        world.Step();
        Assert.Equal("0,0 30x10 | 30,0 10x10 | 195,95 10x10", Places(box));
    }

    [Fact]
    public void Switched_off_it_leaves_all_where_they_are_and_on_again_it_closes_the_gaps()
    {
        Child(10, 10);
        Child(20, 10);
        var row = box.Add<HorizontalLayout>();
        world.Step();
        row.Enabled = false;
        box.Children[0].SetParent(null, keepPlace: true);
        Child(30, 10).AnchoredPosition = new(5, 5);
        world.Step();
        Assert.Equal("10,0 20x10 | 190,90 30x10", Places(box));
        row.Enabled = true;
        world.Step();
        Assert.Equal("0,0 20x10 | 20,0 30x10", Places(box));
    }

    [Fact]
    public void Contents_push_their_way_up_within_one_frame()
    {
        var column = box.Add<VerticalLayout>();
        (column.ControlsWidth, column.ControlsHeight, column.ExpandsWidth) = (true, true, true);
        var fitter = box.Add<ContentFitter>();
        fitter.FitsHeight = true;
        var text = Child(1, 1).Add<Words>();
        var inner = Child(1, 1);
        inner.Add<HorizontalLayout>().Padding = new(5, 5, 5, 5);
        Child(50, 50, inner);
        text.Letters = 100;
        world.Step();
        Assert.Equal("0,0 400x30 | 0,30 400x60", Places(box));
        Assert.Equal(new(400, 90), box.Size);

        text.Letters = 300;
        Child(10, 80, inner);
        world.Step();
        Assert.Equal("0,0 400x80 | 0,80 400x90", Places(box));
    }

    [Fact]
    public void Places_can_be_had_at_once()
    {
        Child(10, 10);
        var last = Child(20, 10);
        box.Add<HorizontalLayout>();
        world.Service<Arranger>().ArrangeNow();
        Assert.Equal("0,0 10x10 | 10,0 20x10", Places(box));
        last.SizeDelta = new(50, 50);
        last.MakeFirst();
        world.Service<Arranger>().ArrangeNow();
        Assert.Equal("0,0 50x50 | 50,0 10x10", Places(box));
    }

    [Theory]
    [InlineData(AspectMode.HeightFollows, 100, 50)]
    [InlineData(AspectMode.WidthFollows, 200, 100)]
    [InlineData(AspectMode.FitsParent, 400, 200)]
    [InlineData(AspectMode.CoversParent, 600, 300)]
    public void Proportions_are_kept_when_the_parent_changes(AspectMode mode, float width, float height)
    {
        var picture = Child(100, 100);
        var keeper = picture.Add<AspectKeeper>();
        (keeper.Aspect, keeper.Mode) = (2, mode);
        world.Step();
        box.SizeDelta = new(400, 300);
        world.Step();
        Assert.Equal(new(width, height), picture.Size);
    }

    [Fact]
    public void A_quiet_scene_costs_nothing()
    {
        for (int i = 0; i < 1000; i++)
        {
            if (i % 10 == 0) box.Add<VerticalLayout>().Destroy();
            var row = Child(10, 10);
            row.Add<HorizontalLayout>();
            Child(5, 5, row);
        }
        for (int i = 0; i < 100; i++) world.Step();

        long memory = GC.GetAllocatedBytesForCurrentThread();
        double best = double.MaxValue;          // other tests run beside this one
        for (int i = 0; i < 100; i++)
        {
            long start = Stopwatch.GetTimestamp();
            world.Step();
            best = Math.Min(best, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - memory);
        Assert.InRange(best, 0, .1);
    }

    /// <summary>A text of 10 units a letter and a line.</summary>
    sealed class Words : Component, IPreferredSize
    {
        public int Letters
        {
            get;
            set
            {
                field = value;
                Object.AskForRoom();
            }
        }

        public Vector2 Measure(float width) => width > 0 ? new(Math.Min(width, Letters * 10), 10 * MathF.Ceiling(Letters * 10 / width)) : new(Letters * 10, 10);
    }
}
