using System.Numerics;
using Pemko.Engine.Scene;

namespace Pemko.Engine.StateMachines;

/// <summary>The scale of one object while clips play: that at which it rests, times what the tracks for both axes say.</summary>
sealed class AnimatedScale(SceneObject target)
{
    Vector2 rest = target.Scale, written = target.Scale;

    public Vector2 Times { get; private set; } = Vector2.One;

    public Vector2 Rest => target.Scale == written ? rest : target.Scale;       // else somebody scaled it

    public void Write(Vector2 times)
    {
        rest = Rest;
        Times = times;
        target.Scale = rest * times;
        written = target.Scale;
    }
}
