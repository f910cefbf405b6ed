using System.Numerics;
using Pemko.Engine.Resources;
using Pemko.Engine.Resources.Pictures;
using Pemko.Engine.Resources.Preparing;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Drawing;

/// <summary>
/// Shows a picture of the library, or pixels that the game writes, in the object's rectangle. Pictures with borders stretch only between these. An object
/// without a size gets that of its picture.
/// </summary>
public sealed partial class Picture : Graphic, IPrepares
{
    Ink? ink;
    PictureAsset? asset;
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

    protected override void OnDestroyed()
    {
        ink?.Dispose();
        outlineInk?.Dispose();
    }
}
