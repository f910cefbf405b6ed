using System.Numerics;
using Pemko.Engine.Drawing;
using Pemko.Engine.Resources.Pictures;
using Pemko.Engine.Resources.Preparing;
using Pemko.Engine.Scene;
using SkiaSharp;

namespace Pemko.Engine.Tests.Drawing;

public sealed class PictureLibraryTests : IDisposable
{
    const string Red = """<rect width="100" height="100" fill="#ff0000"/>""";

    readonly DrawnWorld drawn = new();

    public void Dispose() => drawn.Dispose();

    [Theory]
    [InlineData("none", "is missing")]
    [InlineData("broken", "is damaged")]
    [InlineData("words", "<text> can't be drawn")]
    [InlineData("classes", "classes can't be read")]
    [InlineData("blurred", "filters such as blur")]
    [InlineData("photo", "is damaged")]
    [InlineData("circle", "uses itself")]
    [InlineData("mask", "uses itself")]
    [InlineData("flood", "uses itself")]
    [InlineData("colourless", "no colours")]
    [InlineData("torn/frame", "torn/borders.json: ")]
    public void A_picture_that_cannot_be_shown_is_an_empty_place_and_one_line(string name, string line)
    {
        drawn.Files["broken.svg"] = "<svg"u8.ToArray();
        drawn.Files["photo.png"] = [1, 2, 3];
        drawn.Files["torn/borders.json"] = "{"u8.ToArray();
        drawn.AddSvg("torn/frame", Red);
        drawn.AddSvg("circle", """<g id="a"><use href="#a"/></g>""");
        drawn.AddSvg("mask", """<mask id="m"><rect width="9" height="9" mask="url(#m)"/></mask><rect width="9" height="9" mask="url(#m)"/>""");
        drawn.AddSvg("flood", string.Concat(Enumerable.Range(1, 19).Select(i => $"<defs><g id='a{i}'><use href='#a{i + 1}'/><use href='#a{i + 1}'/></g></defs>")) + "<use href='#a1'/>");
        drawn.AddSvg("colourless", """<linearGradient id="a"/><rect width="100" height="100" fill="url(#a)"/>""");
        drawn.AddSvg("classes", """<style>.a { fill: red }</style><rect class="a" width="100" height="100"/>""");
        drawn.AddSvg("blurred", """<rect style="filter:url(#a)" width="100" height="100"/>""");
        drawn.AddSvg("words", "<text>Hello</text>");
        drawn.Show(name);
        drawn.Show(name);
        drawn.Frame(3);
        Assert.Equal("#ffffff", drawn.At(50, 50));
        Assert.Contains(line, Assert.Single(drawn.Log));
    }

    [Fact]
    public void A_picture_that_arrives_later_is_found_when_asked_to_look_again()
    {
        drawn.Show("late");
        drawn.Frame();
        drawn.AddSvg("late", Red);
        drawn.Pictures.LookAgain();
        drawn.Frame();
        Assert.Equal("#ff0000", drawn.At(50, 50));
    }

    [Fact]
    public void A_growing_picture_is_drawn_a_few_times_and_exactly_once_it_rests()
    {
        drawn.AddSvg("card", Red);
        var card = drawn.Show("card");
        for (var scale = .02f; scale < 1.5f; scale += .02f)
        {
            card.Object.Scale = new(scale);
            drawn.Frame();
        }
        var asset = drawn.Pictures.Find("card")!;
        Assert.InRange(asset.Renditions.Count, 1, 4);
        Assert.NotEqual(card.Object.Scale.X, asset.At(card.Object.Scale.X).Scale);
        for (int i = 0; i < 10; i++)
        {
            drawn.World.Step();         // a slow machine doesn't draw every step
            drawn.Frame();
        }
        Assert.Equal(card.Object.Scale.X, asset.At(card.Object.Scale.X).Scale);
    }

    [Fact]
    public void What_creeps_and_is_drawn_in_every_second_frame_becomes_sharp()
    {
        drawn.AddSvg("card", Red);
        drawn.AddSvg("other", Red);
        drawn.Show("other");
        var card = drawn.Show("card").Object;
        card.Scale = new(1.1f);
        drawn.Frame();
        card.Scale = Vector2.One;
        for (int i = 0; i < 20; i++)
        {
            card.Active = i % 2 == 0;
            drawn.Frame();
        }
        Assert.Equal(1, drawn.Pictures.Find("card")!.Renditions[^1].Scale);
    }

    [Fact]
    public void Memory_is_freed_from_what_was_not_drawn_lately()
    {
        drawn.Pictures.Budget = 3 * 100 * 100 * 4;
        var all = Enumerable.Range(0, 8).Select(i => $"picture-{i}").ToArray();
        foreach (var name in all) drawn.AddSvg(name, Red);
        foreach (var name in all[..^1])
        {
            drawn.Show(name).Object.Name = "passing";
            drawn.Frame();
            drawn.World.Root.Find("passing")!.DestroyNow();
        }
        drawn.Show(all[0]);
        drawn.Show(all[^1]);
        drawn.Frame();
        Assert.Equal([all[0], all[^1]], all.Where(name => drawn.Pictures.Find(name)!.Renditions.Count > 0));
        drawn.Frame();
        Assert.Equal("#ff0000", drawn.At(50, 50));
    }

    [Fact]
    public void What_was_too_much_goes_as_soon_as_nobody_sees_it()
    {
        drawn.Pictures.Budget = 3 * 100 * 100 * 4;
        var all = Enumerable.Range(0, 8).Select(i => $"picture-{i}").ToArray();
        var shown = new SceneObject("shown");
        shown.Stretch();
        foreach (var name in all) drawn.AddSvg(name, Red);
        foreach (var name in all) drawn.Show(name, shown).Tint = Color.White.WithAlpha(.5f);
        drawn.Frame();
        Assert.Equal(all.Length, all.Count(name => drawn.Pictures.Find(name)!.Renditions.Count > 0));
        foreach (var picture in shown.Children.Skip(1)) picture.Active = false;
        drawn.Frame(2);
        Assert.InRange(all.Sum(name => drawn.Pictures.Find(name)!.Bytes), 0, drawn.Pictures.Budget);
    }

    [Fact]
    public void A_picture_whose_file_has_gone_harms_no_other()
    {
        drawn.AddSvg("card", Red);
        drawn.AddSvg("other", Red);
        drawn.Show("other");
        var card = drawn.Show("card").Object;
        void Look(bool at)
        {
            card.Active = at;
            drawn.Frame(2 * 3600);
        }
        drawn.Pictures.Budget = 1;
        drawn.Frame();
        Look(at: false);
        drawn.Files.Remove("card.svg");
        Assert.Equal(new(.5f), drawn.Pictures.Find("card")!.MiddleOfDrawn(Vector2.Zero, Vector2.One));
        Look(at: true);
        Assert.Contains("is damaged", Assert.Single(drawn.Log));
        Look(at: false);
        Assert.NotEqual(0, PictureTexture.Nothing.Image.Handle);
    }

    [Fact]
    public void A_pulse_that_passes_the_same_sizes_again_and_again_is_no_rest()
    {
        drawn.AddSvg("card", Red);
        var card = drawn.Show("card").Object;
        for (int frame = 0; frame < 2000; frame++)
        {
            int pulse = frame < 40 ? frame / 20 * 20 : frame % 40;      // two sizes for a while, then all between them
            card.Scale = new(.9f - .05f * MathF.Cos(MathF.Tau * pulse / 40));
            drawn.Frame();
        }
        Assert.Equal(2, drawn.Pictures.Find("card")!.Renditions.Count);
    }

    [Fact]
    public void Only_the_last_size_of_a_picture_is_kept_for_long()
    {
        drawn.AddSvg("card", Red);
        var card = drawn.Show("card").Object;
        foreach (var scale in new[] { 1, .3f, .8f })
        {
            card.Scale = new(scale);
            drawn.Frame(10);
        }
        card.Active = false;
        drawn.AddSvg("other", Red);
        drawn.Show("other");
        drawn.Frame(2 * 3600);
        Assert.Equal(.8f, Assert.Single(drawn.Pictures.Find("card")!.Renditions).Scale);
    }

    [Fact]
    public void A_picture_of_a_pack_takes_no_memory_once_its_board_was_left()
    {
        drawn.AddSvg("cow", Red);
        drawn.Pictures.AddFolder("pack", file => drawn.Files.TryGetValue(file, out var found) ? new MemoryStream(found) : null);
        var cow = drawn.Show("pack/cow").Object;
        drawn.Frame();
        cow.Active = false;
        drawn.AddSvg("other", Red);
        drawn.Show("other");
        drawn.Frame(2 * 3600);
        Assert.Empty(drawn.Pictures.Find("pack/cow")!.Renditions);
        cow.Active = true;
        cow.Parent!.Find("other")!.Active = false;
        drawn.Frame();
        Assert.Equal("#ff0000", drawn.At(50, 50));
    }

    [Fact]
    public void Painting_in_every_frame_takes_no_more_memory_than_the_painting()
    {
        var texture = new PixelTexture(100, 100);
        drawn.Show("painting").Pixels = texture;
        drawn.Frame();
        var upload = texture.Upload!;
        for (int i = 0; i < 10; i++)
        {
            texture.Changed();
            drawn.Frame();
        }
        Assert.Same(upload, texture.Upload);
        Assert.False(upload.IsDisposed);
    }

    /// <summary>.NET knows nothing of the memory that pixels take.</summary>
    [Fact]
    public void Painting_leaves_no_pixels_behind()
    {
        const int Size = 1000, Frames = 100;
        var texture = new PixelTexture(Size, Size);
        drawn.Show("painting").Pixels = texture;
        drawn.Frame();
        long before = Environment.WorkingSet;
        for (int i = 0; i < Frames; i++)
        {
            texture.Changed();
            drawn.Frame();
        }
        Assert.InRange(Environment.WorkingSet - before, long.MinValue, Frames * Size * Size * 4L / 2);
    }

    /// <summary>Whoever is closed while pictures are drawn must not free them under the hands that draw.</summary>
    [Fact]
    public void The_end_waits_for_those_who_work_beside_the_game()
    {
        _ = new Renderer(drawn.World) { IsWatched = true };
        using var begun = new ManualResetEventSlim();
        using var pause = new ManualResetEventSlim();
        bool isDone = false;
        drawn.World.Service<Backstage>().Run(() =>
        {
            begun.Set();
            pause.Wait(50);
            return isDone = true;
        });
        begun.Wait();
        drawn.World.Dispose();
        Assert.True(isDone);
    }

    /// <summary>Else the window would stand still while a card grows quickly.</summary>
    [Fact]
    public void What_was_made_ready_for_a_smaller_size_is_made_ready_again()
    {
        drawn.AddSvg("card", Red);
        var card = drawn.Pictures.Find("card")!;
        Assert.True(card.IsReadyAt(.3f));
        Assert.True(card.IsReadyAt(1));
        Assert.InRange(card.Bytes, 100 * 100 * 4, long.MaxValue);
    }

    /// <summary>The loading screen waits for its friends; they must not keep a child there for ever.</summary>
    [Fact]
    public void What_fails_to_be_made_ready_holds_nobody_up()
    {
        _ = new Renderer(drawn.World) { IsWatched = true };
        bool isBegun = false;
        var ahead = drawn.World.Prepare().Add(() => isBegun ? throw new IOException("the disk is gone") : !(isBegun = true));
        for (int i = 0; i < 10; i++) drawn.World.Step();
        Assert.True(ahead.IsReady);
        Assert.Contains("the disk is gone", Assert.Single(drawn.Log));
    }

    [Fact]
    public void A_window_keeps_its_last_picture_until_the_next_one_is_whole()
    {
        using var isRead = new ManualResetEventSlim();
        drawn.AddSvg("slow", Red);
        drawn.Pictures.AddFolder("disk", file =>
        {
            isRead.Wait(1000);
            return drawn.Files.TryGetValue(file, out var found) ? new MemoryStream(found) : null;
        });
        var renderer = new Renderer(drawn.World) { IsWatched = true };
        using var surface = SKSurface.Create(new SKImageInfo(100, 100));
        drawn.Show("disk/slow");
        Assert.False(renderer.Draw(surface.Canvas));
        isRead.Set();
        Assert.True(SpinWait.SpinUntil(() => renderer.Draw(surface.Canvas), 5000));
    }

    /// <summary>In a window pictures are drawn beside the game and may come a moment late; the mouse pointer would stay invisible.</summary>
    [Fact]
    public void What_the_machine_shows_itself_is_complete_at_once()
    {
        drawn.AddSvg("pointer", Red);
        _ = new Renderer(drawn.World) { IsWatched = true };
        using var surface = SKSurface.Create(new SKImageInfo(100, 100));
        drawn.Pictures.Find("pointer")!.DrawForGood(surface.Canvas, 1);
        using var pixels = surface.PeekPixels();
        Assert.Equal(SKColors.Red, pixels.GetPixelColor(50, 50));
    }

    [Fact]
    public void Pixels_keep_their_exact_values_through_a_file()
    {
        var texture = new PixelTexture(3, 2);
        texture[0, 0] = new(201, 13, 7, 1);
        texture[2, 1] = new(9, 8, 250, 130);
        using var file = new MemoryStream();
        texture.WritePng(file);
        drawn.Files["cover.png"] = file.ToArray();
        var read = drawn.Pictures.Pixels("cover")!;
        Assert.Equal(texture.Pixels, read.Pixels);

        using var decoded = SKBitmap.Decode(file.ToArray());
        Assert.Equal(130, decoded.GetPixel(2, 0).Alpha);    // files begin with the upper row
    }

    [Fact]
    public void Between_painted_and_clear_pixels_no_dark_rim_shows()
    {
        var cover = new PixelTexture(10, 10);
        for (int y = 0; y < 10; y++)
            for (int x = 0; x < 5; x++) cover[x, y] = new(255, 255, 255);
        drawn.Show("cover").Pixels = cover;
        drawn.Frame();
        Assert.All(Enumerable.Range(0, 100), x => Assert.Equal("#ffffff", drawn.At(x, 50)));
    }

    [Fact]
    public void A_photo_leaves_the_next_frame_as_sharp_as_the_last()
    {
        drawn.AddSvg("lines", string.Concat(Enumerable.Range(0, 25).Select(i => $"<rect x='{i * 4}' width='2' height='100'/>")));
        var piece = drawn.Show("lines").Object;
        piece.AnchoredPosition = new(.5f, 0);
        string Row() => string.Concat(Enumerable.Range(40, 9).Select(x => drawn.At(x, 50)));
        drawn.Frame(20);
        var before = Row();
        new Renderer(drawn.World).Capture(piece, 1.3f);
        drawn.Frame();
        Assert.Equal(before, Row());
    }

    [Fact]
    public void Written_pixels_show_when_they_are_said_to_have_changed()
    {
        var texture = new PixelTexture(2, 2) { Smooth = false };
        var picture = drawn.Show("painting");
        picture.Pixels = texture;
        texture[1, 1] = new(255, 0, 0);
        drawn.Frame();
        Assert.Equal(("#ff0000", "#ffffff"), (drawn.At(75, 25), drawn.At(25, 75)));
        texture[0, 0] = new(0, 0, 255);
        drawn.Frame();
        Assert.Equal("#ffffff", drawn.At(25, 75));
        texture.Changed();
        drawn.Frame();
        Assert.Equal("#0000ff", drawn.At(25, 75));
        picture.NativeSize();
        Assert.Equal(new Vector2(2, 2), picture.Object.Size);
    }
}
