namespace Pemko.Game.Shell;

/// <summary>Whether the device reports a network. Nothing is sent, so a network that leads nowhere counts as one.</summary>
public sealed class InternetConnectionController : Singleton<InternetConnectionController>
{
    public bool IsInternetAvailable() => World.Device.IsOnline;

    protected override void OnCreated() => Object.KeepsAlive = true;
}
