namespace Pemko.Engine.Scene;

/// <summary>
/// News that many may want to hear. A component asks for it in <c>OnEnabled</c> and hears it until it stops running; one that fails keeps it from nobody else.
/// </summary>
/// <typeparam name="T">What a listener looks like: <c>Signal&lt;Action&lt;Locale&gt;&gt;</c> tells a language.</typeparam>
public sealed class Signal<T> where T : Delegate
{
    readonly PerRun<List<T>> listeners = new(static () => []);

    /// <param name="listener">A method of a component. Any other one, such as that of a test, hears all until the game ends.</param>
    public void Hear(T listener)
    {
        var all = listeners.Value;
        all.Add(listener);
        if (listener.Target is Component component) component.WhenItStops(() => all.Remove(listener));
    }

    /// <param name="tell">Hands the news to a listener: <c>hear => hear(language)</c>.</param>
    public void Tell(Action<T> tell)
    {
        foreach (var listener in listeners.Value.ToArray())
            if (listener.Target is not Component component) tell(listener);
            else if (component.IsRunning) component.Try(_ => tell(listener));
    }
}
