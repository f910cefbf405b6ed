namespace Pemko.Game.Shell;

/// <summary>Stands on a button and does something when that is pressed.</summary>
public abstract class AnswersButton : Component
{
    Button Button => Object.Need<Button>();

    protected override void OnEnabled() => Button.Clicked += Press;

    protected override void OnDisabled() => Button.Clicked -= Press;

    protected abstract void Press();
}
