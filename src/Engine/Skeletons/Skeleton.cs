using System.Numerics;
using Pemko.Engine.Drawing;
using Pemko.Engine.Resources;
using Pemko.Engine.Resources.Preparing;
using Pemko.Engine.Resources.Templates;
using Pemko.Engine.Scene;
using Pemko.Engine.Sound;
using SkiaSharp;

namespace Pemko.Engine.Skeletons;

/// <summary>
/// A living character: a rig that plays animations by name, breathes, blinks and moves its mouth with its voice. The ground between its feet lies on the
/// object's pivot.
/// </summary>
public sealed partial class Skeleton : Graphic, IChecked, IPrepares
{
    Figure? figure;
    Vector2 lastPlace;
    bool isPosed;
    short?[] shown = [];

    /// <summary>The name of its rig: "pemko".</summary>
    [ResourceName("Skeletons", "rig.json")]
    public string Rig
    {
        get;
        set
        {
            if (field == value) return;
            (field, figure, playback, shown) = (value, null, null, []);
        }
    } = "";

    /// <summary>A set of pictures that it wears instead of the usual ones; empty for those.</summary>
    public string Skin
    {
        get;
        set
        {
            field = value;
            figure?.Wear(value);
        }
    } = "";

    /// <summary>How large it is drawn, apart from the scale of its object, which belongs to the game's rules.</summary>
    public float Size { get; set; } = 1;

    /// <summary>Looks to the other side.</summary>
    public bool Mirror { get; set; }

    /// <summary>A soft oval on the ground, which grows smaller while the character is in the air.</summary>
    public bool HasShadow { get; set; }

    /// <summary>What it speaks with now. While that sounds, the mouth moves with its loudness.</summary>
    public ILoudness? Voice { get; set; }

    /// <summary>Others speak with the same voice: only while his animation says that he speaks are the words his.</summary>
    public bool SharesVoice { get; set; }

    /// <summary>A point on the canvas that it follows with its head, whatever it is doing. None: it looks where its animations look.</summary>
    public Vector2? LooksAt { get; set; }

    Figure? Figure
    {
        get
        {
            if (figure != null || Library.Find(Rig) is not { } found) return figure;
            figure = new(found, Library.Chance);
            figure.Wear(Skin);
            if (shown.Length == 0) shown = new short?[found.Slots.Length];
            return figure;
        }
    }

    SkeletonLibrary Library => World.Skeletons;

    /// <summary>Puts a picture of the rig into a slot, whatever the animations show there. An empty name hides the slot; none gives it back to them.</summary>
    public void Show(string slot, string? picture)
    {
        if (Figure is not { } figure) return;
        isPosed = false;
        int index = figure.Rig.FindSlot(slot);
        if (index < 0 || !string.IsNullOrEmpty(picture) && !figure.Rig.HasPicture(picture))
            World.Log.ErrorOnce($"{Rig} can't show \"{picture}\" in \"{slot}\"");
        else shown[index] = picture == null ? null : figure.Rig.FindPicture(picture);
    }

    /// <summary>Gives every slot back to the animations.</summary>
    public void ShowUsual() => Array.Clear(shown);

    IEnumerable<string> IChecked.FindFaults()
    {
        if (Idle != "" && !Has(Idle)) yield return $"{Rig} can't do \"{Idle}\"";
    }

    void IPrepares.Prepare(Preparation ahead) => ahead.Character(Rig, Size * CanvasZoom, Idle);

    protected internal override void Draw(in Painter painter)
    {
        if (Posed() is not { } figure) return;
        if (Library.ArtOf(figure.Rig).At(painter.PixelScale * Size * figure.Rig.Scale, painter.Gpu) is not { } atlas) return;
        if (HasShadow) FigurePainter.DrawShadow(painter.Canvas, figure, OwnScale, painter.Opacity);
        bool isPlain = painter.Opacity >= 1 && Tint.WithAlpha(1) == Color.White;
        using var paint = isPlain ? null : WholePaint(painter.Opacity);
        Library.Painter.Draw(painter, figure, atlas, OwnScale, paint);
    }

    protected internal override void Describe(ref Appearance look)
    {
        if (Posed() is not { } figure)
        {
            look.Lives = true;
            return;
        }
        look.Add(Rig);
        look.Add((figure.Version, Size, Mirror, HasShadow));
        look.Area = FigurePainter.Bounds(figure, OwnScale);
        if (HasShadow) look.Area = SKRect.Union(look.Area, FigurePainter.ShadowOf(figure, OwnScale));
    }

    SKPaint WholePaint(float opacity)
    {
        using var tint = SKColorFilter.CreateBlendMode((SKColor)new SKColorF(Tint.R, Tint.G, Tint.B), SKBlendMode.Modulate);
        return new() { ColorF = SKColorF.Empty.WithAlpha(opacity), ColorFilter = tint };
    }

    /// <summary>Where a bone lies on the canvas: for effects at its hands, and for what is fixed to it. Never mirrored, so that letters stay readable.</summary>
    public Matrix3x2? PlaceOf(string bone)
    {
        if (Posed() is not { } figure || figure.Rig.FindBone(bone) is not (>= 0 and var index)) return null;
        var flip = Matrix3x2.CreateScale(1, -1);
        return Matrix3x2.CreateScale(Mirror ? -1 : 1, -1) * figure.Joint(index) * OwnScale * flip * Object.ToCanvas;
    }

    Matrix3x2 OwnScale => Matrix3x2.CreateScale(Mirror ? -Size : Size, Size) * Matrix3x2.CreateScale(figure!.Rig.Scale);

    /// <summary>Works out the pose when somebody looks, at most once a frame.</summary>
    Stance? Posed()
    {
        if (Figure is not { } figure || isPosed) return this.figure?.Stance;
        isPosed = true;
        figure.LooksAt = LooksAt is { } point ? ToOwn(point) : null;
        figure.Update(Playback, World.Clock.Now, shown, Carried(Size * figure.Rig.Scale), Voice, SharesVoice);
        figure.Stance.Take(figure.Pose, figure.Joints, Size * figure.Rig.Scale * CanvasZoom * World.View.PixelScale, World.Clock.FramePair);
        return figure.Stance;
    }

    Vector2? ToOwn(Vector2 canvas)
    {
        if (!Matrix3x2.Invert(OwnScale * Matrix3x2.CreateScale(1, -1) * Object.ToCanvas, out var inverse)) return null;
        return Vector2.Transform(canvas, inverse);
    }

    /// <summary>How far the object was moved on screen, in units of the character: ears and tail feel it.</summary>
    Vector2 Carried(float scale)
    {
        var (place, way) = (Object.ToCanvas.Translation, Object.ToCanvas.Translation - lastPlace);
        lastPlace = place;
        if (way == default || !Matrix3x2.Invert(Object.ToCanvas, out var inverse)) return default;
        way = Vector2.TransformNormal(way, inverse) / scale;
        return new(Mirror ? -way.X : way.X, -way.Y);
    }
}
