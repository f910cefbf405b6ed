namespace Pemko.Engine.Resources.Templates;

/// <summary>The text in which something is written: names in it are looked up below its top object.</summary>
sealed class Scope(string file)
{
    internal string File => file;
    internal ObjectNode? Top
    {
        get
        {
            while (field?.Heir is { } heir) field = heir;
            return field;
        }
        set;
    }

    /// <summary>What the text calls its top object, which may bear another name where the template is nested.</summary>
    internal string TopName { get; set; } = "";
}

/// <summary>Where something is written.</summary>
readonly record struct Place(Scope Scope, int Line);

/// <summary>"size=290x290" or, without a value, "hidden".</summary>
readonly record struct Setting(string Name, string? Value, Place Place);

sealed class ComponentNode(string type, Place place)
{
    internal string Type => type;
    internal Place Place => place;
    internal List<Setting> Settings { get; } = [];
}

/// <summary>An object as the template's text describes it.</summary>
sealed class ObjectNode(string name, string? nested, Place place)
{
    internal string Name => name;

    /// <summary>The template that this object begins as.</summary>
    internal string? Nested => nested;

    internal Place Place => place;

    /// <summary>The object that began as this one and stands in its place.</summary>
    internal ObjectNode? Heir { get; private set; }

    internal List<Setting> Settings { get; } = [];
    internal List<ComponentNode> Components { get; private set; } = [];
    internal List<ObjectNode> Children { get; private set; } = [];

    internal IEnumerable<ObjectNode> Tree() => Children.SelectMany(c => c.Tree()).Prepend(this);

    /// <summary>Takes over what another template says; what is written here comes on top of it.</summary>
    internal void BeginAs(ObjectNode other, Action<Place, string> fault)
    {
        other.Heir = this;
        Settings.InsertRange(0, other.Settings);
        var (ownComponents, ownChildren) = (Components, Children);
        (Components, Children) = (other.Components, other.Children);
        Change(ownComponents, ownChildren, fault);
    }

    /// <summary>Lines that name a component or child that is there change it, the others are added. Equal names are taken in their order.</summary>
    void Change(List<ComponentNode> components, List<ObjectNode> children, Action<Place, string> fault)
    {
        var (oldComponents, oldChildren) = (Components.ToList(), Children.ToList());
        foreach (var child in children.Where(c => c.Nested == null))
            if (PathAbove(child.Name) is { } path) fault(child.Place, $"\"{child.Name}\" lies deeper; write it below {path}");
        foreach (var component in components)
        {
            if (Take(oldComponents, c => c.Type == component.Type) is { } there) there.Settings.AddRange(component.Settings);
            else Components.Add(component);
        }
        foreach (var child in children)
        {
            if (child.Nested == null && Take(oldChildren, c => c.Name == child.Name) is { } there)
            {
                there.Settings.AddRange(child.Settings);
                there.Change(child.Components, child.Children, fault);
            }
            else Children.Add(child);
        }
    }

    /// <summary>The object below which one of this name lies, unless that is this object itself.</summary>
    string? PathAbove(string name) => Children.Exists(c => c.Name == name) ? null
        : Children.Select(c => c.Children.Exists(d => d.Name == name) ? c.Name : c.PathAbove(name) is { } path ? $"{c.Name}/{path}" : null).FirstOrDefault(path => path != null);

    static T? Take<T>(List<T> from, Predicate<T> match) where T : class
    {
        int at = from.FindIndex(match);
        if (at < 0) return null;
        var found = from[at];
        from.RemoveAt(at);
        return found;
    }
}
