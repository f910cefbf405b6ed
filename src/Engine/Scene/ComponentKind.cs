using System.Collections.Concurrent;
using System.Reflection;

namespace Pemko.Engine.Scene;

/// <summary>Which steps of the life cycle a type takes part in, so that idle components cost nothing in a frame.</summary>
sealed class ComponentKind
{
    static readonly ConcurrentDictionary<Type, ComponentKind> known = new();

    internal readonly bool Creates, Enables, Starts, Steps, Disables, Destroys, Resizes, Listens;

    ComponentKind(Type type)
    {
        const BindingFlags steps = BindingFlags.Instance | BindingFlags.NonPublic;
        bool Overrides(string method, params Type[] told) => type.GetMethod(method, steps, told)!.DeclaringType != typeof(Component);
        Creates = Overrides("OnCreated");
        Enables = Overrides("OnEnabled");
        Starts = Overrides("OnStarted");
        Steps = Overrides("OnFrame");
        Disables = Overrides("OnDisabled");
        Destroys = Overrides("OnDestroyed");
        Resizes = Overrides("OnResized");
        Listens = Overrides("OnPaused", typeof(bool)) || Overrides("OnFocus", typeof(bool));
    }

    internal static ComponentKind Of(Type type) => known.GetOrAdd(type, static t => new(t));
}
