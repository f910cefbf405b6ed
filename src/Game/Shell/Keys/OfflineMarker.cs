using Pemko.Game.Home;

namespace Pemko.Game.Shell.Keys;

/// <summary>Shows over all screens that the network is lost. At home a press tells what that means; everywhere else touches pass through it.</summary>
public sealed class OfflineMarker : Component
{
    public void Press(SceneObject marker) => MainScreen.Instance?.onConnectionErrorButtonClick(marker);

    protected override void OnEnabled()
    {
        StackManager.OnScreenStatusUpdatedEvent.Hear(Follow);
        Follow(true, "");
    }

    void Follow(bool isStatus, string screenName) => Object.Need<Picture>().TakesTouches = StackManager.Instance.IsHomeInFront;
}
