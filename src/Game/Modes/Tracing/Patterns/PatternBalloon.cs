using Pemko.Engine.StateMachines;

namespace Pemko.Game.Modes.Tracing.Patterns;

/// <summary>A balloon of a <see cref="BalloonGrid"/>.</summary>
public sealed class PatternBalloon : Component
{
    public Picture Image { get; set; } = null!;

    public (int X, int Y) Cell { get; private set; }

    public void SetBalloonData((int X, int Y) cell, string picture) => (Cell, Image.Sprite) = (cell, picture);

    public void PlayAnimation(string trigger) => Object.Need<StateMachine>().Trigger(trigger);
}
