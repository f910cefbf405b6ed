using Pemko.Engine.Testing;
using Pemko.Game.Shell;

namespace Pemko.Game.Tests.Rooms;

/// <summary>Out of the rooms and the garden, by the button that a child has there.</summary>
static class WayHome
{
    internal static void Go(StagePlayer stage)
    {
        for (int i = 0; i < 4; i++)
        {
            var button = StackManager.Instance.GetPeekScreenName() switch { "NewActivityCC" => "Exit", "PemkoRoomRewamp" => "btn_close", _ => null };
            if (button == null) return;
            stage.Tap(button);
            stage.Wait(12);
        }
    }
}
