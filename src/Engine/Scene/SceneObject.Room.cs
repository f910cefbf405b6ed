namespace Pemko.Engine.Scene;

/// <summary>How layouts learn that there is something to do, so that a quiet scene costs them nothing.</summary>
public sealed partial class SceneObject
{
    /// <summary>The own size changed or the parent's, or the number, order, visibility or size of the children.</summary>
    internal Action? RoomChanged { get; set; }

    /// <summary>Tells the layouts on this object and its parent that it needs another size now, as when its text changed.</summary>
    public void AskForRoom()
    {
        parent?.RoomChanged?.Invoke();
        TellResized();
    }

    void TellResized()
    {
        RoomChanged?.Invoke();
        for (int i = 0; i < children.Count; i++)
        {
            var child = children[i];
            if (child.anchorMin != child.anchorMax) child.TellResized();
            else child.RoomChanged?.Invoke();
        }
    }
}
