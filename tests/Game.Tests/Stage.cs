using Pemko.Engine.Testing;

namespace Pemko.Game.Tests;

/// <summary>The whole game for a test, played by touches on a time of its own: <c>using var stage = Stage.Start(); stage.Tap("btn_Play"); stage.Wait(2);</c></summary>
static class Stage
{
    /// <summary>An error in the game's log fails the test at the step that wrote it, unless the test allowed it.</summary>
    internal static StagePlayer Start(StageSettings? settings = null) => new(GameStart.Open, settings) { StopsAtErrors = true };
}
