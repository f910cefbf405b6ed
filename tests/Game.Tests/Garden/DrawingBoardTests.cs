using System.Numerics;
using Pemko.Engine.Drawing;
using Pemko.Engine.Resources.Pictures;
using Pemko.Engine.Scene;
using Pemko.Engine.Testing;
using Pemko.Game.Garden;
using Pemko.Game.Garden.Board;

namespace Pemko.Game.Tests.Garden;

public sealed class DrawingBoardTests
{
    const string File = "paintedTexture.png";

    static readonly Pixel white = new(255, 255, 255), red = new(255, 0, 0);

    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(4, 0, 0)]
    [InlineData(4, 2, 120)]
    [InlineData(3, 4, 255)]
    [InlineData(5, 5, 255)]
    public void A_dab_is_soft_at_its_rim(int x, int y, int paper)
    {
        var canvas = Blank();
        new Stamp(5).Dab(canvas, 100, 100, red);
        Assert.Equal(new Pixel(255, (byte)paper, (byte)paper), canvas[100 + x, 100 - y]);
    }

    [Theory]
    [InlineData(5, 49, 69)]
    [InlineData(25, 1257, 1941)]
    public void Pencil_and_duster_are_as_large_as_they_should_be(int radius, int covered, int touched)
    {
        var canvas = new PixelTexture(99, 99);
        new Stamp(radius).Dab(canvas, 50, 50, red);
        Assert.Equal((covered, touched), (canvas.Pixels.ToArray().Count(pixel => pixel.A == 255), canvas.Pixels.ToArray().Count(pixel => pixel.A > 0)));
    }

    [Fact]
    public void A_painting_is_there_again_tomorrow()
    {
        using var stage = Stage.Start();
        GardenTests.Enter(stage);
        var board = Show(stage);
        stage.Tap("DrawingBoard/Blue");
        stage.Wait(.3);
        stage.Press(At(board, .2f, .5f));
        stage.Move(At(board, .8f, .5f));       // in one leap
        stage.Release();
        var painted = board.Need<Picture>().Pixels!;
        Assert.DoesNotContain(Enumerable.Range(103, 306), x => painted[x, 256] != new Pixel(0, 0, 255));
        stage.Drag("DrawingBoard/Duster", "_texturePainter", .3);
        Assert.Equal((white, new Pixel(0, 0, 255)), (painted[256, 256], painted[110, 256]));
        stage.Wait(1.2);
        Assert.Equal(painted.Pixels, PixelTexture.Read(new MemoryStream(stage.World.Storage.Read(File)!)).Pixels);

        BackGroundMoving.Instance!.OnBackButtonPressed(BackGroundMoving.Instance.Object.Need("Buttons/Exit"));
        stage.Until(() => BackGroundMoving.Instance == null, 3);
        stage.World.Storage.Write(File, [1, 2, 3]);         // the disk was full, or worse: what was there before counts
        stage.Allow(File);
        GardenTests.Enter(stage);
        Assert.Equal(painted.Pixels, Show(stage).Need<Picture>().Pixels!.Pixels);
    }

    /// <summary>A few bytes can unfold to gigabytes.</summary>
    [Fact]
    public void A_picture_of_another_size_is_not_even_unpacked()
    {
        using var file = new MemoryStream();
        new PixelTexture(5000, 4000).WritePng(file);
        file.Position = 0;
        long before = GC.GetAllocatedBytesForCurrentThread();
        Assert.Throws<FormatException>(() => PixelTexture.Read(file, 512));
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 10 << 20);
    }

    static SceneObject Show(StagePlayer stage)
    {
        var garden = BackGroundMoving.Instance!;
        stage.Wait(9);          // Pemko comes in
        garden.ScrollTo(float.MaxValue);
        stage.Wait(4);
        return garden.Content.Tree().SelectMany(thing => thing.Components).OfType<TexturePainter>().Single().Object;
    }

    static Vector2 At(SceneObject board, float x, float y) => Vector2.Transform(board.LowerLeft + board.Size * new Vector2(x, y), board.ToCanvas);

    static PixelTexture Blank()
    {
        var canvas = new PixelTexture(200, 200);
        canvas.Pixels.Fill(white);
        return canvas;
    }
}
