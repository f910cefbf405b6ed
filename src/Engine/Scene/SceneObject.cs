namespace Pemko.Engine.Scene;

/// <summary>
/// A named place in the tree of the scene, with a rectangle, children in drawing order and components. Names are data: they may hold spaces,
/// may stand side by side twice, and change during play.
/// </summary>
public sealed partial class SceneObject
{
    readonly List<SceneObject> children = [];
    SceneObject? parent;
    bool active;

    public SceneObject(string name, SceneObject? parent = null, bool active = true) : this(name, (parent ?? World.Current.Root).World)
    {
        this.active = active;
        Join(parent ?? World.Root);
        ActiveInScene = active && Parent!.ActiveInScene;
    }

    internal SceneObject(string name, World world) => (Name, World, active, ActiveInScene) = (name, world, true, true);

    public World World { get; }
    public string Name { get; set; }
    public string Tag { get; set; } = "";

    /// <summary>Lives on when the scene changes.</summary>
    public bool KeepsAlive { get; set; }

    public SceneObject? Parent => parent;
    public IReadOnlyList<SceneObject> Children => children;

    /// <summary>Names from the top of the scene down to this object.</summary>
    public string Path => parent?.parent == null ? Name : $"{parent.Path}/{Name}";

    /// <summary>The object's own switch. Whether it is seen also depends on all above it.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value || IsEnding) return;
            active = value;
            UpdateActive();
        }
    }

    public bool ActiveInScene { get; private set; }

    /// <summary>Gone. Between the call of <see cref="Destroy"/> and the end of the frame it is only unseen and its fields stay readable.</summary>
    public bool IsDestroyed { get; private set; }

    internal bool IsEnding { get; private set; }

    /// <summary>It or something above it was destroyed, perhaps in this frame: nothing begins or ends on it any more.</summary>
    public bool IsLeaving => IsEnding || parent is { IsLeaving: true };

    /// <summary>Order among its siblings: later ones are drawn above and hit first.</summary>
    public int SiblingIndex
    {
        get => parent?.children.IndexOf(this) ?? 0;
        set
        {
            if (parent == null) return;
            parent.children.Remove(this);
            parent.children.Insert(Math.Clamp(value, 0, parent.children.Count), this);
            World.MarkTree();
            parent.RoomChanged?.Invoke();
        }
    }

    public void MakeFirst() => SiblingIndex = 0;

    public void MakeLast() => SiblingIndex = int.MaxValue;

    /// <summary>A child by its path, hidden ones included, destroyed ones not; the first match in sibling order.</summary>
    public SceneObject? Find(string path)
    {
        int slash = path.IndexOf('/');
        var name = slash < 0 ? path.AsSpan() : path.AsSpan(0, slash);
        foreach (var child in children)
        {
            if (child.IsEnding || !name.SequenceEqual(child.Name)) continue;
            if (slash < 0) return child;
            if (child.Find(path[(slash + 1)..]) is { } found) return found;
        }
        return null;
    }

    /// <summary>This object and all below it, parents before their children.</summary>
    public IEnumerable<SceneObject> Tree(bool includeHidden = true)
    {
        if (!includeHidden && !ActiveInScene) yield break;
        yield return this;
        foreach (var child in children.ToArray())
            foreach (var below in child.Tree(includeHidden))
                yield return below;
    }

    public bool IsBelow(SceneObject other)
    {
        for (var o = parent; o != null; o = o.parent)
            if (o == other) return true;
        return false;
    }

    /// <param name="newParent">None: the top of the scene.</param>
    /// <param name="keepPlace">Stays where it is seen; otherwise it takes over its local values.</param>
    public void SetParent(SceneObject? newParent, bool keepPlace)
    {
        newParent ??= World.Root;
        if (newParent == parent) return;
        if (newParent == this || newParent.IsBelow(this)) throw new InvalidOperationException($"{Path} can't move into {newParent.Path}, which lies in it");
        var place = ToCanvas;
        parent?.children.Remove(this);
        parent?.RoomChanged?.Invoke();
        Join(newParent);
        MarkMoved();
        TellResized();
        if (keepPlace) Place(place);
        UpdateActive();
    }

    /// <summary>Unseen and disabled at once; gone at the end of the frame.</summary>
    public void Destroy()
    {
        if (IsEnding || this == World.Root) return;
        IsEnding = true;
        UpdateActive();
        World.EndAfterFrame(this);
    }

    /// <summary>Gone at once, out of its parent's children too.</summary>
    public void DestroyNow()
    {
        if (IsDestroyed || this == World.Root) return;
        IsEnding = true;
        UpdateActive();
        End();
    }

    internal void End()
    {
        if (IsDestroyed) return;
        while (children.Count > 0) children[^1].EndAsChild();
        foreach (var component in components.ToArray()) component.End();
        IsDestroyed = IsEnding = true;
        parent?.children.Remove(this);
    }

    void EndAsChild()
    {
        End();
        parent!.children.Remove(this);
    }

    void Join(SceneObject newParent)
    {
        parent = newParent;
        newParent.children.Add(this);
        World.MarkTree();
        newParent.RoomChanged?.Invoke();
    }

    /// <summary>
    /// Follows a change of the active flags: first all flags, then the components of everything that changed; of those that became active, all
    /// are created before any is enabled.
    /// </summary>
    void UpdateActive()
    {
        bool now = active && !IsEnding && (parent?.ActiveInScene ?? true);
        if (now == ActiveInScene) return;
        var changed = new List<SceneObject>();
        SetActiveInScene(now, changed);
        parent?.RoomChanged?.Invoke();
        World.TellActivity(changed);
    }

    void SetActiveInScene(bool now, List<SceneObject> changed)
    {
        ActiveInScene = now;
        World.MarkTree();
        changed.Add(this);
        foreach (var child in children)
        {
            bool childNow = now && child.active && !child.IsEnding;
            if (childNow != child.ActiveInScene) child.SetActiveInScene(childNow, changed);
        }
    }
}
