using System.Collections.Concurrent;
using System.Reflection;

namespace Pemko.Engine.Scene;

/// <summary>What a copy of a component takes over: all that a template can set, events apart.</summary>
sealed class CopiedMembers
{
    const BindingFlags Declared = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly ConcurrentDictionary<Type, CopiedMembers> known = new();

    CopiedMembers(Type type)
    {
        for (var t = type; t != typeof(Component); t = t.BaseType!)
        {
            Fields.AddRange(t.GetFields(Declared).Where(f => f is { IsPublic: true, IsInitOnly: false }));
            foreach (var property in t.GetProperties(Declared))
            {
                if (property is not { SetMethod.IsPublic: true, GetMethod: not null } || property.GetIndexParameters().Length > 0) continue;
                if (t.GetField($"<{property.Name}>k__BackingField", Declared) is { } field) Fields.Add(field);
                else Computed.Add(property);
            }
        }
    }

    internal List<FieldInfo> Fields { get; } = [];

    /// <summary>Properties that keep their value elsewhere; these are set, as a template does it.</summary>
    internal List<PropertyInfo> Computed { get; } = [];

    internal static CopiedMembers Of(Type type) => known.GetOrAdd(type, static t => new(t));
}
