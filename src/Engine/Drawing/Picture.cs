using System.Numerics;
using Pemko.Engine.Resources;
using Pemko.Engine.Resources.Pictures;
using Pemko.Engine.Resources.Preparing;
using Pemko.Engine.Scene;
using SkiaSharp;

namespace Pemko.Engine.Drawing;

/// <summary>
/// Shows a picture of the library, or pixels that the game writes, in the object's rectangle. Pictures with borders stretch only between these. An object
/// without a size gets that of its picture.
/// </summary>
public sealed partial class Picture : Graphic, IPrepares
{
    const int RestingFrames = 10;

    Ink? ink;
    PictureAsset? asset;
    SKMatrix lastMatrix;
    bool isTurned, isStill, rests;
    int stillFrames;
    long notedFrame = -1;
    Vector2 lastSize;
    Vector2 ownSize;        // that the object has from its picture
    string? sprite;

    /// <summary>Name of the picture: "ui/button-play".</summary>
    [ResourceName("Texture")]
    public string? Sprite
    {
        get => sprite;
        set
        {
            if (sprite == value) return;
            (sprite, asset) = (value, null);
            Adapt();
        }
    }

    /// <summary>The last part of the picture's name, by which rules and tables know it.</summary>
    public string SpriteName => sprite is null ? "" : sprite[(sprite.LastIndexOf('/') + 1)..];

    /// <summary>Shown instead of <see cref="Sprite"/>.</summary>
    public PixelTexture? Pixels
    {
        get;
        set
        {
            field = value;
            Adapt();
        }
    }

    /// <summary>
    /// The object's pivot lies where the picture was drawn around, whichever it shows: the hinge of a door, the feet of a chair. Templates write <c>pivot=joint</c>.
    /// </summary>
    public bool PivotsOnJoint
    {
        get;
        set
        {
            field = value;
            Adapt();
        }
    }

    /// <summary>Fits the picture into the rectangle without stretching it.</summary>
    public bool KeepProportions { get; set; }

    /// <summary>Covers the picture's own colours, as strongly as this colour is opaque; fully opaque it makes a silhouette.</summary>
    public Color Silhouette { get; set; } = Color.Clear;

    /// <summary>0 is grey, 1 the picture's own colours.</summary>
    public float Saturation { get; set; } = 1;

    PictureLibrary Library => World.Pictures;

    PictureAsset? Asset => asset ??= sprite is null or "" ? null : Library.Find(sprite);

    Vector2 PictureSize => Pixels is { } pixels ? new(pixels.Width, pixels.Height) : Asset is { } found ? new(found.Size.Width, found.Size.Height) : Vector2.Zero;

    void IPrepares.Prepare(Preparation ahead) => ahead.Picture(Sprite, Object.Size * CanvasZoom).Picture(Pattern);

    protected override void OnCreated() => Adapt();

    protected internal override void OnCopied(Component original) => ownSize = ((Picture)original).ownSize;

    /// <summary>On an object that nobody has given a size, each picture has its own.</summary>
    void Adapt()
    {
        if (Object is not { } o) return;
        if (o.SizeDelta == ownSize && o.AnchorMin == o.AnchorMax && PictureSize != Vector2.Zero) o.SizeDelta = ownSize = PictureSize;
        if (PivotsOnJoint && Asset is { } shown) o.Pivot = shown.Joint;
    }

    /// <summary>Gives the object the size of its picture.</summary>
    public void NativeSize()
    {
        if (PictureSize != Vector2.Zero) Object.Size = PictureSize;
    }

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

    bool IsThere => asset != null || Pixels != null || !string.IsNullOrEmpty(sprite) && Library.HasRead(sprite);

    /// <summary>
    /// Standing still or moving by whole pixels, as what scrolls does, a picture is drawn as sharp as it can be; turned, its edges need smoothing. A photo
    /// stops the world for a moment.
    /// </summary>
    void NotePlace(in SKMatrix matrix)
    {
        bool isPhoto = Library.Backstage.IsPatient;
        if (!isPhoto && notedFrame == Library.Frame) return;        // drawn in several parts
        isTurned = MathF.Abs(matrix.SkewX) > .0001f || MathF.Abs(matrix.SkewY) > .0001f;
        isStill = !isTurned && matrix.ScaleX > 0 && matrix.ScaleY > 0 && (isPhoto || matrix.IsWholePixelsFrom(lastMatrix));
        rests = isPhoto ? isStill : isStill && stillFrames >= RestingFrames;
        if (isPhoto) return;
        notedFrame = Library.Frame;
        if (!rests && !isTurned && matrix.ScaleX > 0 && matrix.ScaleY > 0) Library.Drafts++;
        stillFrames = isStill && Object.Size == lastSize ? stillFrames + 1 : 0;
        (lastMatrix, lastSize) = (matrix, Object.Size);
    }

    internal override bool IsSolid => asset is { IsOpaque: true, Borders.IsNone: true } && Pixels == null && !IsPartly && !KeepProportions && string.IsNullOrEmpty(Pattern);

    /// <summary>Nothing is changed but its place and its colours as a whole.</summary>
    bool IsPlain => Pixels == null && Silhouette.A == 0 && Saturation == 1 && !IsPartly && OutlineWidth <= 0 && string.IsNullOrEmpty(Pattern) && Asset is { Borders.IsNone: true, IsPanorama: false };

    SKRect Place(SKRect bounds)
    {
        if (!KeepProportions || bounds.Width <= 0 || bounds.Height <= 0) return bounds;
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
        if (IsPlain && painter.Plain is { } memory && Asset!.DrawInto(memory, painter, place, (SKColor)Tint.WithAlpha(opacity).ToSkia(), isTurned, isStill)) return;
        var paint = (ink ??= new()).For(Tint, Silhouette, Saturation, opacity, isTurned && Asset?.Borders.IsNone != false);
        if (Pixels is { } pixels) Library.Texture(pixels, painter.Gpu).Draw(painter.Canvas, place, paint);
        else Asset!.Draw(painter, place, paint, isStill, rests && painter.Gpu == null);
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

    protected override void OnDestroyed()
    {
        ink?.Dispose();
        outlineInk?.Dispose();
    }
}
