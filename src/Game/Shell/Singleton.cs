namespace Pemko.Game.Shell;

/// <summary>
/// A global manager: one component, reached from anywhere through <see cref="Instance"/>. One that the scene lacks is made bare. A manager with a
/// creation step of its own keeps the name of its object and is never taken for a duplicate.
/// </summary>
public abstract class Singleton<T> : Component where T : Singleton<T>, new()
{
    static readonly PerRun<T?> stored = new(() => null);

    public static T Instance
    {
        get
        {
            if (Staying is { } known) return known;
            if (World.Current.FindComponent<T>() is { } found) return stored.Value = found;
            return stored.Value is { } leaving && leaving.Exists() ? leaving : stored.Value = new SceneObject(typeof(T).Name).Add<T>();
        }
    }

    /// <summary>One whose screen has just closed still answers the last questions, but no longer keeps the next one out.</summary>
    static T? Staying => stored.Value is { } known && known.Exists() && !known.Object.IsLeaving ? known : null;

    /// <summary>Whoever asked for the manager before it was created found this very one: it stays.</summary>
    protected override void OnCreated()
    {
        Object.Name = typeof(T).Name;
        if (Staying is { } known && known != this) Object.Destroy();
        else stored.Value = (T)this;
    }
}
