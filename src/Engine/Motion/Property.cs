using System.Numerics;

namespace Pemko.Engine.Motion;

/// <summary>
/// Something that can be animated: how to read and how to write it. All values travel as four numbers; those that are
/// not a number leave what is there alone, so that one axis can move without the other.
/// </summary>
sealed record Property<T>(Func<T, Vector4> Read, Action<T, Vector4> Write)
{
    public static Property<T> Of(Func<T, Vector2> read, Action<T, Vector2> write) => new(
        target => new(read(target), 0, 0),
        (target, value) =>
        {
            var present = read(target);
            write(target, new(float.IsNaN(value.X) ? present.X : value.X, float.IsNaN(value.Y) ? present.Y : value.Y));
        });

    public static Property<T> Of(Func<T, float> read, Action<T, float> write) => new(
        target => new(read(target), 0, 0, 0),
        (target, value) => write(target, value.X));
}
