namespace Pemko.Game.DragDrop;

/// <summary>What a place belongs to, such as the row that was counted. A piece that is let go here is meant for the place.</summary>
public sealed class NextToZone : Component, IDrop
{
    public DropZone Zone { get; set; } = null!;

    public void OnDrop(PointerData pointer)
    {
        if (Zone.IsRunning) Zone.OnDrop(pointer);
    }
}
