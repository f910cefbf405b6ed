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

    static SKBitmap Ground()
    {
        var bitmap = new SKBitmap(new SKImageInfo(Size, Size));
        bitmap.Erase(SKColors.White);
        return bitmap;
    }
}
