using System.Globalization;

namespace Pemko.Engine.Motion;

/// <summary>A value over time, given by keys in the order of their times. Before the first and after the last it stands still.</summary>
public sealed class ValueCurve
{
    readonly CurveKey[] keys;

    public ValueCurve(params CurveKey[] keys)
    {
        if (keys.Length == 0) throw new ArgumentException("A curve needs at least one key");
        for (int i = 1; i < keys.Length; i++)
            if (keys[i].Time < keys[i - 1].Time) throw new ArgumentException($"Key {i + 1} at {keys[i].Time} s comes before the one ahead of it");
        this.keys = keys;
    }

    /// <summary>"0,0 0.5,1,back-out 2,0", as templates write it: time and value of each key, and perhaps how the value gets there.</summary>
    public static ValueCurve Parse(string text)
    {
        try { return new([.. text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(ParseKey)]); }
        catch (ArgumentException error) { throw new FormatException(error.Message); }
    }

    /// <summary>The time of the last key.</summary>
    public float Length => keys[^1].Time;

    public float At(float time)
    {
        if (time <= keys[0].Time) return keys[0].Value;
        for (int i = 1; i < keys.Length; i++)
            if (time < keys[i].Time) return Between(keys[i - 1], keys[i], time);
        return keys[^1].Value;
    }

    static CurveKey ParseKey(string text)
    {
        var parts = text.Split(',');
        var ease = Ease.SineInOut;
        bool isKey = parts.Length is 2 or 3 && (parts.Length == 2 || Eases.TryParse(parts[2], out ease));
        if (!isKey || !TryNumber(parts[0], out float time) || !TryNumber(parts[1], out float value)) throw new FormatException($"\"{text}\" is no key of a curve; write seconds,value or seconds,value,ease");
        return new(time, value, ease);
    }

    static bool TryNumber(string text, out float number) => float.TryParse(text, NumberStyles.Float, null, out number);

    static float Between(CurveKey from, CurveKey to, float time) =>
        float.Lerp(from.Value, to.Value, to.Ease.At((time - from.Time) / (to.Time - from.Time)));
}

/// <summary>A point of a curve; the ease says how the value gets here from the key before.</summary>
public readonly record struct CurveKey(float Time, float Value, Ease Ease = Ease.SineInOut);
