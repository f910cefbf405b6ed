using System.Globalization;
using System.Numerics;
using System.Text.RegularExpressions;
using SkiaSharp;

namespace Pemko.Workshop.Mockups;

/// <summary>One piece of a composed picture, measured as the scene measures: from the middle of the stage, upwards.</summary>
/// <param name="art">The folder from which the mock-up names its pictures.</param>
sealed partial class MockupPiece(MockupItem item, MockupFile whole, string art)
{
    public MockupItem Item => item;

    public Vector2 Size { get; } = item.T switch
    {
        "svg" or "png" => Scaled(SizeOf(Path.Combine(art, item.F!)), item),
        "text" => new(item.Wrap ?? item.Max, item.Lines * Lead(item)),
        "rig" => new(240, 320),
        _ => new(item.W, item.H),
    };

    /// <summary>A picture that is neither enlarged nor made smaller brings its size.</summary>
    public bool HasOwnSize => item is { T: "svg" or "png", S: 1, Fit: null };

    /// <summary>Its middle. Characters stand on theirs. One that keeps to a side counts from there.</summary>
    public Vector2 Place
    {
        get
        {
            var turn = Matrix3x2.CreateRotation(item.R * MathF.PI / 180);
            var point = new Vector2(item.X, item.Y) + Vector2.Transform(ToMiddle(), turn);
            float side = item.Pin switch { "left" => 0, "right" => whole.Width, _ => whole.Width / 2 };
            return new(point.X - side, whole.Height / 2 - point.Y);
        }
    }

    Vector2 ToMiddle() => item.T switch
    {
        "rig" or "path" or "effect" or "scene" => Vector2.Zero,
        "text" => FromBaseline(),
        _ => new Vector2(.5f - item.Ax, .5f - item.Ay) * Size * new Vector2(item.Flip == 1 ? -1 : 1, 1),
    };

    /// <summary>Texts are placed by the baseline of their first line; letters stand a third of their size above it.</summary>
    Vector2 FromBaseline() =>
        new(item.Align switch { "left" => Size.X / 2, "right" => -Size.X / 2, _ => 0 }, (item.Lines - 1) * Lead(item) / 2 - item.Size / 3);

    static float Lead(MockupItem item) => item.Lead ?? MathF.Round(item.Size * 1.3f);

    static Vector2 Scaled(Vector2 size, MockupItem item) => size * (item.Fit is { } fit ? Math.Min(fit.X / size.X, fit.Y / size.Y) : item.S);

    static Vector2 SizeOf(string picture)
    {
        if (!picture.EndsWith(".svg", StringComparison.Ordinal))
        {
            using var codec = SKCodec.Create(picture);
            return new(codec.Info.Width, codec.Info.Height);
        }
        var head = File.ReadAllText(picture);
        return new(Number(Width().Match(head)), Number(Height().Match(head)));
    }

    static float Number(Match match) => float.Parse(match.Groups[1].Value, CultureInfo.InvariantCulture);

    [GeneratedRegex("<svg[^>]*? width=\"([0-9.]+)")]
    private static partial Regex Width();

    [GeneratedRegex("<svg[^>]*? height=\"([0-9.]+)")]
    private static partial Regex Height();
}
