using Pemko.Game.Shell;

namespace Pemko.Game.Modes.Balloon;

/// <summary>A balloon of free play: it pops under a finger that touches it or slides onto it. What a pop looks like is up to its kind.</summary>
public abstract class Balloon : RisingBalloon, IPointerEnter
{
    /// <summary>Seconds that one lives which nobody pops.</summary>
    internal const float Life = 15;

    const float AfterPop = 2, AfterBlast = 1;

    /// <summary>The name of its picture.</summary>
    public string particleNumber { get; private set; } = "";

    /// <summary>Nobody has popped it.</summary>
    public bool _isDrag { get; private set; } = true;

    protected static BalloonSpawner? Sky => FunActivity.Instance as BalloonSpawner;

    /// <summary>Seconds that its end takes at least, whoever popped it.</summary>
    protected virtual float EndSeconds => 0;

    protected BalloonLook? Look => Sky?.Looks.GetValueOrDefault(particleNumber);

    public void OnPointerEnter(PointerData pointer)
    {
        if (!InputController.canInput || !_isDrag || isOnceBlast || !Pops(pointer) || Sky is not { } sky) return;
        _isDrag = false;
        Pop();
        sky.PlayClip(this);
        sky.UpdateBarValue();
        sky.EndHelp(this);
    }

    /// <summary>Pops it by itself, if it can be seen.</summary>
    public void DistroyMe()
    {
        if (isOnceBlast || !IsRunning || !_isDrag || !isVisible) return;
        isOnceBlast = true;
        End(AfterBlast);
        Sky?.PlayClip(this);
    }

    /// <summary>Whether a finger at this place pops it.</summary>
    protected virtual bool Pops(PointerData pointer) => true;

    /// <summary>A finger pops it.</summary>
    protected virtual void Pop() => End(AfterPop);

    /// <summary>Shows how it bursts.</summary>
    protected abstract void SpawnedParticle(string name);

    protected override void OnBecameVisible()
    {
        if (Sky is { islevelCompleted: true }) CallAfter(.1f, DistroyMe);
    }

    internal virtual void Show(string folder, string picture)
    {
        particleNumber = picture;
        Dress(folder + picture, Look);
    }

    protected void StopMoving()
    {
        Object.KillAnimations();
        Image.TakesTouches = false;
    }

    void End(float seconds)
    {
        StopMoving();
        SpawnedParticle(particleNumber);
        LiveFor(MathF.Max(seconds, EndSeconds));
    }
}
