using static System.MathF;

namespace Pemko.Engine.Motion;

/// <summary>The shapes behind the names in <see cref="Ease"/>.</summary>
public static class Eases
{
    /// <summary>How far the value has come, 0 to 1 and with some eases beyond, when the part t of the time is over.</summary>
    public static float At(this Ease ease, float t) => t <= 0 ? 0 : t >= 1 ? 1 : ease switch
    {
        Ease.Linear => t,
        Ease.SineIn => Sine(t), Ease.SineOut => Out(Sine, t), Ease.SineInOut => .5f - Cos(t * PI) / 2,
        Ease.QuadIn => Quad(t), Ease.QuadOut => Out(Quad, t), Ease.QuadInOut => InOut(Quad, t),
        Ease.CubicIn => Cubic(t), Ease.CubicOut => Out(Cubic, t), Ease.CubicInOut => InOut(Cubic, t),
        Ease.QuartIn => Quart(t), Ease.QuartOut => Out(Quart, t), Ease.QuartInOut => InOut(Quart, t),
        Ease.ExpoIn => Expo(t), Ease.ExpoOut => Out(Expo, t), Ease.ExpoInOut => InOut(Expo, t),
        Ease.BackIn => Back(t), Ease.BackOut => Out(Back, t), Ease.BackInOut => InOut(Back, t),
        Ease.BounceIn => Bounce(t), Ease.BounceOut => Out(Bounce, t), Ease.BounceInOut => InOut(Bounce, t),
        Ease.ElasticIn => Elastic(t), Ease.ElasticOut => Out(Elastic, t), Ease.ElasticInOut => InOut(Elastic, t),
        Ease.Settle => (1 - Exp(-4.07f * t) * (Cos(5.07f * t) + .803f * Sin(5.07f * t))) / 1.0069f,
        Ease.Hold => 0,
        _ => throw new ArgumentOutOfRangeException(nameof(ease), ease, null),
    };

    /// <summary>Finds an ease by the way data files write it: "sine-in-out".</summary>
    public static bool TryParse(string? name, out Ease ease)
    {
        ease = default;
        return name is { Length: > 0 } && char.IsAsciiLetterLower(name[0]) && Enum.TryParse(name.Replace("-", ""), ignoreCase: true, out ease);
    }

    static float Out(Func<float, float> shape, float t) => 1 - shape(1 - t);

    static float InOut(Func<float, float> shape, float t) => t < .5f ? shape(2 * t) / 2 : 1 - shape(2 - 2 * t) / 2;

    static float Sine(float t) => 1 - Cos(t * PI / 2);
    static float Quad(float t) => t * t;
    static float Cubic(float t) => t * t * t;
    static float Quart(float t) => t * t * t * t;
    static float Expo(float t) => Pow(2, 10 * t - 10);
    static float Back(float t) => t * t * (2.70158f * t - 1.70158f);
    static float Elastic(float t) => -Pow(2, 10 * t - 10) * Sin((t * 10 - 10.75f) * 2 * PI / 3);

    /// <summary>A ball that falls and jumps three times, each time a quarter as high; seen backwards, since this is the way in.</summary>
    static float Bounce(float t)
    {
        t = (1 - t) * 2.75f;
        var (middle, low) = t switch { < 1 => (0f, 0f), < 2 => (1.5f, .75f), < 2.5f => (2.25f, .9375f), _ => (2.625f, .984375f) };
        return 1 - (t - middle) * (t - middle) - low;
    }
}
