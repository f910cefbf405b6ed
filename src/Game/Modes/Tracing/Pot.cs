using Pemko.Game.DragDrop;
using Pemko.Game.ModeHost;
using Pemko.Game.Shell;

namespace Pemko.Game.Modes.Tracing;

/// <summary>A pot of paint. A tap takes its colour; or the child carries a drop of it to what it would like to paint, as the hint hand does.</summary>
public abstract class Pot : Component, IDrag
{
    Carried? drop;

    /// <summary>Its colour is on the way.</summary>
    public bool IsCarried => drop.Exists();

    protected abstract Color Colour { get; }

    public void OnBeginDrag(PointerData pointer)
    {
        if (InputController.IsHeld) return;       // the rest after a tap is over before the drop gets anywhere
        Take();
        drop = World.Templates.Create("Prefabs/Boards/PaintDrop", ActivityView.Instance!.DragLayer).Need<Carried>();
        drop.Look.Need<Picture>("Drop").Tint = Colour;
        drop.Take(Object, pointer.CanvasPosition);
    }

    public void OnDrag(PointerData pointer)
    {
        if (!IsCarried) return;
        drop!.Follow(pointer.CanvasPosition);
        if (Reaches(pointer)) PutDown();
    }

    public void OnEndDrag(PointerData pointer)
    {
        if (!IsCarried) return;
        PutDown();
        if (!InputController.IsHeld) Bring(pointer.Hit);
    }

    protected override void OnDisabled() => PutDown();

    /// <summary>This colour is the one to paint with.</summary>
    protected abstract void Take();

    /// <summary>Somebody else goes on with this finger.</summary>
    protected virtual bool Reaches(PointerData pointer) => false;

    /// <summary>The drop was let go over this.</summary>
    protected virtual void Bring(SceneObject? target) { }

    void PutDown()
    {
        if (drop.Exists()) drop.Object.AnimateScale(0, .12f).OnComplete(drop.Object.Destroy);
        drop = null;
    }
}
