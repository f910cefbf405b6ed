namespace Pemko.Engine.Scene;

public sealed partial class World
{
    readonly Roster<Component> stepping = new(), resizing = new(), listening = new();       // the last two want to hear of their size, and of pause and focus
    List<Component> toStart = [], starting = [];

    /// <summary>The program goes to sleep or wakes.</summary>
    public void SetPaused(bool paused) => listening.Tell(component => component.TellPaused(paused));

    /// <summary>Told before the components hear of it.</summary>
    public event Action<bool>? FocusChanged;

    public void SetFocus(bool focused)
    {
        FocusChanged?.Invoke(focused);
        listening.Tell(component => component.TellFocus(focused));
    }

    /// <summary>The first component of this kind in the scene.</summary>
    public T? FindComponent<T>(bool includeHidden = false) where T : class => Root.GetInChildren<T>(includeHidden).FirstOrDefault();

    /// <summary>The first active object of this name.</summary>
    public SceneObject? FindActive(string name) => Root.Tree(false).FirstOrDefault(o => o.Name == name);

    /// <summary>The first active object of this tag.</summary>
    public SceneObject? FindTagged(string tag) => FindAllTagged(tag).FirstOrDefault();

    public IEnumerable<SceneObject> FindAllTagged(string tag) => Root.Tree(false).Where(o => o.Tag == tag);

    internal void Running(Component component, bool runs)
    {
        var kind = component.Kind;
        if (runs)
        {
            if (kind.Listens) listening.Add(component);
            if (kind.Resizes) resizing.Add(component);
            if (component.IsStarted) BeginSteps(component);
            else toStart.Add(component);
            return;
        }
        if (kind.Listens) listening.Remove(component);
        if (kind.Resizes) resizing.Remove(component);
        if (component.IsStepping) stepping.Remove(component);
        component.IsStepping = false;
    }

    void BeginSteps(Component component)
    {
        if (!component.Kind.Steps || component.IsStepping) return;
        component.IsStepping = true;
        stepping.Add(component);
    }

    void StartComponents()
    {
        if (toStart.Count == 0) return;
        (starting, toStart) = (toStart, starting);
        foreach (var component in starting)
        {
            if (component.IsStarted || !component.IsRunning) continue;
            component.Start();
            if (component.IsRunning) BeginSteps(component);
        }
        starting.Clear();
    }
}
