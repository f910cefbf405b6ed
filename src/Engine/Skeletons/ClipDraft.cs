using Pemko.Engine.Motion;

namespace Pemko.Engine.Skeletons;

/// <summary>A motion as its file tells it, for no rig in particular. Changes give a new draft.</summary>
sealed record ClipDraft
{
    /// <summary>A number, or the name of a picture or drawing order; the ease says how the value gets here from the key before.</summary>
    public readonly record struct Key(float Time, float Value, string? Text = null, Ease Ease = Ease.SineInOut);

    /// <summary>Stands for the picture or the order that the character shows without any clip.</summary>
    public const string Usual = "usual";

    public float Length { get; init; }
    public bool Loops { get; init; }
    public bool IsMirrored { get; init; }
    public Dictionary<string, Key[]> Tracks { get; init; } = [];
    public (float Time, string Name)[] Events { get; init; } = [];
    public (float From, float To)[] Talk { get; init; } = [];

    /// <summary>The clips whose end this one goes on from, and that go on from it, when it is not the idle pose.</summary>
    public string? After { get; init; }
    public string? Before { get; init; }

    /// <summary>Why it ends in a pose of its own, for the check.</summary>
    public string? Why { get; init; }

    /// <summary>The one rig that this clip is made for.</summary>
    public string? For { get; init; }

    public static float Rest(string track) => Channel.IsScale(track) ? 1 : 0;

    /// <summary>A number track at a time. In a loop the last key leads on to the first.</summary>
    public float At(Key[] keys, float time)
    {
        int next = 0;
        while (next < keys.Length && keys[next].Time <= time) next++;
        bool early = next == 0, late = next == keys.Length;
        if ((early || late) && (!Loops || keys.Length == 1)) return keys[early ? 0 : ^1].Value;
        ref readonly Key a = ref keys[early ? ^1 : next - 1], b = ref keys[late ? 0 : next];
        float start = early ? a.Time - Length : a.Time, end = late ? b.Time + Length : b.Time;
        if (end <= start) return b.Value;       // the last key lies on the seam, and so does the time
        return a.Value + (b.Value - a.Value) * b.Ease.At((time - start) / (end - start));
    }
}
