using System.Numerics;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Layout;

/// <summary>Children one after the other along an axis: 0 is a row, 1 a column.</summary>
public abstract class LineLayout : LayoutGroup
{
    readonly int axis;
    readonly List<Room> rooms = [];

    private protected LineLayout(int axis) => this.axis = axis;

    /// <summary>Between two children; they overlap when it is negative.</summary>
    public float Spacing { get; set => Set(ref field, value); }

    /// <summary>The children get the size that they ask for; otherwise each keeps the one it has.</summary>
    public bool ControlsWidth { get; set => Set(ref field, value); }
    public bool ControlsHeight { get; set => Set(ref field, value); }

    /// <summary>The children share the room that is left over.</summary>
    public bool ExpandsWidth { get; set => Set(ref field, value); }
    public bool ExpandsHeight { get; set => Set(ref field, value); }

    private protected override Vector2 MeasureContent(List<SceneObject> children, float width)
    {
        var sum = Vector2.Zero;
        foreach (var child in children)
        {
            float itsWidth = ControlsWidth ? Room.Of(child, 0).Preferred : child.Size.X;
            if (axis == 1 && ControlsWidth && width > 0) itsWidth = ExpandsWidth ? width : Math.Min(itsWidth, width);
            var size = new Vector2(itsWidth, ControlsHeight ? Room.Of(child, 1, itsWidth).Preferred : child.Size.Y);
            sum = axis == 0 ? new(sum.X + size.X, Math.Max(sum.Y, size.Y)) : new(Math.Max(sum.X, size.X), sum.Y + size.Y);
        }
        sum[axis] += Spacing * Math.Max(0, children.Count - 1);
        return sum;
    }

    private protected override void Place(List<SceneObject> children)
    {
        if (children.Count == 0) return;
        int count = children.Count;
        Span<Vector2> sizes = count <= 64 ? stackalloc Vector2[count] : new Vector2[count];
        Span<Vector2> corners = count <= 64 ? stackalloc Vector2[count] : new Vector2[count];
        for (int side = 0; side < 2; side++)
        {
            if (side == axis) PlaceAlong(children, sizes, corners);
            else PlaceAcross(children, sizes, corners);
        }
        for (int i = 0; i < count; i++) Put(children[i], corners[i], sizes[i]);
    }

    bool Controls(int side) => side == 0 ? ControlsWidth : ControlsHeight;

    bool Expands(int side) => side == 0 ? ExpandsWidth : ExpandsHeight;

    void PlaceAlong(List<SceneObject> children, Span<Vector2> sizes, Span<Vector2> corners)
    {
        bool controls = Controls(axis), expands = Expands(axis);
        var need = AskAll(children, sizes, controls, expands);
        float free = Inside[axis] - Spacing * (children.Count - 1) - need.Preferred;
        float grow = free > 0 && need.Flexible > 0 ? free / need.Flexible : 0;
        float shrink = free < 0 && need.Preferred > need.Min ? Math.Min(1, -free / (need.Preferred - need.Min)) : 0;
        float gap = !controls && expands ? Math.Max(0, free) / children.Count : 0;
        float share = Alignment.Share()[axis];
        float at = share * (free - grow * need.Flexible + shrink * (need.Preferred - need.Min) - gap * children.Count);
        for (int i = 0; i < rooms.Count; i++)
        {
            var room = rooms[i];
            float size = room.Preferred - shrink * (room.Preferred - room.Min) + grow * room.Flexible;
            corners[i][axis] = at + gap * share;
            sizes[i][axis] = size;
            at += size + gap + Spacing;
        }
    }

    /// <returns>what all ask for together</returns>
    Room AskAll(List<SceneObject> children, Span<Vector2> sizes, bool controls, bool expands)
    {
        rooms.Clear();
        Room sum = default;
        for (int i = 0; i < children.Count; i++)
        {
            float own = children[i].Size[axis];
            var room = controls ? Room.Of(children[i], axis, sizes[i].X) : new(own, own, 0);
            if (controls && expands) room = room with { Flexible = Math.Max(1, room.Flexible) };
            rooms.Add(room);
            sum = new(sum.Min + room.Min, sum.Preferred + room.Preferred, sum.Flexible + room.Flexible);
        }
        return sum;
    }

    void PlaceAcross(List<SceneObject> children, Span<Vector2> sizes, Span<Vector2> corners)
    {
        int side = 1 - axis;
        float inside = Inside[side];
        for (int i = 0; i < children.Count; i++)
        {
            float size = children[i].Size[side];
            if (Controls(side))
            {
                var room = Room.Of(children[i], side, sizes[i].X);
                size = Expands(side) || room.Flexible > 0 ? Math.Max(inside, room.Min) : Math.Clamp(room.Preferred, room.Min, Math.Max(room.Min, inside));
            }
            sizes[i][side] = size;
            corners[i][side] = (inside - size) * Alignment.Share()[side];
        }
    }
}

public sealed class HorizontalLayout() : LineLayout(0);

public sealed class VerticalLayout() : LineLayout(1);
