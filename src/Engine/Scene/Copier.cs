using System.Collections;
using System.Reflection;

namespace Pemko.Engine.Scene;

/// <summary>Hands the values of components on to their copies and turns what points into the copied tree to the copies. The rule stands on <see cref="SceneObject.Copy"/>.</summary>
/// <param name="takes">Which components go along.</param>
sealed class Copier(Predicate<Component> takes)
{
    readonly Dictionary<object, object> copies = new(ReferenceEqualityComparer.Instance);
    readonly List<(Component From, Component To)> components = [];

    internal void Add(SceneObject from, SceneObject to)
    {
        copies[from] = to;
        foreach (var component in from.Components)
        {
            if (!takes(component)) continue;
            var copy = (Component)Activator.CreateInstance(component.GetType(), true)!;
            to.Add(copy);
            copies[component] = copy;
            components.Add((component, copy));
        }
    }

    internal void CopyValues()
    {
        foreach (var (from, to) in components)
            foreach (var field in CopiedMembers.Of(from.GetType()).Fields) field.SetValue(to, Copy(field.GetValue(from)));
        foreach (var (from, to) in components)
        {
            to.TakeSwitch(from);
            to.OnCopied(from);
            foreach (var property in CopiedMembers.Of(from.GetType()).Computed) CopyComputed(property, from, to);
        }
    }

    /// <summary>Last, so that nobody is told of the values that came before.</summary>
    internal void CopyWiring()
    {
        foreach (var (from, to) in components)
            foreach (var (set, handler) in from.Wiring) to.Wire(set, Copy(handler));
    }

    void CopyComputed(PropertyInfo property, Component from, Component to)
    {
        try
        {
            var value = property.GetValue(from);
            if (!Equals(value, property.GetValue(to))) property.SetValue(to, Copy(value));
        }
        catch (TargetInvocationException error) { from.World.Log.ErrorOnce($"{from.Object.Path}: {from.GetType().Name}.{property.Name} can't be copied: {error.InnerException}"); }
    }

    object? Copy(object? value) => value switch
    {
        null or string => value,
        SceneObject or Component => copies.GetValueOrDefault(value, value),
        Array array => Copy(array),
        _ => CopiedData.KindOf(value.GetType()) switch
        {
            CopiedData.Kind.Runs => null,
            CopiedData.Kind.Collection => CopiedData.MakeCollection(value.GetType(), Copy(CopiedData.ToArray((IEnumerable)value))),
            CopiedData.Kind.Data => copies.TryGetValue(value, out var known) ? known : CopyFields(value),
            _ => value,
        },
    };

    Array Copy(Array array)
    {
        var copy = (Array)array.Clone();
        if (array.Rank == 1 && !CopiedData.IsPlain(array.GetType().GetElementType()!))
            for (int i = 0; i < copy.Length; i++) copy.SetValue(Copy(copy.GetValue(i)), i);
        return copy;
    }

    object CopyFields(object data)
    {
        var copy = CopiedData.Clone(data);
        if (!data.GetType().IsValueType) copies[data] = copy;       // what two point at stays one
        foreach (var field in CopiedData.FieldsOf(data.GetType())) field.SetValue(copy, Copy(field.GetValue(copy)));
        return copy;
    }

    Delegate Copy(Delegate handler)
    {
        var target = handler.Target is ICopiedTarget between ? between.CopyFor(Copy) : Copy(handler.Target);
        return Delegate.CreateDelegate(handler.GetType(), target, handler.Method);
    }
}
