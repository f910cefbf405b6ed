namespace Pemko.Game.Shell;

/// <summary>Stands on a button, which then opens a screen.</summary>
public sealed class OpensScreen : AnswersButton
{
    public string Screen { get; set; } = "";

    protected override void Press() => this.AnswerPress(Object, Open);

    void Open()
    {
        if (StackManager.Instance.GetPeekScreenName() != Screen) StackManager.Instance.SpawnUIScreen(Screen);
    }
}
