namespace Pemko.Game.Shell.Behaviours;

/// <summary>Lets its object fade and glow again, slowly, for as long as it shows.</summary>
public sealed class SoftPulse : Component
{
    /// <summary>How far it fades.</summary>
    public float Least { get; set; } = .35f;

    /// <summary>From bright to faint.</summary>
    public float Seconds { get; set; } = .8f;

    protected override void OnEnabled()
    {
        var group = Object.GetOrAdd<Group>();
        group.Opacity = 1;
        group.AnimateOpacity(Least, Seconds).Ease(Ease.SineInOut).PingPong().OnlyWhileShown();
    }
}
