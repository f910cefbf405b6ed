using Pemko.Engine.Scene;

namespace Pemko.Engine.Input;

/// <summary>Finds the components that handle something and tells them. A failing one never stops the others, and any may change the scene.</summary>
sealed class Handlers(Log log)
{
    readonly Stack<List<Component>> spare = new();

    /// <summary>The object itself or the nearest one above it that handles it.</summary>
    internal static SceneObject? Nearest<T>(SceneObject? from)
    {
        for (var o = from; o != null; o = o.Parent)
            if (o.ActiveInScene && Handles<T>(o)) return o;
        return null;
    }

    internal void Tell<T, TData>(SceneObject? target, TData data, Action<T, TData> tell)
    {
        if (target is not { ActiveInScene: true }) return;
        var snapshot = spare.TryPop(out var list) ? list : [];
        snapshot.AddRange(target.Components);
        foreach (var component in snapshot)
            if (component is T handler && component.IsRunning) Tell(component, handler, data, tell);
        snapshot.Clear();
        spare.Push(snapshot);
    }

    static bool Handles<T>(SceneObject o)
    {
        var components = o.Components;
        for (int i = 0; i < components.Count; i++)
            if (components[i] is T && components[i].IsRunning) return true;
        return false;
    }

    void Tell<T, TData>(Component component, T handler, TData data, Action<T, TData> tell)
    {
        try { tell(handler, data); }
        catch (Exception error) { log.Error($"{component.Object.Path}: {component.GetType().Name} failed at a touch: {error}"); }
    }
}
