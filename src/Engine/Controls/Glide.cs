namespace Pemko.Engine.Controls;

/// <summary>How scrolled content moves along one axis when no finger holds it.</summary>
sealed class Glide
{
    /// <summary>What is left of the speed after a second, and how quickly it springs back and follows the wheel.</summary>
    const float Friction = .1f, Spring = 12, Wheel = 14, Slowest = 2;

    float speed, last = float.NaN, push;

    internal void Stop() => (speed, last, push) = (0, float.NaN, 0);

    internal void Push(float distance) => push += distance;

    /// <summary>Takes the speed of the finger.</summary>
    internal void Follow(float start, float seconds)
    {
        if (!float.IsNaN(last) && seconds > 0) speed += ((start - last) / seconds - speed) * Math.Min(1, seconds * 10);
        (last, push) = (start, 0);
    }

    /// <returns>where the content begins now</returns>
    internal float Step(in ScrollRange range, float seconds, bool inertia, bool elastic)
    {
        last = float.NaN;
        if (!inertia) speed = 0;
        float start = range.Start, end = range.Clamp(start);
        if (start != end) return Return(start, end, seconds, elastic);
        if (speed == 0 && push == 0) return start;
        float pushed = push * Share(Wheel, seconds);
        push = MathF.Abs(push) < .5f ? 0 : push - pushed;
        start = range.Clamp(start + pushed) + speed * seconds;
        speed = MathF.Abs(speed) < Slowest ? 0 : speed * MathF.Pow(Friction, seconds);
        return elastic ? start : range.Clamp(start);
    }

    float Return(float start, float end, float seconds, bool elastic)
    {
        push = 0;
        speed *= 1 - Share(2 * Spring, seconds);
        start += speed * seconds;
        start += (end - start) * Share(Spring, seconds);
        if (elastic && MathF.Abs(start - end) > .1f) return start;
        speed = 0;
        return end;
    }

    static float Share(float rate, float seconds) => 1 - MathF.Exp(-rate * seconds);
}
