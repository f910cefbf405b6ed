namespace Pemko.Game.Shell;

/// <summary>Stands on a button, which then opens a screen.</summary>
public sealed class OpensScreen : Component
{
    public string Screen { get; set; } = "";

    Button Button => Object.Need<Button>();

    protected override void OnEnabled() => Button.Clicked += Press;

    protected override void OnDisabled() => Button.Clicked -= Press;

    void Press() => this.AnswerPress(Object, Open);

    void Open()
    {
        if (StackManager.Instance.GetPeekScreenName() != Screen) StackManager.Instance.SpawnUIScreen(Screen);
    }
}
