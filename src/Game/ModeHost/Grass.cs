using Pemko.Engine.StateMachines;

namespace Pemko.Game.ModeHost;

/// <summary>It grows where a board has come to stand, and belongs to the meadow: when the board leaves it doesn't fly off with it.</summary>
static class Grass
{
    const string Clips = "sprout";
    const float Seconds = .12f;

    internal static Wait Leave(SceneObject board)
    {
        var tufts = board.GetInChildren<StateMachine>().Where(tuft => tuft.Clips == Clips).ToList();
        foreach (var tuft in tufts) tuft.Play(nameof(Leave));
        return Wait.Seconds(tufts.Count > 0 ? Seconds : 0);
    }
}
