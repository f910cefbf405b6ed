using System.Numerics;
using Pemko.Game.Shell;

namespace Pemko.Game.Home.Friends;

/// <summary>A friend whom a child pokes wobbles and laughs, and the others look over. It lies above an area that takes touches.</summary>
public sealed class Ticklish : Component, IPointerDown
{
    const float Push = -1.7f, Stiff = 260, Damping = 9, Still = .002f;

    Vector2 size;
    float stretch, speed;

    public SoundClip? Laugh { get; set; }

    public void OnPointerDown(PointerData pointer)
    {
        if (!InputController.canInput) return;
        speed = Push;
        if (World.Mixer.IsSpeaking) return;
        Object.Need<SoundSource>().PlayOneShot(Laugh);
        Listener.HearFrom(Object);
    }

    protected override void OnCreated() => size = Object.Scale;

    protected override void OnEnabled() => Object.Need<Skeleton>().Voice ??= Object.Need<SoundSource>();

    protected override void OnFrame()
    {
        if (speed == 0) return;
        float delta = (float)World.Clock.Delta;
        speed -= (stretch * Stiff + speed * Damping) * delta;
        stretch += speed * delta;
        if (Math.Abs(stretch) < Still && Math.Abs(speed) < Still) stretch = speed = 0;
        Object.Scale = size * new Vector2(1 - stretch / 2, 1 + stretch);
    }
}
