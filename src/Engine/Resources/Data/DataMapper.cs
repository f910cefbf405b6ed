using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;
using Pemko.Engine.Resources.Templates;

namespace Pemko.Engine.Resources.Data;

/// <summary>Fills types of the game from a data file. <see cref="DataNode.As{T}"/> tells the rules.</summary>
static class DataMapper
{
    static readonly ConcurrentDictionary<Type, Func<DataNode, object?>> readers = new();

    internal static object? Read(Type type, DataNode node) => readers.GetOrAdd(type, ReaderOf)(node);

    static Func<DataNode, object?> ReaderOf(Type type)
    {
        if (Nullable.GetUnderlyingType(type) is { } inner) return node => node.IsNothing ? null : Read(inner, node);
        if (type == typeof(DataNode)) return static node => node;
        if (type == typeof(string)) return static node => node.Text;
        if (type == typeof(bool)) return static node => node.YesNo;
        if (type == typeof(float)) return static node => node.Number;
        if (type.IsEnum) return node => Enum(type, node);
        if (type.IsPrimitive) return node => Number(type, node);
        if (type.GetMethod("Read", [typeof(DataNode)]) is { } own && own.ReturnType == type) return node => own.Invoke(null, BindingFlags.DoNotWrapExceptions, null, [node], null);
        if (IsMap(type)) return node => Map(type.GetGenericArguments(), node);
        if (IsList(type)) return node => List(type, node);
        var (shape, parse) = (new DataShape(type), type.GetMethod("Parse", [typeof(string)]));
        return node => node.IsText && parse != null ? Parse(parse, node) : shape.Make(node);
    }

    static object Number(Type type, DataNode node)
    {
        double number = node.Precise;
        try
        {
            var value = Convert.ChangeType(number, type);
            if (Convert.ToDouble(value) == number) return value;
        }
        catch (OverflowException) { }
        throw node.Error($"{node} is no {type.Name}");
    }

    static object Enum(Type type, DataNode node) =>
        System.Enum.GetNames(type).FirstOrDefault(name => name.Equals(node.Text, StringComparison.OrdinalIgnoreCase)) is { } name ? System.Enum.Parse(type, name)
            : throw node.Error($"\"{node.Text}\" is none of {string.Join(", ", System.Enum.GetNames(type))}");

    static bool IsMap(Type type) => type.IsGenericType && type.GetGenericTypeDefinition() is var kind
        && (kind == typeof(Dictionary<,>) || kind == typeof(IReadOnlyDictionary<,>) || kind == typeof(IDictionary<,>));

    static IDictionary Map(Type[] types, DataNode node)
    {
        if (!node.IsObject) throw node.Error($"an object in braces belongs here, not {node}");
        var map = (IDictionary)Activator.CreateInstance(typeof(Dictionary<,>).MakeGenericType(types))!;
        foreach (var (name, value) in node.Fields) map.Add(Key(types[0], name, value), Read(types[1], value));
        return map;
    }

    static object Key(Type type, string name, DataNode node)
    {
        try { return type == typeof(string) ? name : ValueReader.Plain(type, name)!; }
        catch (FormatException error) { throw node.Error(error.Message); }
    }

    static bool IsList(Type type) => type.IsArray || type.IsGenericType && type.IsAssignableTo(typeof(IEnumerable));

    /// <summary>One value is a list of itself.</summary>
    static object List(Type type, DataNode node)
    {
        var itemType = type.GetElementType() ?? type.GetGenericArguments()[0];
        var items = node.Items;
        var array = Array.CreateInstance(itemType, items.Length);
        for (int i = 0; i < items.Length; i++) array.SetValue(Read(itemType, items[i]), i);
        return type.IsInstanceOfType(array) ? array : Activator.CreateInstance(type, array)!;
    }

    /// <summary>Such as that of colours.</summary>
    static object? Parse(MethodInfo parse, DataNode node)
    {
        try { return parse.Invoke(null, BindingFlags.DoNotWrapExceptions, null, [node.Text], null); }
        catch (FormatException error) { throw node.Error(error.Message); }
    }
}
