using System.Reflection;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Resources.Templates;

/// <summary>The components that templates can name, by their short class names.</summary>
sealed class ComponentTypes
{
    readonly HashSet<Assembly> assemblies = [];
    readonly Dictionary<string, Type> types = [];

    internal IReadOnlyCollection<Assembly> Assemblies => assemblies;

    internal void Add(Assembly assembly)
    {
        if (!assemblies.Add(assembly)) return;
        foreach (var type in assembly.GetTypes())
            if (type.IsSubclassOf(typeof(Component)) && !type.IsAbstract && !type.IsGenericType && !type.IsNested && !types.TryAdd(type.Name, type))
                throw new InvalidOperationException($"{type.FullName} and {types[type.Name].FullName} share a name; templates couldn't tell them apart");
    }

    internal Type Find(string name) =>
        types.GetValueOrDefault(name) ?? throw new FormatException($"there is no component \"{name}\"{Closest.To(name, types.Keys)}");
}
