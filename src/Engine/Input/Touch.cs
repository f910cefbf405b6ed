using System.Numerics;

namespace Pemko.Engine.Input;

/// <summary>A touch as it is in this frame, for components that look at all of them every frame.</summary>
/// <param name="Pixels">In the window, from its upper left corner downwards.</param>
public readonly record struct Touch(int Id, Vector2 Pixels, TouchPhase Phase);

public enum TouchPhase { Began, Moved, Stationary, Ended, Cancelled }
