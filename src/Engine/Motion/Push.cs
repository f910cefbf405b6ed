using Pemko.Engine.Scene;

namespace Pemko.Engine.Motion;

/// <summary>
/// A value that is pushed away and swings home. Pushed again on the way, it ends the first push and comes to the same home, so that nothing drifts however
/// hurriedly it is pushed.
/// </summary>
sealed class Push(SceneObject target, Property<SceneObject> property, Course course, float seconds) : ValueAnimation<SceneObject>(target, property, course, seconds)
{
    readonly Property<SceneObject> property = property;

    private protected override void ReadStart()
    {
        base.ReadStart();
        foreach (var earlier in Object.World.Service<Animator>().Of<Push>(Object))
        {
            if (earlier == this || earlier.property != property || !earlier.IsMoving) continue;
            Start = earlier.Start;
            earlier.Kill();
        }
    }
}
