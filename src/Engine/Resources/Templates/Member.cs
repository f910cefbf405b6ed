using System.Collections.Concurrent;
using System.Reflection;

namespace Pemko.Engine.Resources.Templates;

/// <summary>What a template can set on a component: a public property, field or event. Bound once, then as fast as a plain call.</summary>
sealed class Member
{
    static readonly ConcurrentDictionary<(Type, string), Member?> known = new();

    Member(MemberInfo info, Type valueType, Action<object, object?> set) => (Info, ValueType, Set, Names) = (info, valueType, set, info.GetCustomAttribute<ResourceNameAttribute>());

    internal MemberInfo Info { get; }
    internal Type ValueType { get; }

    /// <summary>What the value names, if it names a file.</summary>
    internal ResourceNameAttribute? Names { get; }
    internal Action<object, object?> Set { get; }

    internal static Member Of(Type type, string name) => known.GetOrAdd((type, name), static key => Bind(key.Item1, key.Item2))
        ?? throw new FormatException($"{type.Name} has no \"{name}\" to set{Closest.To(name, All(type))}");

    static Member? Bind(Type type, string name) => type.GetMember(name, BindingFlags.Public | BindingFlags.Instance).FirstOrDefault(CanBeSet) switch
    {
        PropertyInfo property => new(property, property.PropertyType, Setter(property)),
        FieldInfo field => new(field, field.FieldType, field.SetValue),
        EventInfo happening => new(happening, happening.EventHandlerType!, (target, handler) => happening.AddEventHandler(target, (Delegate?)handler)),
        _ => null,
    };

    static bool CanBeSet(MemberInfo member) => member switch
    {
        PropertyInfo property => property.SetMethod?.IsPublic == true && property.GetIndexParameters().Length == 0,
        FieldInfo field => !field.IsInitOnly,
        EventInfo => true,
        _ => false,
    };

    static IEnumerable<string> All(Type type) => type.GetMembers(BindingFlags.Public | BindingFlags.Instance).Where(CanBeSet).Select(m => m.Name);

    static Action<object, object?> Setter(PropertyInfo property) =>
        ((SetterMaker)Activator.CreateInstance(typeof(SetterMaker<,>).MakeGenericType(property.DeclaringType!, property.PropertyType))!).Make(property.SetMethod!);

    abstract class SetterMaker
    {
        internal abstract Action<object, object?> Make(MethodInfo method);
    }

    sealed class SetterMaker<TTarget, TValue> : SetterMaker
    {
        internal override Action<object, object?> Make(MethodInfo method)
        {
            var set = method.CreateDelegate<Action<TTarget, TValue>>();
            return (target, value) => set((TTarget)target, (TValue)value!);
        }
    }
}
