using System.Numerics;
using System.Runtime.InteropServices;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Drawing;

/// <summary>All that is seen now, from back to front. Drawing and hits both go by it.</summary>
public sealed class DisplayList(World world)
{
    /// <summary>What a part of the tree hands down to its children.</summary>
    /// <param name="Receives">The canvas that this lies on can be touched.</param>
    readonly record struct Surroundings(int Order, float Opacity, bool Touchable, bool Receives, int Clip, int Zoom);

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
                items.Add(new(graphic, around.Order, items.Count, around.Opacity, around.Touchable && around.Receives, ClipOf(graphic, around.Clip), around.Zoom));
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
        for (int i = 0; i < components.Count; i++)
            switch (components[i])
            {
                case Group { IsRunning: true } group:
                    around = around with { Opacity = around.Opacity * group.Opacity, Touchable = around.Touchable && group.TakesTouches };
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
                    clips.Add(new(o, clip, around.Clip, around.Zoom));
                    around = around with { Clip = clips.Count - 1 };
                    break;
            }
        if (lifted != null) Lift(o, lifted, ownClip, ref around);
        return true;
    }

    /// <summary>What is lifted out of the tree's order is lifted out of its masks too; those on the object itself stay.</summary>
    void Lift(SceneObject o, SubCanvas canvas, int ownClip, ref Surroundings around)
    {
        around = around with { Receives = o.Get<TouchReceiver>() is { IsRunning: true } };
        if (!canvas.OwnOrder) return;
        mixed = true;
        around = around with { Order = canvas.Order, Clip = clips.Count > ownClip ? around.Clip : -1 };
        if (clips.Count > ownClip) clips[ownClip] = clips[ownClip] with { Outer = -1 };
    }

    int AddZoom(SceneObject o, float zoom, int outer)
    {
        zooms.Add(Matrix3x2.CreateScale(zoom, o.CanvasMiddle) * Zoom(outer));
        return zooms.Count - 1;
    }

    bool IsInside(int clip, Vector2 canvasPoint)
    {
        for (; clip >= 0; clip = clips[clip].Outer)
            if (clips[clip].Object is var o && (o.IsFlat || !o.Contains(o.FromCanvas(canvasPoint)))) return false;
        return true;
    }
}
