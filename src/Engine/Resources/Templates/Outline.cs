namespace Pemko.Engine.Resources.Templates;

/// <summary>All objects and components of a template in their order, so that references can be told by number.</summary>
sealed class Outline
{
    readonly List<ObjectNode> objects = [];
    readonly List<int> parents = [];
    readonly List<Template.ComponentPlan> components = [];
    readonly Dictionary<ObjectNode, int> indices = [];

    readonly ILookup<string, int> named;

    internal Outline(ObjectNode top)
    {
        Add(top, -1);
        named = Enumerable.Range(0, objects.Count).ToLookup(i => objects[i].Name);
    }

    internal IReadOnlyList<ObjectNode> Objects => objects;
    internal IReadOnlyList<Template.ComponentPlan> Components => components;

    internal int Parent(int index) => parents[index];

    internal int Add(int objectIndex, Type component, Place place)
    {
        components.Add(new(objectIndex, component, place));
        return components.Count - 1;
    }

    /// <summary>The component on an object, or -1.</summary>
    internal int ComponentOn(int objectIndex, Type type) => components.FindIndex(c => c.Object == objectIndex && type.IsAssignableFrom(c.Type));

    /// <summary>The nearest one on the object or above it; else the only one in the whole template.</summary>
    internal int NearestComponent(int objectIndex, Type type)
    {
        for (int o = objectIndex; o >= 0; o = parents[o])
            if (ComponentOn(o, type) is >= 0 and var found) return found;
        int only = components.FindIndex(c => type.IsAssignableFrom(c.Type));
        if (only >= 0 && components.FindLastIndex(c => type.IsAssignableFrom(c.Type)) != only)
            throw new FormatException($"there are several {type.Name}; write @object:{type.Name}.Method");
        return only;
    }

    /// <summary>"." this object, ".." its parent, "Name" the only one of that name in the same text, "A/B" from its top object down.</summary>
    internal int Find(string path, int from, Scope scope)
    {
        var names = path.Split('/');
        int start = names[0] == "." ? from : names[0] == ".." ? parents[from] : -1;
        int found = start >= 0 ? Below(start, names.AsSpan(1)) : names.Length == 1 ? Named(path, scope) : Below(Top(scope), names);
        return found >= 0 ? found : throw new FormatException($"there is no object \"{path}\"{Hint(path, scope)}");
    }

    /// <summary>The whole path, where only its beginning was left out; else a name that looks alike.</summary>
    string Hint(string path, Scope scope)
    {
        int top = Top(scope);
        var whole = Enumerable.Range(top, objects.Count - top).Where(o => IsWithin(o, top)).Select(o => PathTo(o, top)).FirstOrDefault(p => p.EndsWith("/" + path, StringComparison.Ordinal));
        return whole != null ? $"; write @{whole}" : Closest.To(path, scope.Top!.Tree().Select(o => o.Name));
    }

    string PathTo(int o, int top) => o == top ? "" : parents[o] == top ? objects[o].Name : $"{PathTo(parents[o], top)}/{objects[o].Name}";

    internal int Top(Scope scope) => indices[scope.Top!];

    int Named(string name, Scope scope)
    {
        if (name == scope.TopName) return Top(scope);
        int top = Top(scope);
        var all = named[name].Where(o => IsWithin(o, top)).ToList();
        var own = all.FindAll(o => objects[o].Place.Scope == scope);
        if (own.Count > 0) all = own;
        if (all.Count > 1) throw new FormatException($"there are several \"{name}\"; write the path from the top, such as @Panel/{name}");
        return all.Count == 0 ? -1 : all[0];
    }

    bool IsWithin(int o, int top)
    {
        while (o > top) o = parents[o];
        return o == top;
    }

    int Below(int start, ReadOnlySpan<string> names)
    {
        var node = objects[start];
        foreach (var name in names)
        {
            node = node.Children.Find(c => c.Name == name);
            if (node == null) return -1;
        }
        return indices[node];
    }

    void Add(ObjectNode node, int parent)
    {
        int index = objects.Count;
        indices[node] = index;
        objects.Add(node);
        parents.Add(parent);
        foreach (var child in node.Children) Add(child, index);
    }
}
