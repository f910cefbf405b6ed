using System.Numerics;
using SkiaSharp;

namespace Pemko.Engine.Skeletons;

/// <summary>Draws a posed character, slot by slot from back to front.</summary>
static class FigurePainter
{
    static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);
    static readonly SKColor Shadow = new(0x2e, 0x4f, 0x7d, 0x24);

    /// <param name="toCanvas">From units of the character to those of the canvas as it is set now.</param>
    public static void Draw(SKCanvas canvas, Figure figure, RigAtlas atlas, Matrix3x2 toCanvas)
    {
        var (rig, pose, before) = (figure.Rig, figure.Pose, canvas.TotalMatrix);
        var toPixels = toCanvas * new Matrix3x2(before.ScaleX, before.SkewY, before.SkewX, before.ScaleY, before.TransX, before.TransY);
        foreach (short index in rig.Orders[pose.Order])
        {
            if (pose.Pictures[index] is not (>= 0 and var shown)) continue;
            canvas.SetMatrix(ToSkia(PlaceOf(figure, index) * toPixels));
            var picture = rig.Pictures[shown];
            var image = atlas.Find(shown, out var source);
            canvas.DrawImage(image, source, Area(picture), Smooth);
        }
        canvas.SetMatrix(before);
    }

    public static void DrawShadow(SKCanvas canvas, Figure figure, Matrix3x2 toCanvas, float opacity)
    {
        if (figure.Rig.FindBone("hips") is not (>= 0 and var hips)) return;
        float height = Math.Max(0, -figure.Joints[0].M32), near = 1 - Math.Clamp(height / 160, 0, .6f);
        var middle = Vector2.Transform(new(figure.Joints[hips].M31, 0), toCanvas);
        var size = new Vector2(86, 8) * near * Math.Abs(toCanvas.M22);
        using var paint = new SKPaint { IsAntialias = true, Color = Shadow.WithAlpha((byte)(Shadow.Alpha * opacity)) };
        canvas.DrawOval(middle.X, middle.Y, size.X, size.Y, paint);
    }

    /// <summary>What the character covers on the canvas.</summary>
    public static SKRect Bounds(Figure figure, Matrix3x2 toCanvas)
    {
        var all = SKRect.Empty;
        for (int i = 0; i < figure.Rig.Slots.Length; i++)
        {
            if (figure.Pose.Pictures[i] is not (>= 0 and var shown)) continue;
            var area = ToSkia(PlaceOf(figure, i) * toCanvas).MapRect(Area(figure.Rig.Pictures[shown]));
            all = all.IsEmpty ? area : SKRect.Union(all, area);
        }
        return all;
    }

    static SKRect Area(RigPicture picture) => SKRect.Create(-picture.Pivot.X, -picture.Pivot.Y, picture.Size.Width, picture.Size.Height);

    static Matrix3x2 PlaceOf(Figure figure, int slotIndex)
    {
        var slot = figure.Rig.Slots[slotIndex];
        return new Matrix3x2(slot.Flip ? -1 : 1, 0, 0, 1, slot.Offset.X, slot.Offset.Y) * figure.Joints[slot.Bone];
    }

    static SKMatrix ToSkia(Matrix3x2 m) => new(m.M11, m.M21, m.M31, m.M12, m.M22, m.M32, 0, 0, 1);
}
