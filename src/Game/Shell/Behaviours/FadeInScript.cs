namespace Pemko.Game.Shell.Behaviours;

/// <summary>Lets its object appear softly, a moment after everything else.</summary>
public sealed class FadeInScript : Component
{
    protected override void OnStarted() => Get<Group>()?.AnimateOpacity(1, .3f).Delay(.6f);
}
