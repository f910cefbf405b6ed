/*
 * Tests the drawing board in the garden, from a single dab of colour to the stored picture. The
 * first tests call Stamp directly on a small canvas. Those with a stage enter the garden, let Show
 * scroll to the board, and draw with simulated fingers on places that At computes. They then
 * compare the board's pixels with the PNG in storage, which is written after a short wait as well
 * as on leaving.
 */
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

    /// <summary>
    /// The last number is how much white still shows, from 0 for full red to 255 for untouched. At
    /// (4, 2) the distance is 4.47, so 0.53 of the colour lands and 0.47 * 255 gives 120. At (3, 4)
    /// it is exactly 5, and nothing lands.
    /// </summary>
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

    /// <summary>
    /// The soft rim is a fifth of the radius. For 25 the points up to distance 20 are fully
    /// covered, which makes 1257, and those nearer than 25 are touched, which makes 1941.
    /// </summary>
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
        // The picture is 512 wide, so the stroke runs from 102 to 409. Every pixel from 103 to 408
        // must be blue, though the finger made one move.
        Assert.DoesNotContain(Enumerable.Range(103, 306), x => painted[x, 256] != new Pixel(0, 0, 255));
        stage.Drag("DrawingBoard/Duster", "_texturePainter", .3);
        // The duster clears the middle, while 110 is too far away and stays blue.
        Assert.Equal((white, new Pixel(0, 0, 255)), (painted[256, 256], painted[110, 256]));
        // The board has to store the painting by itself here, as nobody has left the garden yet.
        stage.Wait(1.2);
        Assert.Equal(painted.Pixels, PixelTexture.Read(new MemoryStream(stage.World.Storage.Read(File)!)).Pixels);

        Leave(stage);
        stage.World.Storage.Write(File, [1, 2, 3]);         // the disk was full, or worse: what was there before counts
        stage.Allow(File);
        GardenTests.Enter(stage);
        Assert.Equal(painted.Pixels, Show(stage).Need<Picture>().Pixels!.Pixels);
    }

    [Fact]
    public void One_child_takes_a_pencil_and_draws_while_another_wipes_and_all_of_it_is_kept()
    {
        using var stage = Stage.Start();
        GardenTests.Enter(stage);
        var board = Show(stage);
        // Drawing must not scroll the garden, so the view is noted here and compared at the end.
        float start = BackGroundMoving.Instance!.ViewStart;
        stage.Press("DrawingBoard/Green", 1);
        stage.Move(At(board, .1f, .9f), .2, 1);
        stage.Press("DrawingBoard/Duster", 2);
        // Pencil and duster move in turns, one to the right along the upper row and one to the
        // left along the lower, so their strokes overlap in time.
        for (float x = .2f; x < .85f; x += .1f)
        {
            stage.Move(At(board, x, .9f), 0, 1);
            stage.Move(At(board, 1 - x, .1f), 0, 2);
        }
        var painted = board.Need<Picture>().Pixels!;
        // Row 461 is .9 of 512. The stroke spans about 51 to 410, and 60 to 399 of it is checked.
        Assert.DoesNotContain(Enumerable.Range(60, 340), x => painted[x, 461] != new Pixel(0, 255, 0));
        Assert.Equal((white, start), (painted[256, 256], BackGroundMoving.Instance.ViewStart));

        stage.Release(2);
        stage.Release(1);
        // There is no wait for the delayed write, so leaving has to store the painting.
        Leave(stage);           // at once
        Assert.Equal(painted.Pixels, PixelTexture.Read(new MemoryStream(stage.World.Storage.Read(File)!)).Pixels);
    }

    /// <summary>A few bytes can unfold to gigabytes.</summary>
    [Fact]
    public void A_picture_of_another_size_is_not_even_unpacked()
    {
        using var file = new MemoryStream();
        new PixelTexture(5000, 4000).WritePng(file);
        file.Position = 0;
        // Taken after the file is written, so the difference counts what reading allocates on this
        // thread.
        long before = GC.GetAllocatedBytesForCurrentThread();
        Assert.Throws<FormatException>(() => PixelTexture.Read(file, 512));
        // The limit of 10 MiB is about half a byte for each of the 20 million pixels, too little
        // to have unpacked them.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 10 << 20);
    }

    /// <summary>
    /// Expects that the garden has been entered. It waits for the entrance and then for the
    /// scrolling to end, since At needs the board at rest.
    /// </summary>
    static SceneObject Show(StagePlayer stage)
    {
        var garden = BackGroundMoving.Instance!;
        stage.Wait(9);          // Pemko comes in
        garden.ScrollTo(float.MaxValue);
        stage.Wait(4);
        return garden.Content.Tree().SelectMany(thing => thing.Components).OfType<TexturePainter>().Single().Object;
    }

    static void Leave(StagePlayer stage)
    {
        BackGroundMoving.Instance!.OnBackButtonPressed(BackGroundMoving.Instance.Object.Need("Buttons/Exit"));
        stage.Until(() => BackGroundMoving.Instance == null, 3);
    }

    /// <summary>
    /// Takes fractions of the board counted from its lower left corner and gives a place on the
    /// canvas, where the stage puts its fingers.
    /// </summary>
    static Vector2 At(SceneObject board, float x, float y) => Vector2.Transform(board.LowerLeft + board.Size * new Vector2(x, y), board.ToCanvas);

    static PixelTexture Blank()
    {
        var canvas = new PixelTexture(200, 200);
        // A new texture is transparent, and the rim of a dab can be read as a mix with white only
        // on a white ground.
        canvas.Pixels.Fill(white);
        return canvas;
    }
}
