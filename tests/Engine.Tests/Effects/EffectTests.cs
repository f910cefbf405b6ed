using System.Numerics;
using Pemko.Engine.Drawing;
using Pemko.Engine.Effects;
using Pemko.Engine.Motion;
using Pemko.Engine.Resources.Pictures;
using Pemko.Engine.Scene;
using SkiaSharp;

namespace Pemko.Engine.Tests.Effects;

public sealed class EffectTests : IDisposable
{
    readonly List<string> log = [];
    readonly World world;
    readonly EffectPool pool;
    readonly SceneObject board;

    public EffectTests()
    {
        world = new(log: log.Add);
        world.Provide(new PictureLibrary(world, name => world.Resources.TryOpen("Texture/" + name)));
        pool = world.Effects;
        board = new("board") { SizeDelta = new(300, 200), AnchoredPosition = new(100, 0) };
    }

    public void Dispose() => world.Dispose();

    void Run(double seconds)
    {
        for (int i = 0; i < seconds * 60; i++) world.Step();
    }

    [Fact]
    public void Every_effect_of_the_game_flies_with_all_its_pictures()
    {
        using var surface = SKSurface.Create(new SKImageInfo(320, 180));
        var renderer = new Renderer(world);
        Assert.NotEmpty(pool.Names);
        foreach (var name in pool.Names)
        {
            var effect = pool.Spawn(name, board);
            Run(.2);
            renderer.Draw(surface.Canvas);
            Assert.False(effect.IsOver, name);
            effect.Return();
        }
        Assert.Empty(log);
    }

    [Fact]
    public void An_effect_that_is_lent_again_doesnt_move_as_the_last_one_did()
    {
        var effect = pool.Spawn("Flash", board);
        effect.Object.AnimateAnchoredX(500, 1);
        effect.Return();
        Assert.Same(effect, pool.Spawn("Flash", board));
        Run(.2);
        Assert.Equal(0, effect.Object.AnchoredPosition.X);
    }

    [Fact]
    public void An_effect_covers_its_object_and_comes_back_when_it_is_over()
    {
        var effect = pool.Spawn("Flash", board, at: new(0, 80));
        effect.Object.Name = "Trail";
        effect.Object.Scale = new(3);
        Assert.Equal((board, board.Size, new Vector2(100, 80)), (effect.Object.Parent, effect.Object.Size, effect.Object.CanvasPosition));
        Run(5);
        Assert.Equal((pool.Root, false), (effect.Object.Parent, effect.Object.ActiveInScene));
        var again = pool.Spawn("Flash", board);
        Assert.Same(effect, again);
        Assert.Equal(("Flash", Vector2.One, true), (again.Object.Name, again.Object.Scale, again.IsRunning));
        Assert.NotSame(again, pool.Spawn("Flash", board));
    }

    [Fact]
    public void Colour_and_size_count_when_they_are_set_after_the_spawn()
    {
        var drops = pool.Spawn("Side_Color_Drops", board);
        drops.Tint = Color.Parse("#ff0000");
        drops.Object.Scale = new(3);
        Run(.2);
        using var bitmap = new SKBitmap(new SKImageInfo(1136, 640));
        using (var canvas = new SKCanvas(bitmap)) new Renderer(world) { Bars = Color.Black }.Draw(canvas);
        var colors = bitmap.Pixels.Where(pixel => pixel.Red > 100).ToArray();
        Assert.True(colors.Length > 1000, $"{colors.Length} pixels");
        Assert.All(colors, pixel => Assert.True(pixel.Green == 0 && pixel.Blue == 0, pixel.ToString()));
    }

    [Fact]
    public void A_second_return_does_not_take_away_an_effect_that_was_lent_out_anew()
    {
        var shine = pool.Spawn("sticker_shine", board);
        shine.ReturnAfter(1);
        Run(.5);
        shine.Return();
        shine.Return();
        Assert.Same(shine, pool.Spawn("sticker_shine", board));
        Run(2);
        Assert.Equal(board, shine.Object.Parent);
    }

    [Fact]
    public void An_effect_dies_with_its_board_without_harming_the_pool()
    {
        var lost = pool.Spawn("sticker_shine", board);
        board.Destroy();
        Run(.1);
        pool.Return(lost);
        var next = pool.Spawn("sticker_shine");
        Assert.False(lost.Exists());
        Assert.True(next.Exists() && next.IsRunning);
    }

    [Fact]
    public void Stopped_it_sends_nothing_new_while_the_rest_flies_on()
    {
        var balloons = pool.Spawn("balloon-test", board);
        Run(20);
        balloons.Stop();
        Run(1);
        Assert.False(balloons.IsOver);
        Run(5);
        Assert.Equal(pool.Root, balloons.Object.Parent);
        Assert.Same(balloons, pool.Spawn("balloon-test", board));
        Run(10);
        Assert.False(balloons.IsOver);
    }

    [Fact]
    public void An_unknown_effect_is_a_line_in_the_log_and_nothing_more()
    {
        pool.Spawn("no such thing", board);
        Run(.1);
        Assert.Single(log, line => line.Contains("no such thing"));
    }
}
