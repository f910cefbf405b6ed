namespace Pemko.Engine.Skeletons;

/// <summary>How a value travels from one key of a clip to the next.</summary>
enum Ease : byte { SineInOut, Linear, Hold, QuadIn, QuadOut, CubicOut, BackIn, Settle }

static class Eases
{
    public static Ease Parse(string name) => name switch
    {
        "sine-in-out" => Ease.SineInOut,
        "linear" => Ease.Linear,
        "hold" => Ease.Hold,
        "quad-in" => Ease.QuadIn,
        "quad-out" => Ease.QuadOut,
        "cubic-out" => Ease.CubicOut,
        "back-in" => Ease.BackIn,
        "settle" => Ease.Settle,
        _ => throw new FormatException($"unknown ease \"{name}\""),
    };

    public static float At(this Ease ease, float t) => ease switch
    {
        Ease.Linear => t,
        Ease.Hold => t < 1 ? 0 : 1,
        Ease.QuadIn => t * t,
        Ease.QuadOut => 1 - (1 - t) * (1 - t),
        Ease.CubicOut => 1 - (1 - t) * (1 - t) * (1 - t),
        Ease.BackIn => t * t * (2.70158f * t - 1.70158f),
        Ease.Settle => (1 - MathF.Exp(-4.07f * t) * (MathF.Cos(5.07f * t) + .803f * MathF.Sin(5.07f * t))) / 1.0069f, // a little too far, then home
        _ => .5f - MathF.Cos(t * MathF.PI) / 2,
    };
}
