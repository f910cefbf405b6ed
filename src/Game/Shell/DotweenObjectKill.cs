namespace Pemko.Game.Shell;

/// <summary>Stops the value animations of an object where they stand when it is switched off or destroyed, so that their last steps never run.</summary>
public sealed class DotweenObjectKill : Component
{
    public SceneObject? obj { get; set; }

    /// <summary>One more animation to stop.</summary>
    public Animation? tweenToKill { get; set; }

    protected override void OnDisabled()
    {
        obj?.KillAnimations();
        tweenToKill?.Kill();
    }
}
