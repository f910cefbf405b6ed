namespace Pemko.Game.Shell.Behaviours;

/// <summary>Removes its object some seconds after its first frame.</summary>
public sealed class DeleteObject : Component
{
    public float Delay { get; set; }

    protected override void OnStarted() => CallAfter(Delay, End);

    void End() => Object.Destroy();
}
