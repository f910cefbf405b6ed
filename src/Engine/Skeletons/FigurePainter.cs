using System.Numerics;
using Pemko.Engine.Drawing;
using SkiaSharp;

namespace Pemko.Engine.Skeletons;

/// <summary>Draws posed characters, slot by slot from back to front.</summary>
sealed class FigurePainter : IDisposable
{
    static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);
    static readonly SKColor Shadow = new(0x2e, 0x4f, 0x7d, 0x24);

    SKBitmap? memory;
    SKPixmap? pixels;
    SKImage? image;         // looks at the memory, whatever is drawn into it

    /// <param name="toCanvas">From units of the character to those of the canvas as it is set now.</param>
    /// <param name="paint">How the whole is laid on the canvas, if not plainly: half transparent parts would show what lies behind them at every joint.</param>
    public void Draw(in Painter painter, Stance figure, RigAtlas atlas, Matrix3x2 toCanvas, SKPaint? paint)
    {
        var canvas = painter.Canvas;
        var before = canvas.TotalMatrix;
        var toPixels = toCanvas * before.ToPlane();
        if (painter.Plain is { } plain && paint == null) DrawParts(plain, figure, atlas, toPixels);
        else if (painter.Gpu == null) DrawThroughMemory(canvas, figure, atlas, toPixels, paint);
        else
        {
            if (paint != null) canvas.SaveLayer(Bounds(figure, toCanvas), paint);
            DrawTextures(canvas, figure, atlas, toPixels);
            if (paint != null) canvas.Restore();
        }
        canvas.SetMatrix(before);
    }

    public static void DrawShadow(SKCanvas canvas, Stance figure, Matrix3x2 toCanvas, float opacity)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = Shadow.WithAlpha((byte)(Shadow.Alpha * opacity)) };
        canvas.DrawOval(ShadowOf(figure, toCanvas), paint);
    }

    /// <summary>The oval on the ground.</summary>
    public static SKRect ShadowOf(Stance figure, Matrix3x2 toCanvas)
    {
        if (figure.Rig.Usual is not { } usual || figure.Rig.FindBone("hips") is not (>= 0 and var hips)) return default;
        float height = -figure.Joint(0).M32, near = height >= 0 ? 1 - Math.Clamp(height / 160, 0, .6f) : Math.Max(0, 1 + height / 160);     // below the ground he has none
        var middle = Vector2.Transform(new(figure.Joint(hips).M31, 0), toCanvas);
        var size = usual.Shadow * near * Math.Abs(toCanvas.M22);
        return new(middle.X - size.X, middle.Y - size.Y, middle.X + size.X, middle.Y + size.Y);
    }

    static void DrawTextures(SKCanvas canvas, Stance figure, RigAtlas atlas, Matrix3x2 toPixels)
    {
        foreach (short slot in figure.Order)
        {
            if (figure.Picture(slot) is not (>= 0 and var shown) || atlas.Find(shown, out var area) is not { } sheet) continue;
            canvas.SetMatrix((PlaceOf(figure, slot) * toPixels).ToSkia());
            canvas.DrawImage(sheet.TextureOn(atlas.Gpu!), area, Area(figure.Rig.Pictures[shown]), Smooth);
        }
    }

    void DrawThroughMemory(SKCanvas canvas, Stance figure, RigAtlas atlas, Matrix3x2 toPixels, SKPaint? paint)
    {
        var bounds = SKRectI.Ceiling(Bounds(figure, toPixels), true);
        if (!bounds.IntersectsWith(canvas.DeviceClipBounds)) return;
        bounds = SKRectI.Intersect(bounds, canvas.DeviceClipBounds);
        Clear(bounds.Size);
        DrawParts(new(pixels!, SKRectI.Create(bounds.Size)), figure, atlas, toPixels * Matrix3x2.CreateTranslation(-bounds.Left, -bounds.Top));
        canvas.ResetMatrix();
        canvas.DrawImage(image!, SKRect.Create(bounds.Width, bounds.Height), bounds, SKSamplingOptions.Default, paint);
    }

    static void DrawParts(PlainPixels target, Stance figure, RigAtlas atlas, Matrix3x2 toPixels)
    {
        foreach (short slot in figure.Order)
        {
            if (figure.Picture(slot) is not (>= 0 and var shown) || atlas.Find(shown, out var area) is not { } sheet) continue;
            var to = Area(figure.Rig.Pictures[shown]);
            var toPart = Matrix3x2.CreateTranslation(-area.Left, -area.Top) * Matrix3x2.CreateScale(to.Width / area.Width, to.Height / area.Height) * Matrix3x2.CreateTranslation(to.Left, to.Top);
            PartBlitter.Draw(target, sheet.Pixels, area, toPart * PlaceOf(figure, slot) * toPixels);
        }
    }

    /// <summary>Room for the next character, taken once for the largest.</summary>
    void Clear(SKSizeI size)
    {
        if (memory == null || memory.Width < size.Width || memory.Height < size.Height)
        {
            var info = new SKImageInfo(Math.Max(size.Width, memory?.Width ?? 0), Math.Max(size.Height, memory?.Height ?? 0));
            Dispose();
            memory = new(info);
            pixels = memory.PeekPixels();
            image = SKImage.FromPixels(pixels);
        }
        var all = pixels!.GetPixelSpan();
        int row = pixels.RowBytes;
        for (int y = 0; y < size.Height; y++) all.Slice(y * row, size.Width * 4).Clear();
    }

    /// <summary>What the character covers.</summary>
    public static SKRect Bounds(Stance figure, Matrix3x2 to)
    {
        var all = SKRect.Empty;
        for (int i = 0; i < figure.Rig.Slots.Length; i++)
        {
            if (figure.Picture(i) is not (>= 0 and var shown)) continue;
            var area = (PlaceOf(figure, i) * to).ToSkia().MapRect(Area(figure.Rig.Pictures[shown]));
            all = all.IsEmpty ? area : SKRect.Union(all, area);
        }
        return all;
    }

    static SKRect Area(RigPicture picture) => SKRect.Create(-picture.Pivot.X, -picture.Pivot.Y, picture.Size.Width, picture.Size.Height);

    static Matrix3x2 PlaceOf(Stance figure, int slotIndex)
    {
        var slot = figure.Rig.Slots[slotIndex];
        return new Matrix3x2(slot.Flip ? -1 : 1, 0, 0, 1, slot.Offset.X, slot.Offset.Y) * figure.Joint(slot.Bone);
    }

    public void Dispose()
    {
        image?.Dispose();
        pixels?.Dispose();
        memory?.Dispose();
    }
}
