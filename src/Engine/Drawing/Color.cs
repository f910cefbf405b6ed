using System.Globalization;
using System.Numerics;

namespace Pemko.Engine.Drawing;

/// <summary>A colour with straight (not premultiplied) opacity; each part runs from 0 to 1.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1), Black = new(0, 0, 0), Clear = new(1, 1, 1, 0);

    public Color WithAlpha(float alpha) => this with { A = alpha };

    public static Color Lerp(Color from, Color to, float t) => new(Vector4.Lerp(from.Vector, to.Vector, t));

    public static Color operator *(Color a, Color b) => new(a.Vector * b.Vector);

    Vector4 Vector => new(R, G, B, A);

    Color(Vector4 v) : this(v.X, v.Y, v.Z, v.W) { }

    /// <summary>#RRGGBB or #RRGGBBAA, as texts and templates write it.</summary>
    public static Color Parse(string text) =>
        TryParse(text, out var color) ? color : throw new FormatException($"\"{text}\" is no colour; write #RRGGBB or #RRGGBBAA");

    public static bool TryParse(ReadOnlySpan<char> text, out Color color)
    {
        color = White;
        if (text.Length is not (7 or 9) || text[0] != '#' || !uint.TryParse(text[1..], NumberStyles.HexNumber, null, out var number)) return false;
        if (text.Length == 7) number = number << 8 | 0xff;
        color = new((number >> 24) / 255f, (number >> 16 & 255) / 255f, (number >> 8 & 255) / 255f, (number & 255) / 255f);
        return true;
    }

    public override string ToString() => $"#{Byte(R):x2}{Byte(G):x2}{Byte(B):x2}{Byte(A):x2}";

    static int Byte(float part) => (int)MathF.Round(Math.Clamp(part, 0, 1) * 255);
}
