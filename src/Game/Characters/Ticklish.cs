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

    /// <summary>The character's own size, and the one that the wobble gave it last.</summary>
    Vector2 size, shown;
    float stretch, speed;

    public SoundClip? Laugh { get; set; }

    /// <summary>The character's voice.</summary>
    public SoundSource Voice { get; set; } = null!;

    SceneObject Character => Object.Parent!;

    public void OnPointerDown(PointerData pointer)
    {
        bool wasStill = speed == 0;
        speed = Push;
        if (wasStill) StartRoutine(Wobble());
        if (World.Mixer.IsSpeaking || !InputController.canInput || Character.Get<LionSpineAnimationController>() is { HasAnAnswer: true }) return;
        Voice.PlayOneShot(Laugh);
        Listener.HearFrom(Character);
    }

    protected override void OnEnabled() => Character.Need<Skeleton>().Voice ??= Voice;

    protected override void OnDisabled()
    {
        if (speed != 0 && Character.Scale == shown) Character.Scale = size;
        stretch = speed = 0;
    }

    /// <summary>Routines have their turn after animations. So a character that grows while it comes nearer is seen to wobble, and grows up all the same.</summary>
    IEnumerator<Wait> Wobble()
    {
        size = shown = Character.Scale;
        while (speed != 0)
        {
            if (Character.Scale != shown) size = Character.Scale;
            float delta = (float)World.Clock.Delta;
            speed -= (stretch * Stiff + speed * Damping) * delta;
            stretch += speed * delta;
            if (Math.Abs(stretch) < Still && Math.Abs(speed) < Still) stretch = speed = 0;
            Character.Scale = shown = size * new Vector2(1 - stretch / 2, 1 + stretch);
            yield return Wait.Frame;
        }
    }
}
