using System.Numerics;

namespace Pemko.Workshop.Places;

/// <summary>
/// The rectangle of a thing that is made of parts, so that the frame of the keys fits around it. It hangs on the thing's joint: what stands has it at the middle
/// of its lower side, what hangs at that of its upper side.
/// </summary>
readonly record struct Outline(Vector2 Size, string Anchor, string Pivot)
{
    public static Outline Of(Thing thing, DrawnPictures pictures)
    {
        var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        var frames = new Dictionary<string, Matrix3x2>();
        foreach (var part in thing.Parts)
        {
            var frame = frames[part.Name] = Frame(part) * (part.On == null ? Matrix3x2.Identity : frames[part.On]);
            if (part.Hidden || part.Picture == null) continue;
            var drawn = pictures[part.Picture];
            var (joint, size) = (new Vector2(drawn.Pivot[0], drawn.Pivot[1]), new Vector2(drawn.Size[0], drawn.Size[1]));
            foreach (var corner in new[] { Vector2.Zero, size, size with { X = 0 }, size with { Y = 0 } })
            {
                var point = Vector2.Transform(corner - joint, frame);
                (min, max) = (Vector2.Min(min, point), Vector2.Max(max, point));
            }
        }
        float width = 2 * MathF.Max(-min.X, max.X), height = max.Y - min.Y;
        if (max.Y < height / 5) return new(new(width, -min.Y), "bottom", "0.5,0");
        return min.Y > -height / 5 ? new(new(width, max.Y), "top", "0.5,1") : new(new(width, 2 * MathF.Max(-min.Y, max.Y)), "middle", "0.5,0.5");
    }

    static Matrix3x2 Frame(Part part) =>
        Matrix3x2.CreateScale(part.Flip ? -part.S : part.S, part.S) * Matrix3x2.CreateRotation(part.R * MathF.PI / 180) * Matrix3x2.CreateTranslation(part.X, part.Y);
}
