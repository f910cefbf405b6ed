using Pemko.Game.Shell;

namespace Pemko.Game.Play;

/// <summary>Chooses the next activity.</summary>
public sealed class NextMode : Component
{
    public void SetModeId() => GameUIController.Instance.modeId = 3;
}
