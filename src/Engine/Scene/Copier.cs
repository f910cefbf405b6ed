using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Pemko.Engine.Scene;

/// <summary>Copies components field by field and turns what points into the copied tree to the copies: objects, components, lists and handlers.</summary>
sealed class Copier
{
    static readonly ConcurrentDictionary<Type, FieldInfo[]> fields = new();

    readonly Dictionary<object, object> copies = [];
    readonly List<(Component From, Component To)> components = [];

    internal void Add(SceneObject from, SceneObject to)
    {
        copies[from] = to;
        foreach (var component in from.Components)
        {
            var copy = (Component)Activator.CreateInstance(component.GetType(), true)!;
            to.Add(copy);
            copies[component] = copy;
            components.Add((component, copy));
        }
    }

    internal void CopyComponents()
    {
        foreach (var (from, to) in components)
            foreach (var field in fields.GetOrAdd(from.GetType(), FieldsOf))
                if (!StaysOwn(field, field.GetValue(from))) field.SetValue(to, Copy(field.GetValue(from)));
        foreach (var (from, to) in components)
        {
            to.TakeSwitch(from);
            to.OnCopied();
        }
    }

    object? Copy(object? value) => value switch
    {
        null or string => value,
        SceneObject or Component => copies.GetValueOrDefault(value, value),
        Delegate handlers => Copy(handlers),
        Array array => Copy(array),
        IList { IsReadOnly: false } list when value.GetType().IsGenericType => Fill((IList)Activator.CreateInstance(value.GetType())!, list),
        IList fixedList when value.GetType().IsDefined(typeof(CompilerGeneratedAttribute)) => Copy(ToArray(fixedList)),       // [a, b] written for an IReadOnlyList
        IDictionary map when value.GetType().IsGenericType => Fill((IDictionary)Activator.CreateInstance(value.GetType())!, map),
        ITuple { Length: < 8 } pair and ValueType => Activator.CreateInstance(value.GetType(), [.. Enumerable.Range(0, pair.Length).Select(i => Copy(pair[i]))]),
        _ when IsPlainCollection(value) => Activator.CreateInstance(value.GetType(), Copy(ToArray((IEnumerable)value))),
        _ => value,
    };

    /// <summary>Sets, queues, stacks: all that can be made from their items.</summary>
    static bool IsPlainCollection(object value) => value is IEnumerable && value.GetType() is { IsGenericType: true, Namespace: "System.Collections.Generic" };

    static Array ToArray(IEnumerable items)
    {
        var all = items.Cast<object>().ToArray();
        var array = Array.CreateInstance(items.GetType().GetGenericArguments()[0], all.Length);
        all.CopyTo(array, 0);
        if (items.GetType().GetGenericTypeDefinition() == typeof(Stack<>)) Array.Reverse(array);       // counts from its top
        return array;
    }

    Array Copy(Array array)
    {
        var copy = (Array)array.Clone();
        if (!array.GetType().GetElementType()!.IsPrimitive && array.Rank == 1)
            for (int i = 0; i < copy.Length; i++) copy.SetValue(Copy(copy.GetValue(i)), i);
        return copy;
    }

    IList Fill(IList copy, IList items)
    {
        foreach (var item in items) copy.Add(Copy(item));
        return copy;
    }

    IDictionary Fill(IDictionary copy, IDictionary items)
    {
        foreach (DictionaryEntry item in items) copy[Copy(item.Key)!] = Copy(item.Value);
        return copy;
    }

    /// <summary>Handlers on components go along; what else listens to the original listens to it alone.</summary>
    Delegate? Copy(Delegate handlers)
    {
        Delegate? sum = null;
        foreach (var one in handlers.GetInvocationList())
        {
            if (one.Target is not (Component or SceneObject or ICopiedTarget or null)) continue;
            var target = one.Target is ICopiedTarget between ? between.CopyFor(Copy) : Copy(one.Target);
            sum = Delegate.Combine(sum, Delegate.CreateDelegate(one.GetType(), target, one.Method));
        }
        return sum;
    }

    /// <summary>A helper that a component makes for itself and never changes for another one.</summary>
    static bool StaysOwn(FieldInfo field, object? value) =>
        field.IsInitOnly && value is not (null or string or ValueType or SceneObject or Component or Delegate or IEnumerable);

    static FieldInfo[] FieldsOf(Type type)
    {
        var all = new List<FieldInfo>();
        for (var t = type; t != typeof(Component); t = t.BaseType!)
            all.AddRange(t.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
                .Where(f => !IsOwn(t, f)));
        return [.. all];
    }

    static bool IsOwn(Type type, FieldInfo field) =>
        field.IsDefined(typeof(NotCopiedAttribute))
        || field.Name.StartsWith('<') && type.GetProperty(field.Name[1..field.Name.IndexOf('>')], BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
            ?.IsDefined(typeof(NotCopiedAttribute)) == true;
}
