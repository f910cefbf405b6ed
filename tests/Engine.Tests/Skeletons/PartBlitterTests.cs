using System.Numerics;
using Pemko.Engine.Skeletons;
using SkiaSharp;

namespace Pemko.Engine.Tests.Skeletons;

public class PartBlitterTests
{
    const int Size = 80;

    [Theory]
    [InlineData(0, 1, 1)]
    [InlineData(33, 1, 1)]
    [InlineData(-140, .7f, .9f)]
    [InlineData(90, -1.6f, 1.2f)]        // mirrored, and cut off at the borders
    public void It_draws_what_the_canvas_draws(float degrees, float width, float height)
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
            PartBlitter.Draw(to, from, SKRectI.Create(2, 2, 56, 56), place);
        using var theirs = Ground();
        using (var canvas = new SKCanvas(theirs))
        using (var image = SKImage.FromBitmap(source))
        {
            canvas.SetMatrix(new SKMatrix(place.M11, place.M21, place.M31, place.M12, place.M22, place.M32, 0, 0, 1));
            canvas.DrawImage(image, 0, 0, new SKSamplingOptions(SKFilterMode.Linear));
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
