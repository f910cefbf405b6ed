using System.Reflection;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Resources.Templates;

/// <summary>A method of a component, called by a button or another event: "Board.Pick".</summary>
sealed class Handler(Type delegateType, Value component, MethodInfo method, Value[] arguments) : Value
{
    internal override Delegate? For(Made made)
    {
        if (component.For(made) is not Component target) return null;
        if (method.GetParameters().Length == 0 && delegateType != typeof(Action) || arguments.Length > 0)
            return new PreparedCall(target, method, [.. arguments.Select(a => a.For(made))]).As(delegateType);
        return method.CreateDelegate(delegateType, target);
    }
}
