using System.Numerics;
using Pemko.Engine.Resources.Pictures;
using SkiaSharp;

namespace Pemko.Engine.Drawing;

/// <summary>How it comes onto the canvas: sharp where it rests, quickly where it moves.</summary>
public sealed partial class Picture
{
    const int FramesBeforeJoining = 10;

    SKMatrix lastMatrix;
    bool isTurned, hasStayed, isStill;
    int framesAtOneSize;
    long notedFrame = -1;
    Vector2 lastSize;

    protected internal override void Draw(in Painter painter)
    {
        if (painter.Canvas.QuickReject(painter.Bounds) || !IsThere || PictureSize == Vector2.Zero) return;
        if (IsPartly && FillAmount <= 0) return;
        NotePlace(painter.Canvas.TotalMatrix);
        var place = Place(painter.Bounds);
        if (IsPartly) BeginFill(painter.Canvas, place);
        if (OutlineWidth > 0) DrawOutlined(painter, place);
        else DrawInside(painter, place, painter.Opacity);
        if (IsPartly) painter.Canvas.Restore();
    }

    bool HasRoom => Object.Size is { X: > 0, Y: > 0 };

    bool IsThere => HasRoom && (asset != null || Pixels != null || !string.IsNullOrEmpty(sprite) && Library.HasRead(sprite));

    /// <summary>
    /// Standing still or moving by whole pixels, as what scrolls does, a picture is drawn as sharp as it can be; turned, its edges need smoothing. A photo
    /// stops the world for a moment.
    /// </summary>
    void NotePlace(in SKMatrix matrix)
    {
        bool isPhoto = Library.Backstage.IsPatient;
        if (!isPhoto && notedFrame == Library.Frame) return;        // drawn in several parts
        isTurned = MathF.Abs(matrix.SkewX) > .0001f || MathF.Abs(matrix.SkewY) > .0001f;
        bool isUpright = !isTurned && matrix.ScaleX > 0 && matrix.ScaleY > 0;
        bool isNew = lastMatrix.ScaleX == 0;         // where nobody has seen it yet, it hasn't moved
        bool stays = isNew || matrix.IsWholePixelsFrom(lastMatrix);
        // what creeps moves in every second frame only, and would be sharp in those between
        isStill = isUpright && (isPhoto || stays && (hasStayed || isNew));
        if (isPhoto) return;
        if (isUpright && !isStill) Library.Drafts++;
        framesAtOneSize = Object.Size == lastSize ? framesAtOneSize + 1 : 0;
        (hasStayed, lastMatrix, lastSize, notedFrame) = (stays, matrix, Object.Size, Library.Frame);
    }

    internal override bool IsSolid => HasRoom && asset is { IsOpaque: true, Borders.IsNone: true } && Pixels == null && !IsPartly && !KeepProportions && string.IsNullOrEmpty(Pattern);

    /// <summary>Nothing is changed but its place and its colours as a whole.</summary>
    bool IsPlain => Pixels == null && Silhouette.A == 0 && Saturation == 1 && !IsPartly && OutlineWidth <= 0 && string.IsNullOrEmpty(Pattern);

    SKRect Place(SKRect bounds)
    {
        if (!KeepProportions) return bounds;
        var (width, height) = (bounds.Width / PictureSize.X, bounds.Height / PictureSize.Y);
        var (x, y) = (MathF.Min(1, height / width), MathF.Min(1, width / height));
        return new(bounds.Left * x, bounds.Top * y, bounds.Right * x, bounds.Bottom * y);
    }

    void DrawInside(in Painter painter, SKRect place, float opacity)
    {
        if (string.IsNullOrEmpty(Pattern)) DrawPicture(painter, place, opacity);
        else DrawPatterned(painter, place, opacity);
    }

    void DrawPicture(in Painter painter, SKRect place, float opacity)
    {
        var shown = Asset is { Borders.IsNone: false } pieced ? Joined(pieced, painter, place) : Asset;
        var color = (SKColor)Tint.WithAlpha(opacity).ToSkia();
        if (IsPlain && painter.Plain is { } memory && shown is { Borders.IsNone: true, IsPanorama: false }
            && shown.DrawInto(memory, painter, place, color, isTurned || shown != Asset, isStill)) return;
        var paint = IsPlain && !isTurned && color == SKColors.White ? null : (ink ??= new()).For(Tint, Silhouette, Saturation, opacity, isTurned && shown?.Borders.IsNone != false);
        if (Pixels is { } pixels) Library.Texture(pixels, painter.Gpu).Draw(painter.Canvas, place, paint);
        else shown!.Draw(painter, place, paint, isStill);
    }

    /// <summary>A picture with borders is put together from nine pieces. One that keeps its size for a while is worth being drawn as a whole.</summary>
    PictureAsset Joined(PictureAsset pieced, in Painter painter, SKRect place)
    {
        if (framesAtOneSize >= FramesBeforeJoining || Library.Backstage.IsPatient)
        {
            if (pieced.Stretched(place.Size) is not { } whole) return pieced;
            if (whole.IsReadyAt(painter.PixelScale)) return whole;
        }
        pieced.TellDraft();
        return pieced;
    }

    protected internal override void Describe(ref Appearance look)
    {
        if (Pixels == null && string.IsNullOrEmpty(sprite)) look.Area = default;
        look.Lives = Pixels == null && asset == null;       // it hasn't come yet
        if (OutlineWidth > 0)
        {
            float rim = OutlineWidth + MathF.Max(1, look.Lives ? 1 : look.Area.Width / PictureSize.X);      // it is rounded to half a pixel of the picture
            look.Area = SKRect.Inflate(look.Area, rim, rim);
        }
        look.Add(sprite);
        look.Add(Pixels?.Version ?? 0);
        look.Add(Pixels?.Smooth == true);
        look.Add(Pattern);
        look.Add(Silhouette);
        look.Add(OutlineColor);
        look.Add(new Vector3(Saturation, OutlineWidth, FillAmount));
        look.Add(((int)Fill, (int)FillFrom));
        look.Add(Clockwise);
        look.Add(KeepProportions);
    }
}
