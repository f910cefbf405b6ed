using Pemko.Game.Shell.Fitting;

namespace Pemko.Game.Shell;

/// <summary>Stands on the button of the pause, which then goes.</summary>
public sealed class ResumesGame : AnswersButton
{
    protected override void Press() => this.AnswerPress(Object, ResolutionDetector.Instance.ResumeGame);
}
