using System.Numerics;

namespace Pemko.Game.Shell;

/// <summary>Small things that every screen needs.</summary>
public static class ExtentionMenthods
{
    public static void Shuffle<T>(this IList<T> list) => World.Current.Random.MixInPlace(list);

    /// <summary>A stretched rectangle fills its parent exactly.</summary>
    public static void ResetRectTransform(this SceneObject thisObject)
    {
        (thisObject.Scale, thisObject.SizeDelta) = (Vector2.One, Vector2.Zero);
        thisObject.LocalPosition = Vector2.Zero;
    }

    public static void ResetRectTransformFB(this SceneObject thisObject) => thisObject.ResetRectTransform();

    /// <returns>0 when it is no number.</returns>
    /// <param name="defaultValueToReturn">Has no effect.</param>
    public static int TryParseInt(this string Value, int defaultValueToReturn = 0) => int.TryParse(Value, out int number) ? number : 0;

    public static void SetLeft(this SceneObject rt, float left) => rt.OffsetMin = rt.OffsetMin with { X = left };

    public static void SetRight(this SceneObject rt, float right) => rt.OffsetMax = rt.OffsetMax with { X = -right };

    public static void SetTop(this SceneObject rt, float top) => rt.OffsetMax = rt.OffsetMax with { Y = -top };

    public static void SetBottom(this SceneObject rt, float bottom) => rt.OffsetMin = rt.OffsetMin with { Y = bottom };

    /// <summary>Lets a popup slide in. False: it has no such motion.</summary>
    public static bool OnWindowSpawned(this SceneObject thisWindow)
    {
        if (thisWindow.Get<WindowTransition>() is not { } transition) return false;
        transition.OnWindowSpawn();
        return true;
    }

    /// <summary>Takes the top off the screen stack and lets a popup slide out. False: it has no such motion, and nothing was done.</summary>
    public static bool OnWindowDepawned(this SceneObject? thisWindow)
    {
        if (!thisWindow.Exists() || thisWindow.Get<WindowTransition>() is not { } transition) return false;
        StackManager.Instance.PopScreeen();
        transition.OnWindowDespawn();
        return true;
    }
}
