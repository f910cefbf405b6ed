using System.Numerics;
using System.Runtime.CompilerServices;

namespace Pemko.Engine.Scene;

/// <summary>
/// The rectangle of an object, in canvas units; y grows upwards, rotation is in degrees counter-clockwise. The corners hang on two anchors in the
/// parent's rectangle (0,0 lower left, 1,1 upper right); the pivot is the point that is placed, turned and scaled around.
/// </summary>
public sealed partial class SceneObject
{
    /// <summary>One world unit in canvas units. Offsets of fingers, hands and thrown things are world units.</summary>
    public const float UnitsPerWorldUnit = 64;

    static readonly Vector2 Middle = new(.5f, .5f);

    Vector2 anchorMin = Middle, anchorMax = Middle, pivot = Middle, anchoredPosition, sizeDelta, scale = Vector2.One;
    float rotation;
    bool stale = true;                  // what is below was not worked out since something moved; then so are all children
    Vector2 size, localPosition;
    Matrix3x2 toCanvas = Matrix3x2.Identity;

    public Vector2 AnchorMin { get => anchorMin; set => Set(ref anchorMin, value, resizes: true); }
    public Vector2 AnchorMax { get => anchorMax; set => Set(ref anchorMax, value, resizes: true); }
    public Vector2 Pivot { get => pivot; set => Set(ref pivot, value); }
    public Vector2 AnchoredPosition { get => anchoredPosition; set => Set(ref anchoredPosition, value); }

    /// <summary>Width and height beyond the distance of the anchors.</summary>
    public Vector2 SizeDelta { get => sizeDelta; set => Set(ref sizeDelta, value, resizes: true); }

    /// <summary>Negative values mirror.</summary>
    public Vector2 Scale { get => scale; set => Set(ref scale, value); }

    public float Rotation
    {
        get => rotation;
        set
        {
            if (rotation == value || !IsFinite(new(value, 0), nameof(Rotation))) return;
            rotation = value;
            MarkMoved();
        }
    }

    /// <summary>Kept for the game's rules; order of drawing follows the tree.</summary>
    public float Depth { get; set; }

    /// <summary>The lower left corner, seen from the lower left anchor.</summary>
    public Vector2 OffsetMin
    {
        get => anchoredPosition - pivot * sizeDelta;
        set => SetOffsets(value, OffsetMax);
    }

    /// <summary>The upper right corner, seen from the upper right anchor.</summary>
    public Vector2 OffsetMax
    {
        get => anchoredPosition + (Vector2.One - pivot) * sizeDelta;
        set => SetOffsets(OffsetMin, value);
    }

    public Vector2 Size
    {
        get
        {
            WorkOut();
            return size;
        }
        set => SizeDelta = value - (anchorMax - anchorMin) * (parent?.Size ?? Vector2.Zero);
    }

    /// <summary>The pivot, seen from the parent's pivot.</summary>
    public Vector2 LocalPosition
    {
        get
        {
            WorkOut();
            return localPosition;
        }
        set => AnchoredPosition += value - LocalPosition;
    }

    /// <summary>It and all below it are drawn at the nearest whole pixel, as what scrolls should be: so pictures stay sharp while it moves, and take half the time.</summary>
    public bool MovesByPixels { get; set; }

    /// <summary>The pivot in world units, seen from the middle of the screen.</summary>
    public Vector2 Position
    {
        get => ToCanvas.Translation / UnitsPerWorldUnit;
        set => CanvasPosition = value * UnitsPerWorldUnit;
    }

    /// <summary>The pivot in canvas units, seen from the middle of the screen.</summary>
    public Vector2 CanvasPosition
    {
        get => ToCanvas.Translation;
        set => LocalPosition = Vector2.Transform(value, Inverse(parent?.ToCanvas ?? Matrix3x2.Identity));
    }

    /// <summary>From the object's own units, counted from the pivot, to canvas units, counted from the middle of the screen.</summary>
    public Matrix3x2 ToCanvas
    {
        get
        {
            WorkOut();
            return toCanvas;
        }
    }

    public Vector2 FromCanvas(Vector2 point) => Vector2.Transform(point, Inverse(ToCanvas));

    /// <summary>It or something above it has scale 0, so no point of the canvas lies in it.</summary>
    internal bool IsFlat => ToCanvas.GetDeterminant() == 0;

    /// <summary>The middle of the rectangle, wherever its pivot is, in canvas units from the middle of the screen.</summary>
    public Vector2 CanvasMiddle => Vector2.Transform(LowerLeft + Size / 2, ToCanvas);

    /// <summary>Lower left corner of the rectangle, seen from the pivot.</summary>
    public Vector2 LowerLeft => -pivot * Size;

    public bool Contains(Vector2 local)
    {
        var corner = local - LowerLeft;
        return corner.X >= 0 && corner.Y >= 0 && corner.X <= size.X && corner.Y <= size.Y;
    }

    /// <summary>The upright rectangle on the canvas around one that is given in the object's own units.</summary>
    internal (Vector2 Min, Vector2 Max) Bounds(Vector2 from, Vector2 to)
    {
        var middle = Vector2.Transform((from + to) / 2, ToCanvas);
        var half = (to - from) / 2;
        var reach = Vector2.Abs(Vector2.TransformNormal(new(half.X, 0), ToCanvas)) + Vector2.Abs(Vector2.TransformNormal(new(0, half.Y), ToCanvas));
        return (middle - reach, middle + reach);
    }

    /// <summary>Fills the parent.</summary>
    public void Stretch()
    {
        (AnchorMin, AnchorMax) = (Vector2.Zero, Vector2.One);
        (SizeDelta, AnchoredPosition) = (Vector2.Zero, Vector2.Zero);
    }

    internal void MarkMoved()
    {
        if (stale) return;
        stale = true;
        foreach (var child in children) child.MarkMoved();
    }

    void Set(ref Vector2 field, Vector2 value, bool resizes = false, [CallerMemberName] string name = "")
    {
        if (field == value || !IsFinite(value, name)) return;
        field = value;
        MarkMoved();
        if (resizes) AskForRoom();
    }

    /// <summary>A division by zero somewhere must not take the object, and all below it, out of the world for good.</summary>
    bool IsFinite(Vector2 value, string name)
    {
        if (float.IsFinite(value.X) && float.IsFinite(value.Y)) return true;
        World.Log.ErrorOnce($"{Path}: {name} can't be {value}");
        return false;
    }

    void SetOffsets(Vector2 min, Vector2 max)
    {
        SizeDelta = max - min;
        AnchoredPosition = min + pivot * sizeDelta;
    }

    void WorkOut()
    {
        if (!stale) return;
        if (parent == null) size = sizeDelta;
        else
        {
            parent.WorkOut();
            size = sizeDelta + (anchorMax - anchorMin) * parent.size;
            localPosition = anchoredPosition + parent.size * (anchorMin + (anchorMax - anchorMin) * pivot - parent.pivot);
            toCanvas = Matrix3x2.CreateScale(scale) * Matrix3x2.CreateRotation(rotation * MathF.PI / 180) * Matrix3x2.CreateTranslation(localPosition) * parent.toCanvas;
        }
        stale = false;
    }

    /// <summary>Takes the place, turn and size that the matrix describes, as far as a rectangle can (it can't lean).</summary>
    internal void Place(Matrix3x2 place)
    {
        if (parent!.IsFlat)         // it will grow with its parent, from the point that this is now
        {
            LocalPosition = Vector2.Zero;
            return;
        }
        var local = place * Inverse(parent.ToCanvas);
        var (x, y) = (new Vector2(local.M11, local.M12), new Vector2(local.M21, local.M22));
        bool mirrored = local.GetDeterminant() < 0, leftwards = mirrored && scale.X < 0;
        if (leftwards) x = -x;
        var across = x != Vector2.Zero ? x : new(y.Y, -y.X);
        if (across != Vector2.Zero) Rotation = MathF.Atan2(across.Y, across.X) * 180 / MathF.PI;      // of scale 0 it keeps its turn
        Scale = new(leftwards ? -x.Length() : x.Length(), mirrored && !leftwards ? -y.Length() : y.Length());
        LocalPosition = local.Translation;
    }

    static Matrix3x2 Inverse(Matrix3x2 matrix) => Matrix3x2.Invert(matrix, out var inverse) ? inverse : default;
}
