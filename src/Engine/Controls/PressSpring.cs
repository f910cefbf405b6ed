using Pemko.Engine.Motion;
using Pemko.Engine.Time;

namespace Pemko.Engine.Controls;

/// <summary>How far a control has given way under a finger: quickly in, springing out.</summary>
sealed class PressSpring
{
    const float Pressed = .92f, SecondsIn = .08f, SecondsOut = .3f;

    float from = 1, to = 1;
    double since;

    internal float Value { get; private set; } = 1;

    /// <summary>Begins one step ahead, so that the picture which answers the finger shows it already.</summary>
    internal void Move(bool pressed, double now) => (from, to, since) = (Value, pressed ? Pressed : 1, now - GameClock.StepSeconds);

    internal void Reset() => Value = from = to = 1;

    /// <returns>whether it is still on its way</returns>
    internal bool Step(double now)
    {
        bool inwards = to < 1;
        float t = (float)(now - since) / (inwards ? SecondsIn : SecondsOut);
        Value = from + (to - from) * (inwards ? Ease.QuadOut : Ease.ElasticOut).At(t);
        return t < 1 && Value != to;
    }
}
