using System.Reflection;
using System.Runtime.CompilerServices;
using Pemko.Engine.Resources.Templates;

namespace Pemko.Engine.Resources.Data;

/// <summary>The fields that a data file may give to a type: the parameters of its constructor and its properties.</summary>
sealed class DataShape
{
    readonly ConstructorInfo? constructor;
    readonly ParameterInfo[] parameters;
    readonly PropertyInfo[] properties;
    readonly Type type;

    internal DataShape(Type type)
    {
        this.type = type;
        constructor = type.GetConstructors(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
            .Where(c => c.GetParameters() is not [var only] || only.ParameterType != type)      // records can copy themselves
            .MaxBy(c => c.GetParameters().Length);
        parameters = constructor?.GetParameters() ?? [];
        properties = [.. type.GetProperties().Where(p => p.SetMethod != null && p.GetIndexParameters().Length == 0 && !Array.Exists(parameters, q => IsNamed(q.Name!, p.Name)))];
    }

    internal object Make(DataNode node)
    {
        if (node.IsList) return MakeFromList(node);
        if (!node.IsObject) throw node.Error($"an object in braces belongs here, not {node}");
        RefuseUnknown(node);
        var made = Construct([.. parameters.Select(p => Find(node, p.Name!) is { } given ? DataMapper.Read(p.ParameterType, given)
            : p.HasDefaultValue ? p.DefaultValue : throw node.Error($"\"{p.Name}\" is missing"))]);
        foreach (var property in properties)
        {
            if (Find(node, property.Name) is { } given) property.SetValue(made, DataMapper.Read(property.PropertyType, given));
            else if (property.IsDefined(typeof(RequiredMemberAttribute))) throw node.Error($"\"{property.Name}\" is missing");
        }
        return made;
    }

    /// <summary>Small things can be written as a row: [4, -80].</summary>
    object MakeFromList(DataNode node)
    {
        var items = node.Items;
        if (items.Length > parameters.Length || parameters.Skip(items.Length).Any(p => !p.HasDefaultValue))
            throw node.Error($"[{string.Join(", ", parameters.Select(p => p.Name))}] belongs here, not {items.Length} values");
        return Construct([.. parameters.Select((p, i) => i < items.Length ? DataMapper.Read(p.ParameterType, items[i]) : p.DefaultValue)]);
    }

    object Construct(object?[] values) => constructor == null ? Activator.CreateInstance(type)! : constructor.Invoke(BindingFlags.DoNotWrapExceptions, null, values, null);

    void RefuseUnknown(DataNode node)
    {
        var names = parameters.Select(p => p.Name!).Concat(properties.Select(p => p.Name)).ToList();
        foreach (var (name, value) in node.Fields)
            if (!names.Exists(n => IsNamed(n, name))) throw value.Error($"\"{name}\" is unknown here{Closest.To(name, names)}");
    }

    /// <summary>Null is as good as left out.</summary>
    static DataNode? Find(DataNode node, string name)
    {
        foreach (var (field, value) in node.Fields)
            if (IsNamed(field, name)) return value.IsNothing ? null : value;
        return null;
    }

    static bool IsNamed(string a, string b) => a.Equals(b, StringComparison.OrdinalIgnoreCase);
}
