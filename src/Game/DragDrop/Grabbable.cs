using System.Numerics;

namespace Pemko.Game.DragDrop;

/// <summary>
/// Something that is in the hand as soon as it is touched. Its picture hangs a little above the finger, so that small fingers don't hide it, while the thing
/// itself waits unseen where it was; let go, it is there again, and whoever made it says what comes next.
/// </summary>
public abstract class Grabbable : OneFinger
{
    /// <summary>From the finger to the middle of the picture.</summary>
    protected static readonly Vector2 Lift = new(0, 13);

    Carried? carried;

    /// <summary>A finger pressed it.</summary>
    /// <returns>whether that may carry it</returns>
    protected abstract bool OnPressed();

    /// <summary>Above all else: here its picture hangs on the finger.</summary>
    protected abstract SceneObject CarryLayer { get; }

    /// <summary>What sparkles when that picture is taken.</summary>
    protected abstract void Adorn(Carried carried);

    protected sealed override bool Begin(Vector2 place)
    {
        World.Pointers.LetGoResting();
        if (!OnPressed()) return false;
        carried = World.Templates.Create("Prefabs/Boards/Carried", CarryLayer).Need<Carried>();
        carried.Take(Object, place + Lift);
        Adorn(carried);
        Object.Need<Group>().Opacity = 0;
        OnTaken();
        return true;
    }

    protected sealed override void Pass(Vector2 place) => carried!.Follow(place + Lift);

    protected sealed override void End()
    {
        Release();
        if (OnLetGo(carried!.Look)) carried.Object.Destroy();
        else carried.GlideHome(Object);
    }

    protected override void BreakOff() => Abandon();

    protected sealed override void Abandon()
    {
        carried!.Object.Destroy();
        Release();
    }

    protected virtual void OnTaken() { }

    /// <summary>It doesn't hang on the finger any more, for whatever reason.</summary>
    protected virtual void OnReleased() { }

    /// <param name="look">Its picture as it hung there.</param>
    /// <returns>whether it has gone somewhere; else that picture glides home</returns>
    protected abstract bool OnLetGo(SceneObject look);

    void Release()
    {
        Object.Need<Group>().Opacity = 1;
        OnReleased();
    }
}
