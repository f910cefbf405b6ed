using System.Reflection;

namespace Pemko.Engine.Resources.Templates;

/// <summary>Finds the method that an event of a template calls.</summary>
static class Methods
{
    /// <summary>With arguments: one that takes as many. Without: one that takes what the event tells, else one that takes nothing.</summary>
    internal static MethodInfo Find(Type component, string name, Type delegateType, int arguments)
    {
        var all = component.GetMethods(BindingFlags.Public | BindingFlags.Instance).Where(m => !m.IsSpecialName).ToList();
        var named = all.Where(m => m.Name == name).ToList();
        if (named.Count == 0) throw new FormatException($"{component.Name} has no public method \"{name}\"{Closest.To(name, all.Select(m => m.Name))}");
        var told = delegateType.GetMethod("Invoke")!.GetParameters().Select(p => p.ParameterType).ToArray();
        return named.Find(m => arguments > 0 ? m.GetParameters().Length == arguments : Takes(m, told))
            ?? named.Find(m => arguments == 0 && m.GetParameters().Length == 0)
            ?? throw new FormatException($"{component.Name}.{name} takes other arguments: {string.Join(", ", named[0].GetParameters().Select(p => $"{p.ParameterType.Name} {p.Name}"))}");
    }

    static bool Takes(MethodInfo method, Type[] told)
    {
        var parameters = method.GetParameters();
        return parameters.Length == told.Length && parameters.Zip(told).All(p => p.First.ParameterType.IsAssignableFrom(p.Second));
    }
}
