using System.Reflection;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Resources.Templates;

/// <summary>A call with its arguments fixed by the template: "Board.Pick(3)". What the event itself would tell is left out.</summary>
sealed class PreparedCall(Component target, MethodInfo method, object?[] arguments) : ICopiedTarget
{
    public ICopiedTarget CopyFor(Func<object?, object?> copyOf) => new PreparedCall((Component)copyOf(target)!, method, [.. arguments.Select(copyOf)]);

    internal Delegate As(Type delegateType)
    {
        var told = delegateType.GetMethod("Invoke")!.GetParameters();
        var run = GetType().GetMethods(BindingFlags.Instance | BindingFlags.NonPublic).First(m => m.Name == nameof(Run) && m.GetParameters().Length == told.Length);
        if (told.Length > 0) run = run.MakeGenericMethod([.. told.Select(p => p.ParameterType)]);
        return run.CreateDelegate(delegateType, this);
    }

    void Run() => method.Invoke(target, BindingFlags.DoNotWrapExceptions, null, arguments, null);

    void Run<T>(T _) => Run();

    void Run<T1, T2>(T1 _, T2 __) => Run();
}
