namespace Pemko.Game.Shell;

/// <summary>
/// A screen or a friend that others reach by <see cref="Instance"/> while it lives in the scene. The first one that is created is it; once it is gone, the
/// next one can be, also in the same frame. Unlike a manager, none is made when there is none.
/// </summary>
public abstract class LiveInstance<T> : Component where T : LiveInstance<T>
{
    static readonly PerRun<T?> stored = new(() => null);

    public static T? Instance => stored.Value is { } living && living.Exists() ? living : null;

    protected override void OnCreated()
    {
        if (Instance is not { Object.IsLeaving: false }) stored.Value = (T)this;
    }
}
