using System.Collections;
using System.Reflection;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Testing;

/// <summary>A place that holds a value: a field, a property, an item of a list, or what a call gives back.</summary>
readonly record struct Spot(Type Type, Func<object?> Get, Action<object?>? Set)
{
    internal static Spot Of(object? owner, MemberInfo member, object?[]? arguments, Func<object?, Type, object?> convert) => member switch
    {
        PropertyInfo property => new(property.PropertyType, () => property.GetValue(owner), property.CanWrite ? value => property.SetValue(owner, value) : null),
        FieldInfo field when field.GetValue(owner) is IPerRun run => new(typeof(object), () => run.Value, null),
        FieldInfo field => new(field.FieldType, () => field.GetValue(owner), field.IsLiteral ? null : value => field.SetValue(owner, value)),
        MethodInfo method when arguments != null => Call(owner, Members.Overloads(method, arguments.Length), arguments, convert),
        _ => throw new StageException($"{member.Name} is a method; write {member.Name}()"),
    };

    internal static Spot Item(object owner, object? index, Func<object?, Type, object?> convert)
    {
        if (owner is IList list)
        {
            int at = (int)convert(index, typeof(int))!;
            if (at < 0 || at >= list.Count) throw new StageException($"there is no item {at}, only {list.Count}");
            return new(typeof(object), () => list[at], value => list[at] = value);
        }
        var items = owner.GetType().GetProperties().FirstOrDefault(p => p.GetIndexParameters().Length == 1)
            ?? throw new StageException($"{owner.GetType().Name} has no items");
        object?[] key = [convert(index, items.GetIndexParameters()[0].ParameterType)];
        return new(items.PropertyType, () => items.GetValue(owner, key), items.CanWrite ? value => items.SetValue(owner, value, key) : null);
    }

    /// <summary>The first one that can take the arguments.</summary>
    static Spot Call(object? owner, List<MethodInfo> methods, object?[] arguments, Func<object?, Type, object?> convert)
    {
        for (int i = 0; i < methods.Count - 1; i++)
        {
            try { return Call(owner, methods[i], arguments, convert); }
            catch (StageException) { }
        }
        return Call(owner, methods[^1], arguments, convert);
    }

    static Spot Call(object? owner, MethodInfo method, object?[] arguments, Func<object?, Type, object?> convert)
    {
        var all = method.GetParameters().Select((p, i) => i < arguments.Length ? convert(arguments[i], p.ParameterType) : p.DefaultValue).ToArray();
        return new(method.ReturnType, () => method.Invoke(owner, BindingFlags.DoNotWrapExceptions, null, all, null), null);
    }
}
