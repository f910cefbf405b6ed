using System.Globalization;
using SkiaSharp;

namespace Pemko.Engine.Resources.Pictures;

/// <summary>Reads the numbers, colours and transforms that stand in the attributes of vector files.</summary>
static class SvgValues
{
    public static float Number(string? text, float missing = 0)
    {
        if (text is null) return missing;
        ReadOnlySpan<char> rest = text;
        if (!TryNumber(ref rest, out var number)) throw new FormatException($"\"{text}\" is no number");
        return rest.StartsWith("%") ? number / 100 : number;
    }

    public static float[] Numbers(ReadOnlySpan<char> rest)
    {
        var numbers = new List<float>(6);
        while (TryNumber(ref rest, out var number)) numbers.Add(number);
        return [.. numbers];
    }

    /// <summary>Numbers may follow each other without a gap: "1-.5.5" holds three.</summary>
    static bool TryNumber(ref ReadOnlySpan<char> rest, out float number)
    {
        rest = rest.TrimStart(" ,\t\r\n");
        var end = 0;
        var hasPoint = false;
        for (; end < rest.Length; end++)
        {
            var c = rest[end];
            if (c == '.' && !hasPoint) hasPoint = true;
            else if (c is 'e' or 'E' && end > 0) hasPoint = true;
            else if (c is '-' or '+' ? end > 0 && rest[end - 1] is not ('e' or 'E') : !char.IsAsciiDigit(c)) break;
        }
        if (!float.TryParse(rest[..end], NumberStyles.Float, null, out number)) return false;
        rest = rest[end..];
        return true;
    }

    public static SKColor Color(string text)
    {
        if (text.StartsWith("rgb"))
        {
            var parts = Numbers(text.AsSpan(text.IndexOf('(') + 1));
            return new((byte)parts[0], (byte)parts[1], (byte)parts[2], parts.Length > 3 ? (byte)MathF.Round(parts[3] * 255) : (byte)255);
        }
        return text switch
        {
            "white" => SKColors.White,
            "black" => SKColors.Black,
            "gray" => SKColors.Gray,
            "silver" => SKColors.Silver,
            _ => SKColor.TryParse(text, out var color) ? color : throw new FormatException($"\"{text}\" is no colour; write #rrggbb"),
        };
    }

    public static SKMatrix Transform(string? text)
    {
        var matrix = SKMatrix.Identity;
        ReadOnlySpan<char> rest = text;
        while (rest.IndexOf('(') is >= 0 and var open)
        {
            var close = rest.IndexOf(')');
            if (close < open) throw new FormatException($"\"{text}\" is no transform");
            matrix = matrix.PreConcat(Transform(rest[..open].Trim(" ,\t\r\n").ToString(), Numbers(rest[(open + 1)..close])));
            rest = rest[(close + 1)..];
        }
        return matrix;
    }

    static SKMatrix Transform(string name, float[] n) => (name, n.Length) switch
    {
        ("translate", 1) => SKMatrix.CreateTranslation(n[0], 0),
        ("translate", 2) => SKMatrix.CreateTranslation(n[0], n[1]),
        ("scale", 1) => SKMatrix.CreateScale(n[0], n[0]),
        ("scale", 2) => SKMatrix.CreateScale(n[0], n[1]),
        ("rotate", 1) => SKMatrix.CreateRotationDegrees(n[0]),
        ("rotate", 3) => SKMatrix.CreateRotationDegrees(n[0], n[1], n[2]),
        ("matrix", 6) => new(n[0], n[2], n[4], n[1], n[3], n[5], 0, 0, 1),
        _ => throw new FormatException($"the transform \"{name}\" with {n.Length} numbers is unknown"),
    };
}
