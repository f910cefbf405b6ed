using System.Reflection;

namespace Pemko.Engine.Scene;

public sealed partial class World
{
    readonly Dictionary<Type, object> services = [];
    readonly List<object> inOrder = [];

    /// <summary>Hands a service into the scene: sound output, storage, device. It is disposed with the world.</summary>
    public void Provide<T>(T service) where T : class
    {
        services[typeof(T)] = service;
        inOrder.Add(service);
    }

    /// <summary>What was handed in, or a part of the engine that is made for this world when first asked for.</summary>
    public T Service<T>() where T : class
    {
        if (services.TryGetValue(typeof(T), out var found)) return (T)found;
        var maker = typeof(T).GetConstructor(BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance, [typeof(World)])
            ?? throw new InvalidOperationException($"Nobody handed a {typeof(T).Name} into the scene");
        var made = (T)maker.Invoke([this]);
        Provide(made);
        return made;
    }

    /// <summary>One that fails must not keep the others from saving what they hold.</summary>
    void DisposeServices()
    {
        for (int i = inOrder.Count - 1; i >= 0; i--)
            if (inOrder[i] is IDisposable service) Try(service.Dispose, service.GetType().Name);
    }
}
