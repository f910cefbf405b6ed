using System.Numerics;
using Pemko.Engine.Scene;
using SkiaSharp;

namespace Pemko.Engine.Drawing;

/// <summary>
/// Without a graphics card nearly all of the game's work would be to draw again what looks the same. So each <see cref="Graphic"/> describes itself, and only
/// the parts of the window in which something has changed are drawn, each from the ground up.
/// </summary>
public sealed partial class Renderer
{
    /// <summary>After this many pictures the whole window is drawn, whatever has changed.</summary>
    const int MostInParts = 100;

    /// <summary>Pixels around a graphic, into which edges are smoothed and resting pictures moved.</summary>
    const int Margin = 2;

    /// <summary>Where the scene lies in the window.</summary>
    readonly record struct Setting(Vector2 Window, SKRect Viewport, Matrix3x2 ToPixels, Color Bars);

    readonly Changes changes = new();
    readonly Parts parts = new();
    readonly Backdrop backdrop = new();
    readonly List<int> seen = [];       // for each item of the list its number among the changes, or -1; empty when the whole is drawn without comparing
    Setting last;
    bool holdsLast;
    int inParts;

    /// <summary>Draws what looks different onto a canvas that still shows the last picture.</summary>
    /// <param name="isKept">False when it has lost that: everything is drawn.</param>
    /// <returns>The parts that are new, in pixels; none while something new isn't ready, as in <see cref="Draw(SKCanvas, GRRecordingContext?)"/>.</returns>
    public IReadOnlyList<SKRectI> DrawChanges(SKCanvas canvas, bool isKept = true)
    {
        holdsLast &= isKept;
        parts.Clear();
        if (!DrawWhenReady(canvas, null, onlyChanges: true)) parts.Clear();
        return parts.All;
    }

    void DrawParts(SKCanvas canvas)
    {
        list.Update();
        var (place, window) = (Place(), canvas.DeviceClipBounds);
        bool isKept = holdsLast && place == last;
        (last, holdsLast) = (place, false);         // until all of it is drawn
        parts.Clear();
        Compare(place.ToPixels, window);
        if (!isKept || ++inParts > MostInParts)
        {
            parts.Clear();
            parts.Add(window);
            inParts = 0;
        }
        KeepBackdrop(canvas, place, isKept);
        foreach (var part in parts.All)
        {
            canvas.Save();
            canvas.ResetMatrix();
            canvas.ClipRect(part);
            DrawWindow(canvas, null, place);
            canvas.Restore();
        }
        if (inParts == 0) world.Pictures.WholeFrame = world.Pictures.Frame;
        holdsLast = !backstage.IsMissing;
    }

    void KeepBackdrop(SKCanvas canvas, in Setting place, bool isKept)
    {
        if (backdrop.Watch(isKept ? CountStill() : 0) is not { } count || canvas.Surface?.PeekPixels() is not { } window) return;
        long drafts = world.Pictures.Drafts;
        using (window) DrawWindow(backdrop.Begin(window.Info), null, place, count);
        if (world.Pictures.Drafts == drafts && !backstage.IsMissing) backdrop.Keep(count);
        else backdrop.Forget();
    }

    /// <summary>Begins a part of the picture with what is kept of it.</summary>
    /// <param name="first">What lies below it isn't seen there.</param>
    /// <returns>What is still to be drawn.</returns>
    int CopyBackdrop(int first)
    {
        if (!IsCompared || inParts == 0 || backdrop.Count == 0 || plain is not { } part || FirstAbove(backdrop.Count) is var above && above <= first) return first;
        backdrop.CopyTo(part);
        return above;
    }

    int FirstAbove(int count)
    {
        int i = 0;
        while (i < seen.Count && seen[i] < count) i++;
        return i;
    }

    /// <summary>What is faded or cut out together is drawn together.</summary>
    int CountStill()
    {
        int still = changes.CountStill();
        for (int i = 0; i < seen.Count && seen[i] < still; i++)
            if (seen[i] >= 0 && HasLayer(list.Items[i].Clip)) return seen[i];
        return still;
    }

    bool HasLayer(int clip)
    {
        for (; clip >= 0; clip = list.Clip(clip).Outer)
            if (list.Clip(clip).Clip.HasLayer) return true;
        return false;
    }

    void Compare(in Matrix3x2 toPixels, SKRectI window)
    {
        changes.Begin();
        seen.Clear();
        int first = FirstSeen(window, toPixels, list.Items.Count);
        for (int i = 0; i < list.Items.Count; i++) seen.Add(i < first ? -1 : Note(list.Items[i], toPixels, window));
        changes.Find(parts);
    }

    /// <returns>Its number among the changes, or -1 when nothing of it is in the window.</returns>
    int Note(in DisplayList.Item item, in Matrix3x2 toPixels, SKRectI window)
    {
        var (graphic, o, opacity) = (item.Graphic, item.Graphic.Object, item.Opacity * item.Graphic.Opacity);
        var matrix = MatrixOf(o, list.Zoom(item.Zoom) * toPixels);
        if (opacity <= 0 || ScaleOf(matrix) <= 0) return -1;
        var look = new Appearance { Area = BoundsOf(o) };
        Describe(graphic, ref look);
        var place = PlaceOf(look.Area, matrix, window);
        if (place.IsEmpty) return -1;
        AddPlace(o, matrix, ref look);
        look.Add(opacity);
        look.Add(graphic.Tint);
        for (int clip = item.Clip; clip >= 0; clip = list.Clip(clip).Outer)
        {
            var (above, mask, _, zoom) = list.Clip(clip);
            var maskMatrix = MatrixOf(above, list.Zoom(zoom) * toPixels);
            AddPlace(above, maskMatrix, ref look);
            mask.Describe(ref look);
            if (mask is Mask) place = SKRectI.Intersect(place, PlaceOf(BoundsOf(above), maskMatrix, window, margin: 0));
        }
        if (place.IsEmpty) return -1;
        return changes.Add(graphic, look.Sum, place, look.Lives);
    }

    /// <summary>One that fails fails again when it is drawn, and that is told.</summary>
    static void Describe(Graphic graphic, ref Appearance look)
    {
        try { graphic.Describe(ref look); }
        catch (Exception) { (look.Lives, look.Area) = (true, Appearance.Anywhere); }
    }

    static void AddPlace(SceneObject o, in Matrix3x2 matrix, ref Appearance look)
    {
        look.Add(matrix);
        look.Add(o.Size);
        look.Add(o.Pivot);
    }

    static SKRectI PlaceOf(SKRect area, in Matrix3x2 matrix, SKRectI window, int margin = Margin)
    {
        if (area == default) return default;
        var pixels = matrix.ToSkia().MapRect(area);
        if (!float.IsFinite(pixels.Left + pixels.Top + pixels.Right + pixels.Bottom)) return window;
        pixels = SKRect.Intersect(SKRect.Inflate(pixels, margin, margin), window);
        return SKRectI.Ceiling(pixels, true);
    }

    bool IsCompared => seen.Count > 0;

    bool IsIn(SKRectI part, int item) => !IsCompared || seen[item] >= 0 && changes.PlaceOf(seen[item]).IntersectsWith(part);

    void LeaveOpen(int item)
    {
        if (IsCompared) changes.LeaveOpen(seen[item]);
    }
}
