using System.Diagnostics.CodeAnalysis;

namespace Pemko.Engine.Scene;

/// <summary>A destroyed object or component counts as none. Ask for it with <c>Exists()</c> wherever a reference may have outlived its object.</summary>
public static class Existence
{
    public static bool Exists([NotNullWhen(true)] this SceneObject? sceneObject) => sceneObject is { IsDestroyed: false };

    public static bool Exists([NotNullWhen(true)] this Component? component) => component is { IsDestroyed: false };
}
