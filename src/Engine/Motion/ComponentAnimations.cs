using System.Numerics;
using Pemko.Engine.Controls;
using Pemko.Engine.Drawing;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Motion;

/// <summary>The animations of components: colours, opacity, and any number they have.</summary>
public static class ComponentAnimations
{
    static readonly Property<Graphic>
        Tint = new(g => new(g.Tint.R, g.Tint.G, g.Tint.B, g.Tint.A), (g, value) => g.Tint = new(value.X, value.Y, value.Z, value.W)),
        Opacity = Property<Graphic>.Of(g => g.Opacity, (g, value) => g.Opacity = value);

    static readonly Property<Group> GroupOpacity = Property<Group>.Of(g => g.Opacity, (g, value) => g.Opacity = value);

    static readonly Property<ScrollView> Scroll = Property<ScrollView>.Of(s => s.Position, (s, value) => s.Position = value);

    public static Animation AnimateColor(this Graphic target, Color to, float seconds) =>
        Animator.Start(target, Tint, Courses.To(new(to.R, to.G, to.B, to.A)), seconds);

    public static Animation AnimateOpacity(this Graphic target, float to, float seconds) =>
        Animator.Start(target, Opacity, Courses.To(new(to, 0, 0, 0)), seconds);

    /// <summary>Fades everything under the group's object.</summary>
    public static Animation AnimateOpacity(this Group target, float to, float seconds) =>
        Animator.Start(target, GroupOpacity, Courses.To(new(to, 0, 0, 0)), seconds);

    /// <summary>How much of the picture is filled, 0 to 1.</summary>
    public static Animation AnimateFill(this Picture target, float to, float seconds) => target.Animate(p => p.FillAmount, (p, amount) => p.FillAmount = amount, to, seconds);

    /// <summary>Moves the content of a scroll view to a position from 0,0 to 1,1.</summary>
    public static Animation AnimateScroll(this ScrollView target, Vector2 to, float seconds) => Animator.Start(target, Scroll, Courses.To(new(to, 0, 0)), seconds);

    /// <summary>Any other number: <c>slider.Animate(s => s.Value, (s, value) => s.Value = value, 1, 0.5f)</c>.</summary>
    public static Animation Animate<T>(this T target, Func<T, float> read, Action<T, float> write, float to, float seconds) where T : Component =>
        Animator.Start(target, Property<T>.Of(read, write), Courses.To(new(to, 0, 0, 0)), seconds);

    /// <summary>Stops all animations of this component alone, without completion.</summary>
    public static void KillAnimations(this Component target) => target.World.Service<Animator>().Kill(target);
}
