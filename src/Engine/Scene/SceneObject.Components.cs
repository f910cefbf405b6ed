namespace Pemko.Engine.Scene;

public sealed partial class SceneObject
{
    readonly List<Component> components = [];

    public IReadOnlyList<Component> Components => components;

    public T Add<T>() where T : Component, new() => (T)Add(new T());

    public Component Add(Component component)
    {
        if (component.Object != null) throw new InvalidOperationException($"{component.GetType().Name} is on {component.Object.Path} already");
        component.Object = this;
        components.Add(component);
        if (World.IsBuilding) World.TellLater(component);
        else if (ActiveInScene)
        {
            component.Create();
            component.UpdateRunning();
        }
        return component;
    }

    /// <summary>The first component of this kind; interfaces count too.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in components)
            if (component is T found) return found;
        return null;
    }

    public T Need<T>() where T : class => Get<T>() ?? throw new InvalidOperationException($"{Path} needs a {typeof(T).Name}");

    public T? GetInParents<T>() where T : class
    {
        for (var o = this; o != null; o = o.parent)
            if (o.Get<T>() is { } found) return found;
        return null;
    }

    /// <summary>All of this kind on this object and below it, parents first.</summary>
    public IEnumerable<T> GetInChildren<T>(bool includeHidden = false) where T : class =>
        Tree(includeHidden).SelectMany(o => o.components.ToArray()).OfType<T>();

    internal void Remove(Component component)
    {
        component.End();
        components.Remove(component);
    }
}
