using System.Numerics;
using Pemko.Engine.Drawing;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Motion;

/// <summary>The animations of a scene object: <c>button.AnimateScale(1.06f, 0.8f).Ease(Ease.SineInOut).PingPong()</c>.</summary>
public static class ObjectAnimations
{
    /// <summary>In the place of an axis: this one stays as it is.</summary>
    const float Free = float.NaN;

    static readonly Property<SceneObject>
        Position = Property<SceneObject>.Of(o => o.Position, (o, value) => o.Position = value),
        LocalPosition = Property<SceneObject>.Of(o => o.LocalPosition, (o, value) => o.LocalPosition = value),
        AnchoredPosition = Property<SceneObject>.Of(o => o.AnchoredPosition, (o, value) => o.AnchoredPosition = value),
        Scale = Property<SceneObject>.Of(o => o.Scale, (o, value) => o.Scale = value),
        Size = Property<SceneObject>.Of(o => o.SizeDelta, (o, value) => o.SizeDelta = value),
        Rotation = Property<SceneObject>.Of(o => o.Rotation, (o, value) => o.Rotation = value);

    /// <summary>In world units, wherever the object hangs in the tree.</summary>
    public static Animation AnimatePosition(this SceneObject target, Vector2 to, float seconds) => target.Start(Position, to, seconds);
    /// <summary>To a place that <see cref="SceneObject.CanvasPosition"/> or <see cref="SceneObject.CanvasMiddle"/> tells.</summary>
    public static Animation AnimateCanvasPosition(this SceneObject target, Vector2 to, float seconds) =>
        target.AnimatePosition(to / SceneObject.UnitsPerWorldUnit, seconds);

    public static Animation AnimateLocalX(this SceneObject target, float to, float seconds) => target.Start(LocalPosition, new(to, Free), seconds);
    public static Animation AnimateLocalY(this SceneObject target, float to, float seconds) => target.Start(LocalPosition, new(Free, to), seconds);

    public static Animation AnimateAnchoredPosition(this SceneObject target, Vector2 to, float seconds) => target.Start(AnchoredPosition, to, seconds);
    public static Animation AnimateAnchoredX(this SceneObject target, float to, float seconds) => target.Start(AnchoredPosition, new(to, Free), seconds);
    public static Animation AnimateAnchoredY(this SceneObject target, float to, float seconds) => target.Start(AnchoredPosition, new(Free, to), seconds);

    public static Animation AnimateScale(this SceneObject target, float to, float seconds) => target.Start(Scale, new(to), seconds);
    public static Animation AnimateScale(this SceneObject target, Vector2 to, float seconds) => target.Start(Scale, to, seconds);
    public static Animation AnimateScaleX(this SceneObject target, float to, float seconds) => target.Start(Scale, new(to, Free), seconds);
    public static Animation AnimateScaleY(this SceneObject target, float to, float seconds) => target.Start(Scale, new(Free, to), seconds);

    /// <summary>In degrees, counter-clockwise. Goes the whole way: to 360 is one turn.</summary>
    public static Animation AnimateRotation(this SceneObject target, float to, float seconds) => target.Start(Rotation, new(to, 0), seconds);

    public static Animation AnimateSize(this SceneObject target, Vector2 to, float seconds) => target.Start(Size, to, seconds);

    /// <summary>Fades everything on and below the object.</summary>
    public static Animation AnimateOpacity(this SceneObject target, float to, float seconds) => target.GetOrAdd<Group>().AnimateOpacity(to, seconds);

    /// <summary>Moves through all points, in world units, at an even speed unless an ease is named.</summary>
    public static Animation AnimatePath(this SceneObject target, Vector2[] points, float seconds) =>
        Animator.Start(target, Position, Courses.Along(points), seconds).Ease(Ease.Linear);

    /// <summary>The same, at this many world units a second.</summary>
    public static Animation AnimatePathAtSpeed(this SceneObject target, Vector2[] points, float speed) =>
        target.AnimatePath(points, Courses.Length([target.Position, .. points]) / speed);

    /// <summary>Pushes the scale by this much and lets it swing home: (0.2, 0.2) grows first, (-0.2, -0.2) shrinks first.</summary>
    /// <param name="vibrato">swings a second</param>
    /// <param name="elasticity">how far it swings to the other side, 0 to 1</param>
    public static Animation PunchScale(this SceneObject target, Vector2 push, float seconds, int vibrato = 10, float elasticity = 1) =>
        Animator.Start(new Push(target, Scale, Swings.Punch(push, seconds, vibrato, elasticity), seconds));

    /// <inheritdoc cref="PunchScale"/>
    public static Animation PunchPosition(this SceneObject target, Vector2 push, float seconds, int vibrato = 10, float elasticity = 1) =>
        Animator.Start(new Push(target, AnchoredPosition, Swings.Punch(push, seconds, vibrato, elasticity), seconds));

    /// <inheritdoc cref="PunchScale"/>
    public static Animation PunchRotation(this SceneObject target, float push, float seconds, int vibrato = 10, float elasticity = 1) =>
        Animator.Start(new Push(target, Rotation, Swings.Punch(new(push, 0), seconds, vibrato, elasticity), seconds));

    /// <summary>Shakes to and fro, by this many canvas units in each axis, and comes home.</summary>
    /// <param name="vibrato">swings a second</param>
    /// <param name="randomness">degrees by which a swing may leave the straight line</param>
    /// <param name="fading">grows weaker until the end</param>
    public static Animation ShakePosition(this SceneObject target, Vector2 strength, float seconds, int vibrato = 10, float randomness = 90, bool fading = true) =>
        Animator.Start(target, AnchoredPosition, Swings.Shake(strength, seconds, vibrato, randomness, fading, target.World.Random), seconds);

    public static Sequence Sequence(this SceneObject target) => Animator.Start(new Sequence(target));

    /// <summary>Any other number: hands over the values on the way.</summary>
    public static Animation Animate(this SceneObject target, float from, float to, float seconds, Action<float> write) =>
        Animator.Start(target, Property<SceneObject>.Of(_ => from, (_, value) => write(value)), Courses.To(new(to, 0, 0, 0)), seconds);

    /// <summary>Stops all animations of the object and its components where they are, without completion.</summary>
    public static void KillAnimations(this SceneObject target) => target.World.Service<Animator>().Kill(target);

    static Animation Start(this SceneObject target, Property<SceneObject> property, Vector2 to, float seconds) =>
        Animator.Start(target, property, Courses.To(new(to, 0, 0)), seconds);
}
