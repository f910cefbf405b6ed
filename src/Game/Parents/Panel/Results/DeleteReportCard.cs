using Pemko.Game.Shell;

namespace Pemko.Game.Parents.Panel.Results;

/// <summary>Asks once more before all medals of a child are gone.</summary>
public sealed class DeleteReportCard : Component
{
    public void onYesButtonClick(SceneObject button) => this.AnswerPress(button, () =>
    {
        StackManager.Instance.CloseScreenOf(Object);
        ReportCard.Instance?.DeleteReportCardData();
    });
}
