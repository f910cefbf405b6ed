using System.Numerics;
using Pemko.Game.ModeHost;

namespace Pemko.Game.Modes.Making.IceCream;

/// <summary>The bell on the counter: "done, go on!" It hops onto the counter, and shakes now and then so that it isn't forgotten.</summary>
public sealed class Bell : Component
{
    const float Below = 150, ShakesEvery = 3.5f, KnobWay = 8;

    Vector2 place;

    public SceneObject Dome { get; set; } = null!;
    public SceneObject Knob { get; set; } = null!;
    public Picture Rings { get; set; } = null!;

    /// <summary>What takes the press.</summary>
    public SceneObject Area { get; set; } = null!;

    public SoundClip? Comes { get; set; }
    public SoundClip? Rung { get; set; }

    /// <summary>It waits to be rung.</summary>
    public bool IsThere { get; private set; }

    protected override void OnCreated() => place = Object.AnchoredPosition;

    internal void Come()
    {
        (IsThere, Object.Active) = (true, true);
        Object.KillAnimations();
        Object.Scale = Vector2.Zero;
        Object.AnchoredPosition = place;
        Object.AnimateScale(1, .5f).Ease(Ease.BackOut);
        ActivityView.Instance!.Play(Comes);
        CallAfter(.7f, Shake);
    }

    internal void Ring()
    {
        IsThere = false;
        CancelCall(Shake);
        ActivityView.Instance!.Play(Rung);
        Knob.AnchoredPosition = new(0, -KnobWay);
        Knob.AnimateAnchoredY(0, .25f).Delay(.08f);
        Swing(7);
        Object.AnimateAnchoredY(place.Y - Below, .35f).Delay(.45f).Ease(Ease.BackIn).OnComplete(() => Object.Active = false);
    }

    void Shake()
    {
        Swing(4);
        Object.PunchPosition(new(0, 7), .4f, 3);
        CallAfter(ShakesEvery, Shake);
    }

    void Swing(float strength)
    {
        Dome.PunchRotation(strength, .6f, 8);
        Rings.Opacity = 1;
        Rings.Object.Scale = new(.8f);
        Rings.Object.AnimateScale(1.08f, .6f);
        Rings.AnimateOpacity(0, .6f).Ease(Ease.QuadIn);
    }
}
