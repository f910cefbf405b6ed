using System.Numerics;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Input;

/// <summary>A touch as it is in this frame, for components that look at all of them every frame.</summary>
/// <param name="Pixels">In the window, from its upper left corner downwards.</param>
public readonly record struct Touch(int Id, Vector2 Pixels, TouchPhase Phase)
{
    /// <summary>The topmost object that takes touches under it now.</summary>
    public SceneObject? Hit => World.Current.Pointers.Topmost(Pixels);

    /// <summary>It lies on this object or something that belongs to it, and not on a popup or anything else in front.</summary>
    public bool IsOn(SceneObject o) => Hit is { } hit && (hit == o || hit.IsBelow(o));
}

public enum TouchPhase { Began, Moved, Stationary, Ended, Cancelled }
