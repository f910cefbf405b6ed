namespace Pemko.Game.Modes.Puzzle;

/// <summary>Solved things swing to and fro, the one half against the other.</summary>
static class Beat
{
    const float Seconds = .5f;

    internal static void Begin(IEnumerable<SceneObject> first, IEnumerable<SceneObject> second, float larger)
    {
        foreach (var one in first) Swing(one, larger, 0);
        foreach (var one in second) Swing(one, larger, Seconds);
    }

    static void Swing(SceneObject one, float larger, float after) => one.AnimateScale(one.Scale * larger, Seconds).Delay(after).Ease(Ease.SineInOut).PingPong();
}
