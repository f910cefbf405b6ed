namespace Pemko.Game.Shell.Fitting;

/// <summary>Whether the game shares the screen side by side with another program. The window of a desktop never does; it may take any shape.</summary>
public sealed class DeviceTypeDetector : Singleton<DeviceTypeDetector>
{
    public bool isInMultiWindow { get; set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        Object.KeepsAlive = true;
    }
}
