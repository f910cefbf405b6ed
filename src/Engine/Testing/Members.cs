using System.Reflection;

namespace Pemko.Engine.Testing;

/// <summary>Fields, properties and methods of a type and all that it builds on, private ones too.</summary>
static class Members
{
    internal static MemberInfo? Find(Type type, string name, bool ofType) =>
        All(type, ofType).FirstOrDefault(m => m.Name == name && m is PropertyInfo or FieldInfo or MethodInfo);

    internal static IEnumerable<string> Names(Type type) => All(type, false).Select(m => m.Name).Where(n => !n.Contains('<') && !n.Contains('_'));

    /// <summary>The methods of this name that take this many arguments.</summary>
    internal static List<MethodInfo> Overloads(MethodInfo one, int arguments)
    {
        var all = All(one.ReflectedType!, one.IsStatic).OfType<MethodInfo>().Where(m => m.Name == one.Name && Takes(m, arguments)).ToList();
        return all.Count > 0 ? all : throw new StageException($"{one.Name} takes ({string.Join(", ", one.GetParameters().Select(p => $"{p.ParameterType.Name} {p.Name}"))})");
    }

    static bool Takes(MethodInfo method, int arguments)
    {
        var parameters = method.GetParameters();
        return arguments <= parameters.Length && parameters.Skip(arguments).All(p => p.IsOptional);
    }

    static IEnumerable<MemberInfo> All(Type type, bool ofType)
    {
        var which = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly | (ofType ? BindingFlags.Static : BindingFlags.Instance);
        for (var t = type; t != null; t = t.BaseType)
            foreach (var member in t.GetMembers(which)) yield return member;
    }
}
