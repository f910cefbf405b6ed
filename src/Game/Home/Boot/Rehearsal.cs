using Pemko.Engine.Testing;

namespace Pemko.Game.Home.Boot;

/// <summary>
/// Opens the home screen once on a thread of its own, in a world that nobody sees or hears. What a program does for the first time takes it ten times as long;
/// afterwards the real home screen opens within a few frames, and the friends on the loading screen don't falter.
/// </summary>
static class Rehearsal
{
    internal static void Play()
    {
        using var stage = new StagePlayer(GameStart.Open);
        stage.Wait(1);
    }
}
