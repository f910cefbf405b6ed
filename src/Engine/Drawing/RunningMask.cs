using Pemko.Engine.Scene;
using SkiaSharp;

namespace Pemko.Engine.Drawing;

/// <summary>
/// Lets something thick appear as it flows: syrup runs down from the upper edge in drips, each at its own pace, or cream heaps up from below. What lies below
/// the object shows as far as it has come.
/// </summary>
public sealed class RunningMask : Component, IMask
{
    const float DripWidth = 17, Thicker = 1.3f, MostLate = .55f, Heap = 16;

    /// <summary>How late each drip sets out.</summary>
    static readonly float[] late = [.3f, .05f, .42f, .12f, 0, .34f, .08f, .5f, .18f];

    /// <summary>From 0, nothing, to 1, everything.</summary>
    public float Amount { get; set; }

    /// <summary>It grows from below instead of running down.</summary>
    public bool Rises { get; set; }

    bool IMask.IsMasking => Amount < 1;

    void IMask.Begin(in Painter painter)
    {
        using var builder = new SKPathBuilder();
        if (Amount > 0 && Rises) AddHeap(builder, painter.Bounds);
        else if (Amount > 0) AddDrips(builder, painter.Bounds);
        using var path = builder.Detach();
        painter.Canvas.Save();
        painter.Canvas.ClipPath(path, antialias: true);
    }

    void IMask.End(in Painter painter) => painter.Canvas.Restore();

    void IMask.Describe(ref Appearance look)
    {
        look.Add(Amount);
        look.Add(Rises);
    }

    void AddDrips(SKPathBuilder path, SKRect area)
    {
        int drips = Math.Max(1, (int)MathF.Round(area.Width / DripWidth));
        float width = area.Width / drips;
        for (int i = 0; i < drips; i++)
        {
            float length = Math.Clamp(Amount * (1 + MostLate) - late[i % late.Length], 0, 1) * (area.Height + width);
            var drip = SKRect.Create(area.Left + width * (i + .5f - Thicker / 2), area.Top - width, width * Thicker, length + width);
            path.AddRoundRect(new SKRoundRect(drip, width * Thicker / 2));
        }
    }

    void AddHeap(SKPathBuilder path, SKRect area)
    {
        float level = area.Bottom - Amount * (area.Height + Heap);
        path.AddRect(new(area.Left, level + Heap, area.Right, area.Bottom));
        path.AddOval(new(area.Left, level, area.Right, level + 2 * Heap));
    }
}
