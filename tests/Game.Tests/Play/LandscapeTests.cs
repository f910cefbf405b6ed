using System.Numerics;
using Pemko.Engine.Drawing;
using Pemko.Game.Play;
using Pemko.Game.Shell;
using SkiaSharp;

namespace Pemko.Game.Tests.Play;

public class LandscapeTests
{
    /// <summary>Wherever it stops, and in whatever window, nobody sees where its pictures meet.</summary>
    [Theory]
    [InlineData("bg-Pattern1", 2000, 1000)]
    [InlineData("bg-Pattern2", 1366, 768)]
    [InlineData("bg-Pattern3", 1101, 803)]
    [InlineData("bg-Pattern1", 1280, 720)]
    public void A_landscape_has_no_seam(string name, int width, int height)
    {
        using var stage = Stage.Start(new() { Size = new(width, height) });
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        var landscape = stage.World.Templates.Create($"Prefabs/GamePlayBackground/{name}", GameUIController.Instance.UICanvas).Need<bg_Pattern>();
        for (int stop = 1; stop <= 6; stop++)
        {
            landscape.Way = stop * 1136;
            stage.Wait(.1);
            new Renderer(stage.World).DrawForGood(surface.Canvas);
            using var picture = surface.Snapshot();
            using var pixels = picture.PeekPixels();
            foreach (var layer in landscape.Layers)
                foreach (var tile in layer.Object.Children)
                    AssertSmooth(pixels, (int)MathF.Round(stage.World.View.CanvasToScreen(tile.CanvasMiddle - new Vector2(tile.Size.X / 2, 0)).X));
        }
    }

    /// <summary>A gap is a column that looks like neither of its neighbours, from the top to the bottom of the ground.</summary>
    static void AssertSmooth(SKPixmap pixels, int seam)
    {
        for (int x = seam - 1; x <= seam + 1; x++)
        {
            if (x < 2 || x >= pixels.Width - 2) continue;
            int odd = Enumerable.Range(0, pixels.Height).Count(y => Difference(pixels, x, x - 2, y) > 6 && Difference(pixels, x, x + 2, y) > 6);
            Assert.InRange(odd, 0, pixels.Height / 20);
        }
    }

    static int Difference(SKPixmap pixels, int one, int other, int y)
    {
        var (a, b) = (pixels.GetPixelColor(one, y), pixels.GetPixelColor(other, y));
        return Math.Abs(a.Red - b.Red) + Math.Abs(a.Green - b.Green) + Math.Abs(a.Blue - b.Blue);
    }
}
