using System.Numerics;
using Pemko.Engine.Resources.Preparing;
using Pemko.Engine.Scene;
using SkiaSharp;

namespace Pemko.Engine.Drawing;

/// <summary>Draws the scene onto any surface: the window's, or a plain one for tests and pictures of screens.</summary>
public sealed partial class Renderer(World world)
{
    /// <summary>What isn't ready within these frames is left out after all.</summary>
    const int MostLateFrames = 60;

    /// <summary>Milliseconds that a frame can spare for pictures that were not prepared.</summary>
    const int Spare = 8;

    const float Rounding = .01f;

    /// <summary>What is drawn on, and how the scene lies there.</summary>
    readonly record struct Sheet(SKCanvas Canvas, GRRecordingContext? Gpu, Matrix3x2 ToPixels);

    readonly Backstage backstage = world.Service<Backstage>();
    readonly DisplayList list = world.Service<DisplayList>();
    readonly List<int> open = [], wanted = [];      // clips from the outermost inwards

    /// <summary>What shows beside the game when the window is wider or squarer than it can fill.</summary>
    public Color Bars { get; set; } = Color.Parse("#3f2820");

    /// <summary>In a window. There a picture may come a moment late, but the game never stands still; elsewhere each one is complete.</summary>
    public bool IsWatched { get => backstage.IsWatched; set => backstage.IsWatched = value; }

    int lateFrames;
    PlainPixels? plain, plainInClip;

    /// <summary>Draws what the window shows.</summary>
    /// <returns>False while something new isn't ready: then the window keeps its last picture, so that a screen comes as a whole and the game never stands still.</returns>
    public bool Draw(SKCanvas canvas, GRRecordingContext? gpu = null)
    {
        holdsLast = false;
        return DrawWhenReady(canvas, gpu, onlyChanges: false);
    }

    bool DrawWhenReady(SKCanvas canvas, GRRecordingContext? gpu, bool onlyChanges)
    {
        bool isWhole = false;
        for (int attempt = 0; attempt < 2 && !isWhole; attempt++)
        {
            bool isLate = lateFrames >= MostLateFrames;
            if (!backstage.CatchUp(Spare) && !isLate) break;
            backstage.BeginPicture();
            if (onlyChanges) DrawParts(canvas);
            else DrawWhole(canvas, gpu);
            isWhole = !backstage.IsMissing || isLate;
        }
        if (!isWhole) lateFrames++;
        else if (!backstage.IsMissing) lateFrames = 0;
        return isWhole;
    }

    void DrawWhole(SKCanvas canvas, GRRecordingContext? gpu)
    {
        list.Update();
        seen.Clear();
        DrawWindow(canvas, gpu, Place());
        world.Pictures.WholeFrame = world.Pictures.Frame;
    }

    /// <summary>As far as the canvas takes it: it may be cut down to a part.</summary>
    /// <param name="count">Only this many graphics from the back.</param>
    void DrawWindow(SKCanvas canvas, GRRecordingContext? gpu, in Setting place, int? count = null)
    {
        int saved = canvas.Save();
        canvas.ResetMatrix();
        if (place.Viewport != SKRect.Create(place.Window.X, place.Window.Y))
        {
            canvas.Clear(place.Bars.ToSkia());
            canvas.ClipRect(place.Viewport);
        }
        try { DrawItems(new(canvas, gpu, place.ToPixels), count, place.Bars); }
        finally { canvas.RestoreToCount(saved); }
    }

    Setting Place()
    {
        var view = world.View;
        var (half, middle) = (view.ViewportPixels / 2, view.PixelMiddle);
        return new(view.PixelSize, new(middle.X - half.X, middle.Y - half.Y, middle.X + half.X, middle.Y + half.Y), Matrix3x2.CreateScale(view.PixelScale, -view.PixelScale) * Matrix3x2.CreateTranslation(middle), Bars);
    }

    /// <param name="ground">Lies below everything. None on a canvas that is empty.</param>
    void DrawItems(in Sheet sheet, int? count = null, Color? ground = null)
    {
        var canvas = sheet.Canvas;
        plainInClip = plain = sheet.Gpu == null ? PlainPixels.Of(canvas) : null;
        try
        {
            var part = canvas.DeviceClipBounds;
            int end = count is { } few ? FirstAbove(few) : list.Items.Count, first = FirstSeen(part, sheet.ToPixels, end);
            if (count == null) first = CopyBackdrop(first);
            if (ground is { } color && (first == 0 || sheet.Gpu != null)) canvas.Clear(color.ToSkia());      // memory is written only where it shows; a card is quicker when it needn't keep the last picture
            for (int i = first; i < end; i++)
            {
                if (!IsIn(part, i)) continue;
                SetClips(list.Items[i].Clip, sheet);
                long drafts = world.Pictures.Drafts;
                DrawItem(list.Items[i], sheet);
                if (world.Pictures.Drafts != drafts) LeaveOpen(i);
            }
            SetClips(-1, sheet);
        }
        finally
        {
            open.Clear();
            plain?.Dispose();
        }
    }

    /// <summary>What lies below a picture that covers everything needn't be drawn.</summary>
    int FirstSeen(SKRect window, Matrix3x2 toPixels, int end)
    {
        for (int i = end - 1; i > 0; i--)
        {
            var (item, graphic) = (list.Items[i], list.Items[i].Graphic);
            if (graphic.IsSolid && item.Opacity * graphic.Opacity >= 1 && Covers(graphic.Object, item.Zoom, window, toPixels, Rounding) && IsWhole(item.Clip, window, toPixels)) return i;
        }
        return 0;
    }

    /// <summary>Nothing of the window is cut off. An upright mask cuts at the nearest whole pixel.</summary>
    bool IsWhole(int clip, SKRect window, in Matrix3x2 toPixels)
    {
        for (; clip >= 0; clip = list.Clip(clip).Outer)
        {
            var (o, mask, _, zoom) = list.Clip(clip);
            if (mask is not Mask { Corner: <= 0 } || !Covers(o, zoom, window, toPixels, .5f - Rounding)) return false;
        }
        return true;
    }

    /// <param name="gap">This many pixels may be missing at each edge.</param>
    bool Covers(SceneObject o, int zoom, SKRect window, in Matrix3x2 toPixels, float gap)
    {
        var matrix = MatrixOf(o, list.Zoom(zoom) * toPixels).ToSkia();
        return matrix is { SkewX: 0, SkewY: 0 } && matrix.MapRect(BoundsOf(o)).Contains(SKRect.Inflate(window, -gap, -gap));
    }

    void DrawItem(in DisplayList.Item item, in Sheet sheet)
    {
        var (graphic, opacity) = (item.Graphic, item.Opacity * item.Graphic.Opacity);
        if (opacity <= 0) return;
        var painter = PainterFor(graphic.Object, opacity, item.Zoom, sheet);
        if (painter.PixelScale <= 0) return;
        int saved = sheet.Canvas.SaveCount;
        try { graphic.Draw(painter); }
        catch (Exception error)
        {
            sheet.Canvas.RestoreToCount(saved);
            world.Log.ErrorOnce($"{graphic.Object.Path}: {graphic.GetType().Name} can't be drawn: {error}");
        }
    }

    Painter PainterFor(SceneObject o, float opacity, int zoom, in Sheet sheet)
    {
        var matrix = MatrixOf(o, list.Zoom(zoom) * sheet.ToPixels);
        sheet.Canvas.SetMatrix(matrix.ToSkia());
        return new()
        {
            Canvas = sheet.Canvas,
            Gpu = sheet.Gpu,
            Plain = plainInClip,
            Opacity = opacity,
            Bounds = BoundsOf(o),
            PixelScale = ScaleOf(matrix),
        };
    }

    /// <summary>From the object's units, y downwards, to pixels.</summary>
    static Matrix3x2 MatrixOf(SceneObject o, in Matrix3x2 toPixels) => Matrix3x2.CreateScale(1, -1) * o.ToCanvas * toPixels;

    static SKRect BoundsOf(SceneObject o) => SKRect.Create(-o.Pivot.X * o.Size.X, (o.Pivot.Y - 1) * o.Size.Y, o.Size.X, o.Size.Y);

    /// <summary>That of the longer side: a card that turns over, or a page, needs no picture of its own for every width.</summary>
    static float ScaleOf(in Matrix3x2 matrix) =>
        matrix.GetDeterminant() == 0 ? 0 : MathF.Max(new Vector2(matrix.M11, matrix.M12).Length(), new Vector2(matrix.M21, matrix.M22).Length());

    /// <summary>Closes the clips that no longer hold and opens those that are new for the next graphic.</summary>
    void SetClips(int innermost, in Sheet sheet)
    {
        wanted.Clear();
        for (int clip = innermost; clip >= 0; clip = list.Clip(clip).Outer) wanted.Insert(0, clip);
        int same = 0;
        while (same < open.Count && same < wanted.Count && open[same] == wanted[same]) same++;
        if (same == open.Count && same == wanted.Count) return;
        for (int i = open.Count - 1; i >= same; i--)
        {
            var (o, clip, _, zoom) = list.Clip(open[i]);
            clip.End(PainterFor(o, 1, zoom, sheet));
            open.RemoveAt(i);
        }
        for (int i = same; i < wanted.Count; i++)
        {
            var (o, clip, _, zoom) = list.Clip(wanted[i]);
            clip.Begin(PainterFor(o, 1, zoom, sheet));
            open.Add(wanted[i]);
        }
        plainInClip = open.Count == 0 ? plain : open.Exists(clip => list.Clip(clip).Clip.HasLayer) ? null : plain?.In(sheet.Canvas);
    }
}
