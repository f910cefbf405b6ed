using Pemko.Game.Shell;

namespace Pemko.Game.Modes.Balloon;

/// <summary>A balloon that rises, swings, and pops under a finger that touches it or slides onto it. What a pop looks like is up to its kind.</summary>
public abstract class Balloon : Component, IPointerEnter
{
    /// <summary>Seconds that one lives which nobody pops.</summary>
    internal const float Life = 15;

    const float AfterPop = 2, AfterBlast = 1, Swing = 5;

    Animation? rise;
    bool isVisible;

    /// <summary>Shows the rubber.</summary>
    public Picture Image { get; set; } = null!;
    public Picture Knot { get; set; } = null!;

    /// <summary>Its number in the sky.</summary>
    public int AnimationID { get; internal set; }

    /// <summary>The name of its picture.</summary>
    public string particleNumber { get; private set; } = "";

    /// <summary>Nobody has popped it.</summary>
    public bool _isDrag { get; private set; } = true;

    /// <summary>It popped by itself at the end.</summary>
    public bool isOnceBlast { get; private set; }

    protected static BalloonSpawner? Sky => FunActivity.Instance as BalloonSpawner;

    protected BalloonLook? Look => Sky?.Looks.GetValueOrDefault(particleNumber);

    public void OnPointerEnter(PointerData pointer)
    {
        if (!InputController.canInput || !_isDrag || isOnceBlast || !Pops(pointer) || Sky is not { } sky) return;
        _isDrag = false;
        End(AfterPop);
        sky.PlayClip(this);
        sky.UpdateBarValue();
        sky.EndHelp(this);
    }

    /// <summary>Pops it by itself, if it can be seen.</summary>
    public void DistroyMe()
    {
        if (isOnceBlast || !_isDrag || !isVisible) return;
        isOnceBlast = true;
        End(AfterBlast);
        Sky?.PlayClip(this);
    }

    /// <summary>Whether a finger at this place pops it.</summary>
    protected virtual bool Pops(PointerData pointer) => true;

    /// <summary>Shows how it pops.</summary>
    protected abstract void SpawnedParticle(string name);

    protected override void OnFrame()
    {
        bool before = isVisible;
        isVisible = World.View.Shows(Object);
        if (isVisible && !before && Sky is { islevelCompleted: true }) CallAfter(.1f, DistroyMe);
    }

    internal void Show(string folder, string picture)
    {
        particleNumber = picture;
        Image.Sprite = folder + picture;
        Image.NativeSize();
        Object.SizeDelta = Image.Object.Size;
        if (Look is { } look) Knot.Sprite = "balloons/knot/" + look.Knot;
    }

    /// <summary>Begins to rise, or does so anew from where it is.</summary>
    internal void Rise(float to, float seconds)
    {
        Object.KillAnimations();
        rise = Object.AnimateLocalY(to, seconds).Ease(Ease.Linear);
        Object.Rotation = Swing;
        Object.AnimateRotation(-Swing, .5f + World.Random.NextSingle() / 2).Ease(Ease.Linear).PingPong();
    }

    /// <summary>Stays where it is, but goes on swinging.</summary>
    internal void Hang() => rise?.Pause();

    internal void LiveFor(float seconds)
    {
        StopRoutines(nameof(Destroyobject));
        StartRoutine(Destroyobject(seconds));
    }

    IEnumerator<Wait> Destroyobject(float Delay)
    {
        yield return Wait.Seconds(Delay);
        Object.Destroy();
    }

    void End(float seconds)
    {
        Object.KillAnimations();
        Image.TakesTouches = false;
        SpawnedParticle(particleNumber);
        LiveFor(seconds);
    }
}
