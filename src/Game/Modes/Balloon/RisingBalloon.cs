namespace Pemko.Game.Modes.Balloon;

/// <summary>Rubber, knot and string: it rises, swings on its way, and is gone after a while.</summary>
public abstract class RisingBalloon : Component
{
    const float Swing = 5;

    Animation? rise;

    /// <summary>Shows the rubber.</summary>
    public Picture Image { get; set; } = null!;
    public Picture Knot { get; set; } = null!;
    public SceneObject String { get; set; } = null!;

    /// <summary>Its number in the sky.</summary>
    public int AnimationID { get; internal set; }

    /// <summary>It is bursting, or about to.</summary>
    public bool isOnceBlast { get; protected set; }

    /// <summary>Some of it is on the screen.</summary>
    protected bool isVisible { get; private set; }

    protected override void OnFrame()
    {
        bool before = isVisible;
        isVisible = World.View.Shows(Object);
        if (isVisible && !before) OnBecameVisible();
    }

    protected virtual void OnBecameVisible() { }

    internal void Dress(string picture, BalloonLook? look)
    {
        Image.Sprite = picture;
        Image.NativeSize();
        Object.SizeDelta = Image.Object.Size;
        if (look != null) Knot.Sprite = "balloons/knot/" + look.Knot;
    }

    /// <summary>Begins to rise, or does so anew from where it is.</summary>
    internal void Rise(float to, float seconds, Ease ease = Ease.Linear)
    {
        Object.KillAnimations();
        rise = Object.AnimateLocalY(to, seconds).Ease(ease).OnComplete(Object.Destroy);
        Object.Rotation = Swing;
        Object.AnimateRotation(-Swing, .5f + World.Random.NextSingle() / 2).Ease(Ease.Linear).PingPong();
    }

    /// <summary>Stays where it is, but goes on swinging.</summary>
    internal void Hang() => rise?.Pause();

    internal void LiveFor(float seconds)
    {
        StayForNow();
        StartRoutine(Destroyobject(seconds));
    }

    protected void StayForNow() => StopRoutines(nameof(Destroyobject));

    /// <summary>The rubber is gone: knot and string fall.</summary>
    protected void DropString()
    {
        foreach (var rest in new[] { Knot.Object, String })
        {
            rest.AnimateAnchoredY(rest.AnchoredPosition.Y - 260, .7f).Ease(Ease.QuadIn);
            rest.AnimateRotation(World.Random.Next(-70, 70), .7f);
            rest.AnimateOpacity(0, .7f).Ease(Ease.QuadIn);
        }
    }

    IEnumerator<Wait> Destroyobject(float Delay)
    {
        yield return Wait.Seconds(Delay);
        Object.Destroy();
    }
}
