using System.Numerics;
using Pemko.Engine.Input;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Controls;

/// <summary>A value that is pushed along a track: the parent of its handle.</summary>
public sealed class Slider : Selectable, IDrag, IPointerClick
{
    const float KeyStep = .1f;

    PointerData? finger;
    float grip;
    float asked, value;         // what was set counts again when the ends move

    public float Min { get; set => Adjust(ref field, value); }
    public float Max { get; set => Adjust(ref field, value); } = 1;

    /// <summary>Only whole values.</summary>
    public bool Whole { get; set => Adjust(ref field, value); }

    public SliderDirection Direction { get; set => Adjust(ref field, value); }

    /// <summary>Moved along its parent by its anchors.</summary>
    public SceneObject? Handle { get; set; }

    /// <summary>Stretched from the beginning of its parent up to the value.</summary>
    public SceneObject? Fill { get; set; }

    /// <summary>The value jumps to where a finger goes down; otherwise only a drag moves it.</summary>
    public bool FollowsTaps { get; set; } = true;

    /// <summary>A hand or a key has moved it.</summary>
    public event Action<float>? Pushed;

    public float Value
    {
        get => value;
        set
        {
            asked = value;
            Allow();
        }
    }

    /// <summary>0 to 1.</summary>
    public float Part
    {
        get => Max > Min ? (value - Min) / (Max - Min) : 0;
        set => Value = Min + value * (Max - Min);
    }

    bool IsUpright => Direction is SliderDirection.BottomToTop or SliderDirection.TopToBottom;

    bool IsReversed => Direction is SliderDirection.RightToLeft or SliderDirection.TopToBottom;

    public override void OnPointerDown(PointerData pointer)
    {
        base.OnPointerDown(pointer);
        if (!Interactable || finger != null) return;
        finger = pointer;
        bool onHandle = Handle.Exists() && Handle.Contains(Handle.FromCanvas(pointer.CanvasPosition));
        grip = onHandle || !FollowsTaps ? Part - PartAt(pointer) : 0;
        Follow(pointer);
    }

    public override void OnPointerUp(PointerData pointer)
    {
        base.OnPointerUp(pointer);
        if (finger == pointer) finger = null;
    }

    /// <summary>A tap has moved it already; what lies behind it isn't meant.</summary>
    void IPointerClick.OnPointerClick(PointerData pointer) { }

    void IDrag.OnBeginDrag(PointerData pointer) { }

    void IDrag.OnDrag(PointerData pointer)
    {
        if (finger == pointer && Interactable) Follow(pointer);
    }

    void IDrag.OnEndDrag(PointerData pointer) { }

    internal override bool HandlesKey(Direction direction)
    {
        if (IsUpright != direction is Controls.Direction.Up or Controls.Direction.Down) return false;
        bool isTurned = !IsUpright && Object.ToCanvas.M11 < 0;          // in a mirrored page
        bool forward = (IsReversed != isTurned) != direction is Controls.Direction.Right or Controls.Direction.Up;
        Push(Value + (forward ? 1 : -1) * (Whole ? 1 : KeyStep * (Max - Min)));
        return true;
    }

    private protected override void OnSubmit() { }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Show();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        finger = null;
    }

    void Follow(PointerData pointer) => Push(Min + (PartAt(pointer) + grip) * (Max - Min));

    void Push(float to)
    {
        float before = value;
        Value = to;
        if (value != before) Pushed?.Invoke(value);
    }

    float PartAt(PointerData pointer)
    {
        var track = Handle?.Parent ?? Object;
        var place = (track.FromCanvas(pointer.CanvasPosition) - track.LowerLeft) / track.Size;
        float part = IsUpright ? place.Y : place.X;
        return IsReversed ? 1 - part : part;
    }

    void Adjust<T>(ref T field, T changed)
    {
        field = changed;
        Allow();
    }

    void Allow()
    {
        value = Math.Clamp(Whole ? MathF.Round(asked) : asked, Min, Math.Max(Min, Max));
        Show();
    }

    void Show()
    {
        float end = IsReversed ? 1 - Part : Part, start = IsReversed ? 1 : 0;
        if (Handle.Exists()) SetAnchors(Handle, end, end);
        if (Fill.Exists()) SetAnchors(Fill, MathF.Min(start, end), MathF.Max(start, end));
    }

    void SetAnchors(SceneObject o, float from, float to)
    {
        var (min, max) = (o.AnchorMin, o.AnchorMax);
        (o.AnchorMin, o.AnchorMax) = IsUpright ? (min with { Y = from }, max with { Y = to }) : (new Vector2(from, min.Y), new Vector2(to, max.Y));
    }
}

/// <summary>From the lowest value to the highest.</summary>
public enum SliderDirection { LeftToRight, RightToLeft, BottomToTop, TopToBottom }
