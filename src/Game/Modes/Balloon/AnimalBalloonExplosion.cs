using System.Numerics;

namespace Pemko.Game.Modes.Balloon;

/// <summary>An animal: it is squashed, springs back, and bursts.</summary>
public sealed class AnimalBalloonExplosion : Balloon
{
    const float SquashSeconds = .1f, SpringSeconds = .2f;

    static readonly Vector2 squash = new(.35f, -.35f), spring = new(.3f);

    protected override void Pop()
    {
        StopMoving();
        Object.MakeLast();
        Image.Object.AnimateScale(Vector2.One + squash, SquashSeconds).OnComplete(base.Pop);
    }

    protected override void SpawnedParticle(string name)
    {
        World.Effects.Spawn(Look?.Blast ?? "balloon blast-pink", Object);
        Image.Object.AnimateScale(Vector2.One + spring, SpringSeconds).Ease(Ease.BackOut);
        Image.AnimateOpacity(0, SpringSeconds / 2).Delay(SpringSeconds / 2);
        DropString();
    }
}
