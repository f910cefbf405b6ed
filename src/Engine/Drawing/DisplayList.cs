using System.Numerics;
using System.Runtime.InteropServices;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Drawing;

/// <summary>All that is seen now, from back to front. Drawing and hits both go by it.</summary>
public sealed class DisplayList(World world)
{
    /// <summary>What a part of the tree hands down to its children.</summary>
    /// <param name="Receives">The canvas that this lies on can be touched.</param>
    /// <param name="Whole">How strongly groups show that fade as one; what leaves their masks fades by itself.</param>
    readonly record struct Surroundings(int Order, float Opacity, bool Touchable, bool Receives, int Clip, int Zoom, float Whole = 1);

    readonly record struct ClipEntry(SceneObject Object, IMask Clip, int Outer, int Zoom);

    internal readonly record struct Item(Graphic Graphic, int Order, int Place, float Opacity, bool Touchable, int Clip, int Zoom);

    static readonly Comparison<Item> backToFront = static (a, b) => a.Order != b.Order ? a.Order.CompareTo(b.Order) : a.Place.CompareTo(b.Place);

    readonly List<Item> items = [];
    readonly List<ClipEntry> clips = [];
    readonly List<Matrix3x2> zooms = [];        // from canvas to canvas, outer ones included
    bool mixed;         // some object has an order of its own
    long seenTree = -1;

    internal List<Item> Items => items;

    /// <summary>Everything under a point of the canvas that takes touches, topmost first.</summary>
    public void Hit(Vector2 canvasPoint, List<Graphic> found)
    {
        if (seenTree != world.TreeVersion) Update();
        found.Clear();
        for (int i = items.Count - 1; i >= 0; i--)
        {
            var (graphic, o) = (items[i].Graphic, items[i].Graphic.Object);
            if (!items[i].Touchable || !graphic.TakesTouches || o.IsFlat || !graphic.Contains(o.FromCanvas(canvasPoint))) continue;
            if (IsInside(items[i].Clip, canvasPoint)) found.Add(graphic);
        }
    }

    internal void Update()
    {
        Update(world.Root);
        seenTree = world.TreeVersion;
    }

    /// <summary>Only an object and all below it, as if nothing were around them.</summary>
    internal void Update(SceneObject top)
    {
        seenTree = -1;
        items.Clear();
        clips.Clear();
        zooms.Clear();
        mixed = false;
        Visit(top, new(0, 1, true, true, -1, -1));
        if (mixed) items.Sort(backToFront);
    }

    internal (SceneObject Object, IMask Clip, int Outer, int Zoom) Clip(int index) => (clips[index].Object, clips[index].Clip, clips[index].Outer, clips[index].Zoom);

    internal Matrix3x2 Zoom(int index) => index < 0 ? Matrix3x2.Identity : zooms[index];

    void Visit(SceneObject o, Surroundings around)
    {
        if (!o.ActiveInScene) return;
        var components = o.Components;
        bool isLayer = false;
        if (o.MovesByPixels) around = around with { Zoom = AddStep(o, around.Zoom) };
        if (components.Count > 0 && !Apply(o, components, ref around, ref isLayer)) return;
        if (isLayer) AddLayer(o, around);
        else AddAll(o, around);
    }

    /// <summary>A layer is sorted within itself; seen from outside all of it has one order.</summary>
    void AddLayer(SceneObject o, in Surroundings around)
    {
        int first = items.Count;
        bool mixedAround = mixed;
        mixed = false;
        AddAll(o, around with { Order = 0 });
        if (mixed) CollectionsMarshal.AsSpan(items)[first..].Sort(backToFront);
        if (mixed || around.Order != 0)
            for (int i = first; i < items.Count; i++) items[i] = items[i] with { Order = around.Order, Place = i };
        mixed = mixedAround;
    }

    void AddAll(SceneObject o, in Surroundings around)
    {
        var components = o.Components;
        for (int i = 0; i < components.Count; i++)
            if (components[i] is Graphic { IsRunning: true } graphic)
                items.Add(new(graphic, around.Order, items.Count, graphic.IsClipped ? around.Opacity : around.Opacity * around.Whole, around.Touchable && around.Receives, ClipOf(graphic, around.Clip), around.Zoom));
        var children = o.Children;
        for (int i = 0; i < children.Count; i++) Visit(children[i], around);
    }

    /// <summary>A picture that clips what lies below it isn't clipped by itself.</summary>
    int ClipOf(Graphic graphic, int clip) => !graphic.IsClipped ? -1 : graphic is IMask { IsMasking: true } ? clips[clip].Outer : clip;

    /// <summary>Takes in what the components of an object change for itself and all below. False: nothing of it is seen.</summary>
    bool Apply(SceneObject o, IReadOnlyList<Component> components, ref Surroundings around, ref bool isLayer)
    {
        SubCanvas? lifted = null;
        int ownClip = clips.Count;
        float outside = around.Whole;
        for (int i = 0; i < components.Count; i++)
            switch (components[i])
            {
                case Group { IsRunning: true } group:
                    around = around with { Touchable = around.Touchable && group.TakesTouches };
                    if (group is not IMask { IsMasking: true } whole) around = around with { Opacity = around.Opacity * group.Opacity };
                    else around = around with { Whole = around.Whole * group.Opacity, Clip = AddFade(o, whole, around, ownClip) };
                    break;
                case ILook look when components[i].IsRunning:
                    around = around with { Opacity = around.Opacity * look.LookOpacity };
                    if (look.Zoom != 1) around = around with { Zoom = AddZoom(o, look.Zoom, around.Zoom) };
                    break;
                case Layer { IsRunning: true }:
                    isLayer = true;
                    break;
                case SubCanvas { IsRunning: false }:
                    return false;
                case SubCanvas canvas:
                    lifted = canvas;
                    break;
                case IMask { IsMasking: true } clip when components[i].IsRunning:
                    around = around with { Clip = AddClip(o, clip, around) };
                    break;
            }
        if (lifted != null) Lift(o, lifted, ownClip, outside, ref around);
        return true;
    }

    int AddClip(SceneObject o, IMask clip, in Surroundings around)
    {
        clips.Add(new(o, clip, around.Clip, around.Zoom));
        return clips.Count - 1;
    }

    /// <summary>A fade lies around the masks of its own object.</summary>
    int AddFade(SceneObject o, IMask fade, in Surroundings around, int ownClip)
    {
        int outermost = Outermost(around.Clip, ownClip), added = clips.Count;
        clips.Add(new(o, fade, outermost < 0 ? around.Clip : clips[outermost].Outer, around.Zoom));
        if (outermost < 0) return added;
        clips[outermost] = clips[outermost] with { Outer = added };
        return around.Clip;
    }

    /// <summary>Of the masks from a number on, or -1.</summary>
    int Outermost(int clip, int from)
    {
        if (clip < from) return -1;
        while (clips[clip].Outer >= from) clip = clips[clip].Outer;
        return clip;
    }

    /// <summary>What is lifted out of the tree's order is lifted out of its masks too; those on the object itself stay.</summary>
    /// <param name="outside">How strongly the groups around the object show.</param>
    void Lift(SceneObject o, SubCanvas canvas, int ownClip, float outside, ref Surroundings around)
    {
        around = around with { Receives = o.Get<TouchReceiver>() is { IsRunning: true } };
        if (!canvas.OwnOrder) return;
        mixed = true;
        int own = Outermost(around.Clip, ownClip);
        if (own >= 0) clips[own] = clips[own] with { Outer = -1 };
        around = around with { Order = canvas.Order, Clip = own < 0 ? -1 : around.Clip, Opacity = around.Opacity * outside, Whole = outside > 0 ? around.Whole / outside : 1 };
    }

    int AddZoom(SceneObject o, float zoom, int outer)
    {
        zooms.Add(Matrix3x2.CreateScale(zoom, o.CanvasMiddle) * Zoom(outer));
        return zooms.Count - 1;
    }

    /// <summary>To the nearest whole pixel.</summary>
    int AddStep(SceneObject o, int outer)
    {
        var (scale, outside) = (world.View.PixelScale, Zoom(outer));
        var place = Vector2.Transform(o.CanvasPosition, outside) * scale;
        var step = (new Vector2(MathF.Round(place.X), MathF.Round(place.Y)) - place) / scale;
        zooms.Add(outside * Matrix3x2.CreateTranslation(step));
        return zooms.Count - 1;
    }

    bool IsInside(int clip, Vector2 canvasPoint)
    {
        for (; clip >= 0; clip = clips[clip].Outer)
            if (clips[clip] is { Clip: not Group, Object: var o } && (o.IsFlat || !o.Contains(o.FromCanvas(canvasPoint)))) return false;
        return true;
    }
}
