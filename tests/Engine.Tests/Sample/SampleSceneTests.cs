using System.Numerics;
using Pemko.Engine.Controls;
using Pemko.Engine.Drawing;
using Pemko.Engine.Scene;
using Pemko.Engine.Testing;
using Pemko.Engine.Text;
using SkiaSharp;

namespace Pemko.Engine.Tests.Sample;

/// <summary>All that screens are made of, together on one screen and played by hand.</summary>
public sealed class SampleSceneTests : IDisposable
{
    readonly StagePlayer stage = new(world =>
    {
        world.Templates.Register(typeof(Playroom).Assembly);
        world.Resources.Add(Path.Combine(AppContext.BaseDirectory, "Sample", "Resources"));
        world.Templates.Create("Prefabs/Playroom");
    }) { StopsAtErrors = true };

    public SampleSceneTests() => stage.Step();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Answers_are_dragged_with_the_mouse_and_with_two_fingers_at_once()
    {
        var start = stage.Find("Ans_1").AnchoredPosition;
        stage.Drag("Ans_1", "Home_2");
        Assert.Equal(start, stage.Find("Ans_1").AnchoredPosition);
        stage.Drag("Ans_1", "Home_1");

        stage.Press("Ans_2", finger: 1);
        stage.Press("Ans_3", finger: 2);
        stage.Move("0,0", .1, finger: 1);
        stage.Move("Home_3", .1, finger: 2);
        stage.Move("Home_2", .1, finger: 1);
        stage.Release(finger: 2);
        stage.Release(finger: 1);
        for (int i = 1; i <= 3; i++)
        {
            Assert.Equal(stage.Find($"Ans_{i}").Get<Answer>(), stage.Find($"Home_{i}").Get<HomePlace>()!.Guest);
            Assert.Equal(stage.Find($"Home_{i}").Position, stage.Find($"Ans_{i}").Position);
        }
    }

    [Fact]
    public void A_nested_canvas_lies_above_what_comes_later_and_is_touched_only_with_a_receiver()
    {
        var stars = stage.Find("Stars/Grid").Children;
        int before = stars.Count;
        stage.Tap("btn_Star");
        Assert.Equal(before + 1, stars.Count);
        stage.Find("Above").Get<TouchReceiver>()!.Destroy();
        stage.Tap("btn_Star");
        Assert.Equal(before + 1, stars.Count);
    }

    [Fact]
    public void A_frozen_grid_leaves_every_child_where_it_is()
    {
        var grid = stage.Find("Stars/Grid");
        var places = grid.Children.Select(c => c.Position).ToList();
        stage.Call("Playroom.Freeze()");
        grid.Children[0].DestroyNow();
        stage.Step();
        Assert.Equal(places.Skip(1), grid.Children.Select(c => c.Position));
        stage.Set("GridLayout.Enabled", "true");
        stage.Step();
        Assert.Equal(places.SkipLast(1), grid.Children.Select(c => c.Position));
    }

    [Fact]
    public void A_list_scrolls_under_the_finger_and_ends_at_its_mask()
    {
        var (view, content) = (stage.Find("Shelf/View"), stage.Find("Shelf/View/Content"));
        var last = content.Children[^1];
        Assert.DoesNotContain(last, Under(last));
        stage.Drag("Shelf/View", "400,600", .2);
        stage.Wait(3);
        Assert.Equal(0, view.Get<ScrollView>()!.VerticalPosition, .01);
        Assert.Contains(last, Under(last));
    }

    [Fact]
    public void Every_script_is_wrapped_into_its_room()
    {
        foreach (var text in stage.Find("Texts/Lines").Children.Select(c => c.Get<Label>()!))
        {
            Assert.InRange(text.Lines.Count, 2, 3);
            Assert.All(text.Lines, line => Assert.InRange(line.Width * text.ShownSize, 40, text.Object.Size.X));
            Assert.Equal(text.Measure(text.Object.Size.X).Y, text.Object.Size.Y, .1);
        }
    }

    [Fact]
    public void Masks_show_only_what_lies_in_their_shape()
    {
        var file = Path.Combine(Path.GetTempPath(), $"sample-{Environment.ProcessId}.png");
        stage.Shoot(file);
        using var shot = SKBitmap.Decode(file);
        File.Delete(file);
        foreach (var name in new[] { "Coin", "Porthole" })
        {
            stage.Find(name).Active = false;
            stage.Shoot(file);
            using var without = SKBitmap.Decode(file);
            File.Delete(file);
            var (middle, half) = (stage.World.View.CanvasToScreen(stage.World.Root.Find("Playroom/" + name)!.CanvasPosition), 60 * stage.World.View.PixelScale);
            Assert.NotEqual(Pixel(without, middle), Pixel(shot, middle));
            Assert.Equal(Pixel(without, middle - new Vector2(half)), Pixel(shot, middle - new Vector2(half)));
        }
    }

    static SKColor Pixel(SKBitmap picture, Vector2 at) => picture.GetPixel((int)at.X, (int)at.Y);

    List<SceneObject> Under(SceneObject o)
    {
        var found = new List<SceneObject>();
        stage.World.Pointers.ObjectsAt(stage.World.View.CanvasToScreen(o.CanvasPosition), found);
        return found;
    }
}
