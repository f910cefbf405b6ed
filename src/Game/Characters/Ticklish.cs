using System.Numerics;
using Pemko.Game.Home.Friends;
using Pemko.Game.Shell;

namespace Pemko.Game.Characters;

/// <summary>
/// Whom a child pokes wobbles and laughs, and the friends beside it look over. It lies on an area in front of the character that takes the touches.
/// </summary>
public sealed class Ticklish : Component, IPointerDown
{
    const float Push = -1.7f, Stiff = 260, Damping = 9, Still = .002f;

    Vector2 size;
    float stretch, speed;

    public SoundClip? Laugh { get; set; }

    /// <summary>The character's voice.</summary>
    public SoundSource Voice { get; set; } = null!;

    SceneObject Character => Object.Parent!;

    public void OnPointerDown(PointerData pointer)
    {
        if (speed == 0) size = Character.Scale;
        speed = Push;
        if (World.Mixer.IsSpeaking || !InputController.canInput || Character.Get<LionSpineAnimationController>() is { HasAnAnswer: true }) return;
        Voice.PlayOneShot(Laugh);
        Listener.HearFrom(Character);
    }

    protected override void OnEnabled() => Character.Need<Skeleton>().Voice ??= Voice;

    protected override void OnDisabled()
    {
        if (speed != 0) Character.Scale = size;
        stretch = speed = 0;
    }

    protected override void OnFrame()
    {
        if (speed == 0) return;
        float delta = (float)World.Clock.Delta;
        speed -= (stretch * Stiff + speed * Damping) * delta;
        stretch += speed * delta;
        if (Math.Abs(stretch) < Still && Math.Abs(speed) < Still) stretch = speed = 0;
        Character.Scale = size * new Vector2(1 - stretch / 2, 1 + stretch);
    }
}
