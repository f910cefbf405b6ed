namespace Pemko.Game.Shell;

/// <summary>
/// Stands on a button, which then closes its screen. What has to happen however a screen is closed belongs into its <c>OnDisabled</c>. A button that answers a press
/// by itself, as one made from a template may, does only that.
/// </summary>
public sealed class ClosesScreen : AnswersButton
{
    protected override void Press() => this.AnswerPress(Object, () => StackManager.Instance.CloseScreenOf(Object));
}
