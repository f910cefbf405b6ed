using System.Reflection;
using Pemko.Engine.Scene;

namespace Pemko.Engine.StateMachines;

/// <summary>A moment of a clip at which the components of the machine's object are told: whichever has the method is called, with the text if there is one.</summary>
public sealed record ClipEvent(float Time, string Method, string? Text = null)
{
    const BindingFlags Any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    internal void Call(SceneObject o)
    {
        bool isHeard = false;
        foreach (var component in o.Components.ToArray())
        {
            if (component.GetType().GetMethod(Method, Any, Text == null ? [] : [typeof(string)]) is not { } method || IsInner(method)) continue;
            isHeard = true;
            try { method.Invoke(component, BindingFlags.DoNotWrapExceptions, null, Text == null ? [] : [Text], null); }
            catch (Exception error) { o.World.Log.Error($"{o.Path}: {component.GetType().Name}.{Method}, called by a clip, failed: {error}"); }
        }
        if (!isHeard) o.World.Log.ErrorOnce($"{o.Path}: a clip calls {Method}({(Text == null ? "" : "text")}), which none of its components has");
    }

    /// <summary>What the scene layer does for itself, such as a component's end, is nothing for a clip to call.</summary>
    static bool IsInner(MethodInfo method) => !method.IsPublic && method.DeclaringType!.Assembly == typeof(Component).Assembly;
}
