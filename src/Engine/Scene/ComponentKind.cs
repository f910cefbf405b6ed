using System.Collections.Concurrent;
using System.Reflection;

namespace Pemko.Engine.Scene;

/// <summary>What a type does in every frame, so that idle components cost nothing there.</summary>
sealed class ComponentKind
{
    static readonly ConcurrentDictionary<Type, ComponentKind> known = new();

    internal readonly bool Steps, Resizes, Listens;

    ComponentKind(Type type)
    {
        const BindingFlags steps = BindingFlags.Instance | BindingFlags.NonPublic;
        bool Overrides(string method, params Type[] told) => type.GetMethod(method, steps, told)!.DeclaringType != typeof(Component);
        Steps = Overrides("OnFrame");
        Resizes = Overrides("OnResized");
        Listens = Overrides("OnPaused", typeof(bool)) || Overrides("OnFocus", typeof(bool));
    }

    internal static ComponentKind Of(Type type) => known.GetOrAdd(type, static t => new(t));
}
