namespace Pemko.Engine.Scene;

/// <summary>The parts of one frame, in their order. Much of the game relies on it: see <see cref="World.Step"/>.</summary>
public enum FramePhase
{
    Input,
    Physics,
    Components,
    Skeletons,
    Animations,
    Calls,
    StateMachines,
    Layout,
    FrameEnd,
}
