using Pemko.Engine.Scene;

namespace Pemko.Engine.Controls;

/// <summary>Moves the pressed looks of controls. Apart from the game's animations, so that stopping those never leaves a button half pressed.</summary>
sealed class PressSprings
{
    readonly World world;
    readonly List<PressSpring> moving = [];

    public PressSprings(World world)
    {
        this.world = world;
        world.AddStep(FramePhase.Animations, Step);
    }

    internal void Move(PressSpring spring, bool pressed)
    {
        spring.Move(pressed, world.Clock.RealNow);
        if (!moving.Contains(spring)) moving.Add(spring);
    }

    void Step()
    {
        for (int i = moving.Count - 1; i >= 0; i--)
            if (!moving[i].Step(world.Clock.RealNow)) moving.RemoveAt(i);
    }
}
