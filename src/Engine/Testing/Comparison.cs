using System.Globalization;

namespace Pemko.Engine.Testing;

/// <summary>"==", "!=", "&lt;", "&gt;", "&lt;=" and "&gt;=" between two values. Numbers are compared as numbers, all else by what would be printed.</summary>
static class Comparison
{
    static readonly string[] signs = ["==", "!=", "<=", ">=", "<", ">"];

    /// <summary>The two sides and the sign between them; without one the sign is empty.</summary>
    internal static (string Left, string Sign, string Right) Split(string text)
    {
        bool quoted = false;
        for (int i = 0; i < text.Length; i++)
        {
            if (text[i] == '"') quoted = !quoted;
            if (quoted || Array.Find(signs, s => string.CompareOrdinal(text, i, s, 0, s.Length) == 0) is not { } sign) continue;
            return (text[..i].Trim(), sign, text[(i + sign.Length)..].Trim());
        }
        return (text.Trim(), "", "");
    }

    internal static bool Holds(object? left, string sign, object? right)
    {
        var (a, b) = (AsNumber(left), AsNumber(right));
        bool same = a != null && b != null ? a == b : Evaluator.Format(left) == Evaluator.Format(right);
        if (sign is "" or "==") return same;
        if (sign == "!=") return !same;
        if (a == null || b == null) throw new StageException($"{Evaluator.Format(left)} {sign} {Evaluator.Format(right)} compares no numbers");
        return sign switch { "<" => a < b, ">" => a > b, "<=" => a <= b, _ => a >= b };
    }

    /// <summary>Single precision and what a script writes meet in the digits that are printed.</summary>
    static decimal? AsNumber(object? value) =>
        value is IConvertible and not (string or bool or Enum) && decimal.TryParse(Evaluator.Format(value), NumberStyles.Float, null, out var number) ? number : null;
}
