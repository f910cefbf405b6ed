using Pemko.Engine.StateMachines;

namespace Pemko.Game.Modes.Balloon;

/// <summary>A balloon with a face, which loses its string, roars with laughter and is gone.</summary>
public sealed class SmileyballoonExplosion : Balloon
{
    /// <summary>It laughs for this long, and then its stars fly.</summary>
    const float Laughter = 1.62f, Stars = .75f;

    /// <summary>The laughing face, which plays the animation of the same name.</summary>
    public Picture smileys_laugh { get; set; } = null!;

    protected override float EndSeconds => Laughter + Stars;

    string _smileAnimName => Look?.Laugh ?? "";

    internal override void Show(string folder, string picture)
    {
        base.Show(folder, picture);
        smileys_laugh.Sprite = folder + _smileAnimName;
    }

    protected override void SpawnedParticle(string name)
    {
        World.Effects.Spawn(Look?.Blast ?? "balloon blast-yellow", Object).Object.MakeFirst();
        Object.MakeLast();
        Object.AnimateRotation(0, .2f);
        Image.AnimateOpacity(0, .3f);
        smileys_laugh.Object.Active = true;
        smileys_laugh.Object.Need<StateMachine>().Trigger(_smileAnimName);
        CallAfter(Laughter, Vanish);
        DropString();
    }

    void Vanish() => World.Effects.Spawn("butterColorStars1", Object);
}
