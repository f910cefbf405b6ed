namespace Pemko.Game.Modes.Balloon;

/// <summary>A coloured balloon: it bursts into scraps and stars of its colour, and its string falls.</summary>
public sealed class BalloonExplosion_1 : Balloon
{
    /// <summary>So near the lower edge of the window a finger doesn't pop it, in pixels.</summary>
    const float LowestPointer = 35;

    protected override bool Pops(PointerData pointer) => World.View.PixelSize.Y - pointer.Pixels.Y > LowestPointer;

    protected override void SpawnedParticle(string name)
    {
        World.Effects.Spawn(Look?.Blast ?? "balloon blast-pink", Object);
        Image.Object.AnimateScale(1.35f, .12f).Ease(Ease.QuadOut);
        Image.AnimateOpacity(0, .3f).Ease(Ease.ExpoOut);
        DropString();
    }
}
