using System.Numerics;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Layout;

/// <summary>
/// Something that places or sizes objects by a rule, at the end of each frame in which something changed that matters to it. Switched off, it leaves
/// everything where it is.
/// </summary>
public abstract class Arrangement : Component
{
    bool isWaiting, isRunning;

    protected override void OnEnabled()
    {
        Object.RoomChanged += Ask;
        Ask();
    }

    protected override void OnDisabled() => Object.RoomChanged -= Ask;

    /// <summary>Has it run at the end of this frame. What it needs itself may change too, so the layouts above follow.</summary>
    protected void Ask()
    {
        if (isWaiting || isRunning || !IsRunning) return;
        isWaiting = true;
        World.Service<Arranger>().Add(this);
        Object.Parent?.RoomChanged?.Invoke();
    }

    private protected abstract void Arrange();

    private protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Ask();
    }

    internal void Run()
    {
        isWaiting = false;
        if (!IsRunning) return;
        isRunning = true;
        Try(static a => ((Arrangement)a).Arrange());
        isRunning = false;
    }

    private protected static void Resize(SceneObject o, Vector2 size)
    {
        // Comes out the same when nothing changed, so that it wakes no other layout.
        if (Vector2.DistanceSquared(o.Size, size) > 1e-6f) o.Size = size;
    }
}
