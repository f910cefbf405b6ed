using System.Numerics;
using Pemko.Engine.Drawing;
using Pemko.Engine.Scene;

namespace Pemko.Engine.StateMachines;

/// <summary>
/// One property of one object, as clips write it. Place and rotation are added to those at which the object rests, its scale is multiplied, so one clip fits
/// many places, mirrored ones too, and an object that something else moves takes its clip along. Everything else is written as it stands.
/// </summary>
sealed class AnimatedProperty
{
    public const string Sprite = "sprite";
    const string Enabled = ".enabled";

    static readonly string[] names = ["x", "y", "rotation", "scale", "scale-x", "scale-y", "width", "height", "opacity", "fill", "active", Sprite];

    readonly SceneObject target;
    readonly Action<Track, float> write;
    readonly Action<SceneObject>? rest;

    AnimatedProperty(SceneObject target, Action<Track, float> write, Action<SceneObject>? rest = null) => (this.target, this.write, this.rest) = (target, write, rest);

    public static string Known => $"{string.Join(", ", names)}, Component{Enabled}";

    public bool IsGone => target.IsDestroyed;

    public static bool IsKnown(string property) => names.Contains(property) || property.EndsWith(Enabled, StringComparison.Ordinal);

    /// <summary>Where the property begins in the name of a track: "Lamp/Light.opacity", "Car.Button.enabled".</summary>
    public static int PropertyStart(string track)
    {
        int dot = track.LastIndexOf('.');
        if (dot > 0 && track.EndsWith(Enabled, StringComparison.Ordinal)) dot = track.LastIndexOf('.', dot - 1);
        return dot + 1;
    }

    /// <summary>None when the object has nothing of the kind.</summary>
    /// <param name="scale">Of the same object.</param>
    public static AnimatedProperty? Open(SceneObject o, string property, AnimatedScale scale) => property switch
    {
        "x" => Added(o, static o => o.AnchoredPosition.X, static (o, x) => o.AnchoredPosition = o.AnchoredPosition with { X = x }),
        "y" => Added(o, static o => o.AnchoredPosition.Y, static (o, y) => o.AnchoredPosition = o.AnchoredPosition with { Y = y }),
        "rotation" => Added(o, static o => o.Rotation, static (o, degrees) => o.Rotation = degrees),
        "scale" => Scaled(o, scale, times => new(times)),
        "scale-x" => Scaled(o, scale, times => scale.Times with { X = times }),
        "scale-y" => Scaled(o, scale, times => scale.Times with { Y = times }),
        "width" => Plain(o, width => o.SizeDelta = o.SizeDelta with { X = width }),
        "height" => Plain(o, height => o.SizeDelta = o.SizeDelta with { Y = height }),
        "active" => Plain(o, yes => o.Active = yes > 0),
        "opacity" when o.Get<Group>() is { } group => Plain(o, opacity => group.Opacity = opacity),
        "opacity" when o.Get<Graphic>() is { } graphic => Plain(o, opacity => graphic.Opacity = opacity),
        "fill" when o.Get<Picture>() is { } picture => Plain(o, amount => picture.FillAmount = amount),
        Sprite when o.Get<Picture>() is { } picture => new(o, (track, time) => picture.Sprite = track.TextAt(time)),
        _ when ComponentOf(o, property) is { } component => Plain(o, yes => component.Enabled = yes > 0),
        _ => null,
    };

    /// <summary>Puts a copy of the object to where this one rests.</summary>
    public void PutToRest(SceneObject copy) => rest?.Invoke(copy);

    public void Write(Track track, float time) => write(track, time);

    static Component? ComponentOf(SceneObject o, string property) =>
        property.EndsWith(Enabled, StringComparison.Ordinal) ? o.Components.FirstOrDefault(c => c.GetType().Name == property[..^Enabled.Length]) : null;

    static AnimatedProperty Plain(SceneObject o, Action<float> write) => new(o, (track, time) => write(track.Numbers!.At(time)));

    static AnimatedProperty Scaled(SceneObject o, AnimatedScale scale, Func<float, Vector2> times) =>
        new(o, (track, time) => scale.Write(times(track.Numbers!.At(time))), copy => copy.Scale = scale.Rest);

    static AnimatedProperty Added(SceneObject o, Func<SceneObject, float> read, Action<SceneObject, float> write)
    {
        float rest = 0, written = float.NaN;
        return new(o, (track, time) =>
        {
            rest = Rest();
            write(o, rest + track.Numbers!.At(time));
            written = read(o);
        }, copy => write(copy, Rest()));

        float Rest() => read(o) is var now && now != written ? now : rest;      // somebody moved it
    }
}
