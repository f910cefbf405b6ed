using System.Numerics;
using Pemko.Engine.Drawing;
using Pemko.Engine.Layout;
using Pemko.Engine.Scene;
using Pemko.Engine.Text;
using SkiaSharp;

namespace Pemko.Engine.Tests.Text;

public sealed class LabelTests : IDisposable
{
    readonly World world = new();
    readonly Label label;

    public LabelTests()
    {
        label = new SceneObject("Title", world.Root) { Size = new Vector2(400, 60) }.Add<Label>();
        label.Text = "Who is my baby?";
    }

    [Fact]
    public void A_row_makes_room_for_a_longer_text()
    {
        var row = new SceneObject("Row").Add<HorizontalLayout>();
        (row.ControlsWidth, row.Object.SizeDelta) = (true, new(400, 60));
        label.Object.SetParent(row.Object, keepPlace: false);
        label.Text = "Hi";
        world.Step();
        float before = label.Object.Size.X;
        label.Text = "Hello everybody";
        world.Step();
        Assert.True(label.Object.Size.X > before);
    }

    [Fact]
    public void Is_laid_out_again_only_when_its_letters_may_move()
    {
        var lines = label.Lines;
        label.Object.Scale = new(2, -1);
        label.Tint = Color.Black;
        label.OutlineWidth = 3;
        label.Text = "Who is my baby?";
        Assert.Same(lines, label.Lines);
        label.Object.Size = new(100, 60);
        Assert.NotSame(lines, label.Lines);
        Assert.True(label.Lines.Count > 1);
    }

    [Fact]
    public void Follows_the_language_of_the_game()
    {
        var before = label.PreferredSize;
        world.Fonts.Language = "RU";
        Assert.NotEqual(before, label.PreferredSize);
    }

    [Fact]
    public void Shows_text_even_when_its_font_is_unknown()
    {
        label.Font = "No such font";
        Assert.True(Ink() > 100);
        Assert.Equal(1, world.Log.Errors);
    }

    [Fact]
    public void Shows_text_even_when_its_font_is_damaged()
    {
        var pack = Directory.CreateTempSubdirectory("pack-");
        File.WriteAllText(Path.Combine(pack.CreateSubdirectory("Fonts").FullName, "Latin-Hindi-Baloo2.ttf"), "no font");
        world.Resources.Add(pack.FullName);
        Assert.True(Ink() > 100);
        Assert.Equal(1, world.Log.Errors);
        pack.Delete(recursive: true);
    }

    [Fact]
    public void Layers_of_a_fading_text_do_not_shine_through()
    {
        (label.Text, label.FontSize, label.OutlineWidth, label.OutlineColor) = ("I", 50, 6, Color.Black);
        label.Opacity = .5f;
        Assert.Equal(128, Draw().Max(pixel => pixel.Alpha), 2.0);
    }

    int Ink() => Draw().Count(pixel => pixel.Alpha > 128);

    SKColor[] Draw()
    {
        using var bitmap = new SKBitmap(400, 60);
        using var canvas = new SKCanvas(bitmap);
        label.Draw(new Painter { Canvas = canvas, Bounds = new(0, 0, 400, 60), Opacity = label.Opacity, PixelScale = 1 });
        return bitmap.Pixels;
    }

    public void Dispose() => world.Dispose();
}
