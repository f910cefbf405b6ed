using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;
using Pemko.Engine.Input;
using Pemko.Engine.Motion;
using Pemko.Engine.Time;

namespace Pemko.Engine.Scene;

/// <summary>What becomes of the values on a component when it is copied.</summary>
static class CopiedData
{
    internal enum Kind
    {
        /// <summary>Pictures, sounds, tables, services, and all that never changes: original and copy use the same.</summary>
        Shared,

        /// <summary>Happens to the original alone.</summary>
        Runs,

        /// <summary>Gets a list, set or map of its own.</summary>
        Collection,

        /// <summary>Gets a value of its own, part by part.</summary>
        Data,
    }

    const BindingFlags Declared = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly Type[] running = [typeof(Delegate), typeof(Routine), typeof(Animation), typeof(PointerData)];
    static readonly ConcurrentDictionary<Type, Kind> kinds = new();
    static readonly ConcurrentDictionary<Type, FieldInfo[]> fields = new();
    static readonly Func<object, object> clone = typeof(object).GetMethod(nameof(MemberwiseClone), Declared)!.CreateDelegate<Func<object, object>>();

    internal static Kind KindOf(Type type) => kinds.GetOrAdd(type, Sort);

    internal static object Clone(object data) => clone(data);

    internal static FieldInfo[] FieldsOf(Type type) => fields.GetOrAdd(type, static type =>
    {
        var all = new List<FieldInfo>();
        for (var t = type; t != null; t = t.BaseType) all.AddRange(t.GetFields(Declared).Where(f => !IsPlain(f.FieldType)));
        return [.. all];
    });

    internal static Array ToArray(IEnumerable items)
    {
        var all = items.Cast<object>().ToArray();
        var array = Array.CreateInstance(ItemOf(items.GetType()), all.Length);
        all.CopyTo(array, 0);
        if (items.GetType().GetGenericTypeDefinition() == typeof(Stack<>)) Array.Reverse(array);       // counts from its top
        return array;
    }

    /// <summary>What the compiler makes of [a, b] for a list that can't be changed becomes an array.</summary>
    internal static object MakeCollection(Type type, Array items) => type.Namespace == null ? items : Activator.CreateInstance(type, items)!;

    static Kind Sort(Type type)
    {
        if (IsPlain(type)) return Kind.Shared;
        if (Array.Exists(running, r => r.IsAssignableFrom(type))) return Kind.Runs;
        if (type.IsArray || IsCollection(type)) return Kind.Collection;
        bool isData = type.IsValueType || IsRecord(type) || HoldsValuesOnly(type);
        return isData && (MayPointIntoScene(type, []) || !type.IsValueType && !IsFixed(type)) ? Kind.Data : Kind.Shared;
    }

    internal static bool IsPlain(Type type) => type.IsPrimitive || type.IsEnum || type == typeof(string);

    static bool IsCollection(Type type) => typeof(IEnumerable).IsAssignableFrom(type) && type is { IsGenericType: true, IsInterface: false, Namespace: "System.Collections.Generic" or null };

    static Type ItemOf(Type collection) => collection.GetInterfaces().First(i => i.IsGenericType && i.GetGenericTypeDefinition() == typeof(IEnumerable<>)).GetGenericArguments()[0];

    static bool IsRecord(Type type) => type.GetMethod("<Clone>$") != null;

    static bool IsFixed(Type type) => Array.TrueForAll(type.GetFields(Declared), f => f.IsInitOnly);

    /// <summary>A class of the game without a constructor of its own only holds values together.</summary>
    static bool HoldsValuesOnly(Type type) =>
        type.GetConstructor(Type.EmptyTypes) != null && !typeof(IDisposable).IsAssignableFrom(type) && type.Namespace?.StartsWith("System", StringComparison.Ordinal) != true;

    static bool MayPointIntoScene(Type type, HashSet<Type> seen)
    {
        if (type == typeof(SceneObject) || typeof(Component).IsAssignableFrom(type)) return true;
        if (IsPlain(type) || !seen.Add(type)) return false;
        if (type.IsArray) return MayPointIntoScene(type.GetElementType()!, seen);
        if (Array.Exists(type.GetGenericArguments(), a => MayPointIntoScene(a, seen))) return true;
        if (type.Namespace?.StartsWith("System", StringComparison.Ordinal) == true) return false;
        return type.IsInterface || Array.Exists(type.GetFields(Declared), f => MayPointIntoScene(f.FieldType, seen));
    }
}
