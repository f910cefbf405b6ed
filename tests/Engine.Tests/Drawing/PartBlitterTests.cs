using System.Numerics;
using Pemko.Engine.Drawing;
using SkiaSharp;

namespace Pemko.Engine.Tests.Drawing;

public class PartBlitterTests
{
    const int Size = 80;

    [Theory]
    [InlineData(0, 1, 1, 0xffffffff)]
    [InlineData(33, 1, 1, 0xffffffff)]
    [InlineData(-140, .7f, .9f, 0xff4080ff)]
    [InlineData(90, -1.6f, 1.2f, 0x80ffc020)]        // mirrored, and cut off at the borders
    public void It_draws_what_the_canvas_draws(float degrees, float width, float height, uint tint)
    {
        using var source = new SKBitmap(new SKImageInfo(60, 60));
        using (var canvas = new SKCanvas(source))
        using (var paint = new SKPaint { IsAntialias = true, Color = SKColors.Tomato })
        {
            canvas.Clear(SKColors.Transparent);
            canvas.DrawRoundRect(6, 4, 46, 30, 12, 12, paint);
            paint.Color = SKColors.Teal.WithAlpha(128);
            canvas.DrawCircle(36, 36, 18, paint);
        }
        var place = Matrix3x2.CreateTranslation(-30, -30) * Matrix3x2.CreateScale(width, height) * Matrix3x2.CreateRotation(degrees * MathF.PI / 180) * Matrix3x2.CreateTranslation(41.3f, 38.6f);

        using var ours = Ground();
        using (var to = ours.PeekPixels())
        using (var from = source.PeekPixels())
            PartBlitter.Draw(new(to, SKRectI.Create(Size, Size)), from, SKRectI.Create(2, 2, 56, 56), place, new SKColor(tint));
        using var theirs = Ground();
        using (var canvas = new SKCanvas(theirs))
        using (var image = SKImage.FromBitmap(source))
        {
            canvas.SetMatrix(new SKMatrix(place.M11, place.M21, place.M31, place.M12, place.M22, place.M32, 0, 0, 1));
            using var filter = SKColorFilter.CreateBlendMode(new SKColor(tint), SKBlendMode.Modulate);
            using var ink = new SKPaint { ColorFilter = filter };
            canvas.DrawImage(image, 0, 0, new SKSamplingOptions(SKFilterMode.Linear), ink);
        }
        var (a, b) = (ours.Bytes, theirs.Bytes);
        Assert.True(a.Zip(b).Max(p => Math.Abs(p.First - p.Second)) <= 6, "a colour differs");
        Assert.Contains(a, value => value != 255);
    }

    [Fact]
    public void Even_stretches_look_the_same_whether_they_are_known_or_not()
    {
        using var landscape = new SKBitmap(new SKImageInfo(200, 60));
        using (var canvas = new SKCanvas(landscape))
        using (var paint = new SKPaint { IsAntialias = true, Color = SKColors.SeaGreen })
        {
            canvas.DrawOval(100, 60, 90, 40, paint);
            paint.Color = SKColors.White.WithAlpha(128);
            canvas.DrawRect(20, 5, 60, 9, paint);
        }
        using var from = landscape.PeekPixels();
        var runs = EvenRuns.Of(from);
        Assert.NotNull(runs);
        foreach (var (scale, x) in new[] { (1f, .5f), (.37f, 3.3f), (.9f, -60.2f), (1, -117), (2.3f, -141.7f) })
        {
            byte[] Drawn(EvenRuns? known)
            {
                using var ground = Ground();
                using var to = ground.PeekPixels();
                PartBlitter.Draw(new(to, SKRectI.Create(1, 2, Size - 2, Size - 3)), from, SKRectI.Create(2, 2, 196, 56), Matrix3x2.CreateScale(scale) * Matrix3x2.CreateTranslation(x, 4.4f), isCut: true, runs: known);
                return ground.Bytes;
            }
            Assert.Equal(Drawn(null), Drawn(runs));
        }
    }

    /// <summary>With a million texels in a pixel, rounding leads far astray.</summary>
    [Fact]
    public void A_picture_that_has_hardly_begun_to_grow_is_read_within_its_memory()
    {
        const int Side = 100, Width = 1000;
        using var memory = new SKBitmap(new SKImageInfo(Side, 3 * Side));
        memory.Erase(SKColors.Black);
        memory.Erase(SKColors.White, SKRectI.Create(0, Side, Side, Side));
        using var from = new SKPixmap(new SKImageInfo(Side, Side), memory.GetAddress(0, Side));
        using var ground = new SKBitmap(new SKImageInfo(Width, 1));
        ground.Erase(SKColors.White);
        using var to = ground.PeekPixels();
        for (float scale = 1e-7f; scale < .1f; scale *= 2)
        {
            var grown = Matrix3x2.CreateTranslation(-Side / 2, -Side / 2) * Matrix3x2.CreateScale(scale) * Matrix3x2.CreateRotation(1);
            for (float x = .5f; x < Width; x++) PartBlitter.Draw(new(to, SKRectI.Create(Width, 1)), from, SKRectI.Create(2, 2, Side - 4, Side - 4), grown * Matrix3x2.CreateTranslation(x, .5f));
            Assert.Equal(-1, ground.Bytes.IndexOfAnyExcept((byte)255));
        }
    }

    static SKBitmap Ground()
    {
        var bitmap = new SKBitmap(new SKImageInfo(Size, Size));
        bitmap.Erase(SKColors.White);
        return bitmap;
    }
}
