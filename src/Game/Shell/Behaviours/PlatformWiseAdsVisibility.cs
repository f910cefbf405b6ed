namespace Pemko.Game.Shell.Behaviours;

/// <summary>Shows its object.</summary>
public sealed class PlatformWiseAdsVisibility : Component
{
    protected override void OnStarted() => Object.Active = true;
}
