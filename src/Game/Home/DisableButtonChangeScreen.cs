using Pemko.Game.Shell;

namespace Pemko.Game.Home;

/// <summary>Its object is for the home screen only: as soon as anything but the gate comes on top, it hides for good.</summary>
public sealed class DisableButtonChangeScreen : Component
{
    protected override void OnEnabled() => StackManager.OnScreenStatusUpdatedEvent.Hear(Follow);

    void Follow(bool status, string screen)
    {
        if (screen is not ("MainMenu" or "ParentSectionPopUp")) Object.Active = false;
    }
}
