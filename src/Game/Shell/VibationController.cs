namespace Pemko.Game.Shell;

/// <summary>Lets the device buzz in the child's hands. One that can't does nothing.</summary>
public sealed class VibationController : Singleton<VibationController>
{
    public void Vibrate(long milliseconds) => World.Device.Vibrate(milliseconds / 1000f);
}
