namespace Pemko.Game.Shell.Fitting;

/// <summary>Gives its own scale to everything below it, once.</summary>
public sealed class ParticleScaler : Component
{
    protected override void OnStarted()
    {
        foreach (var below in Object.Tree(includeHidden: true).Where(o => o != Object)) below.Scale = Object.Scale;
    }
}
