using System.Numerics;

namespace Pemko.Engine.Effects;

/// <summary>One crowd of an effect as its file describes it. The README beside the files tells what each field does.</summary>
sealed record EffectPart
{
    public required string[] Shape { get; init; }

    /// <summary>Colours, or names of palettes.</summary>
    public string[] Tint { get; init; } = [];

    public int Count { get; init; } = 1;
    public float Delay { get; init; }
    public float Over { get; init; }
    public float Every { get; init; }

    public Vector2 At { get; init; }
    public EffectArea Area { get; init; }
    public Between Angle { get; init; } = new(0, 360);
    public float Loose { get; init; } = .8f;
    public string? Figure { get; init; }

    public Between Speed { get; init; }
    public float Drag { get; init; }
    public float Fall { get; init; }
    public Vector2 Sway { get; init; }
    public float Orbit { get; init; }
    public bool Stays { get; init; }

    public Between Life { get; init; } = new(1, 1);
    public float Fade { get; init; } = .7f;
    public float Opacity { get; init; } = 1;
    public float[] Size { get; init; } = [20];
    public float Vary { get; init; }

    public Between Turn { get; init; }
    public bool Aim { get; init; }
    public bool Fan { get; init; }
    public float Stretch { get; init; }
    public int Trail { get; init; }
    public float Flutter { get; init; }
    public float Frame { get; init; }

    public string? Then { get; init; }

    /// <summary>The size at a moment of a life that runs from 0 to 1.</summary>
    public float SizeAt(float life)
    {
        float place = life * (Size.Length - 1);
        int i = Math.Min((int)place, Size.Length - 2);
        return i < 0 ? Size[0] : float.Lerp(Size[i], Size[i + 1], place - i);
    }
}
