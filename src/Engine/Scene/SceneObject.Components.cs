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

    /// <summary>The component that it has, or else a new one.</summary>
    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    public T Need<T>() where T : class => Get<T>() ?? throw new InvalidOperationException($"{Path} needs a {typeof(T).Name}");

    /// <summary>A component of a child: <c>card.Need&lt;Picture&gt;("Frame/Image")</c>.</summary>
    public T Need<T>(string path) where T : class => Need(path).Need<T>();

    /// <summary>A child that must be there; the error tells how far the path leads.</summary>
    public SceneObject Need(string path) => Find(path) ?? throw new InvalidOperationException($"{Path} has no child \"{path}\"{EndOf(path)}");

    string EndOf(string path)
    {
        var last = this;
        for (int slash = path.LastIndexOf('/'); slash > 0 && last == this; slash = path.LastIndexOf('/', slash - 1)) last = Find(path[..slash]) ?? this;
        var there = string.Join(", ", last.children.Where(c => !c.IsEnding).Select(c => c.Name).Distinct().Take(12));
        return there == "" ? $"; {last.Name} has no children" : $"; {last.Name} has {there}";
    }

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
