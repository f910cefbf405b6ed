using System.Runtime.CompilerServices;
using Pemko.Game.DragDrop;
using Pemko.Game.Shell;

namespace Pemko.Game.ModeHost;

/// <summary>Right answers, their check marks, and the end of the activity.</summary>
public sealed partial class ActivityView
{
    const string Confetti = "confetti_levelComplete";

    Holds rests = new();

    /// <summary>Check marks that were ticked.</summary>
    public int CorrectDoneCount { get; private set; }

    /// <summary>All are ticked: the board takes no more touches.</summary>
    public bool IsLevelCompleted { get; private set; }

    /// <summary>A right answer is on its way to its place: the board takes no touches meanwhile.</summary>
    public bool isanimationRunning => rests.Any;

    /// <summary>A piece may be picked up now.</summary>
    public bool AcceptsTouch => InputController.canInput && AcceptsDrop && !Model.isDragObject && Frame?.IsClickedOnCloseButton() != true;

    /// <summary>A piece that is on its way may find its place.</summary>
    public bool AcceptsDrop => !isanimationRunning && !IsLevelCompleted && !isLeaving;

    /// <summary>The board rests until the result is disposed: <c>using var rest = Host.Rest();</c> at the beginning of a routine, and it goes on however that ends.</summary>
    internal IDisposable Rest([CallerMemberName] string who = "") => rests.Take(who);

    /// <summary>A right answer: its question is closed and the next check mark ticked.</summary>
    public void Solve(SceneObject piece)
    {
        Model.CorrectCount++;
        SetCorrectCount(Model.CorrectCount, piece);
        Close(FindQuestion(piece));
    }

    /// <summary>Ticks the marks up to a number; the last one of the activity completes it.</summary>
    /// <param name="Obj">The piece that was answered.</param>
    public void SetCorrectCount(int count, SceneObject? Obj)
    {
        for (int i = 1; i <= count && !IsLevelCompleted; i++)
        {
            if (!CheckMarks.Tick(i)) continue;
            IsLevelCompleted = ++CorrectDoneCount >= Model.TotalCheckMarkCount;
            if (IsLevelCompleted) CompleteLevel(Obj);
            else Mode?.LevelCompleteAnimation(Obj, false);
        }
    }

    /// <summary>Closes an answered question: the report card, the word that belongs to it, and Pemko's joy.</summary>
    internal void Close(HelpObjectDetails? question)
    {
        HideHints();
        if (question == null || !helpObjectDetailsList.Remove(question)) return;
        ForgetTries();
        question.CountTouch();
        question.CountRight();
        CancelCall(CalltitleInstruction);       // this child knows what to do
        if (question.Word is { } word)
        {
            Speak(word);
            CallAfter(MathF.Max(.5f, BackgroundMusicController.Instance.GetAssetBundleSoundLenght(word)), callCorrectLionAnim);     // he doesn't talk over it
        }
        else callCorrectLionAnim();
        callMotivationSoundifidle();
        ArmHint();
    }

    /// <summary>Whoever leaves while the last line still shows has solved the board, too. Its check mark comes no more.</summary>
    void CountIfSolved()
    {
        if (IsLevelCompleted || Model.TotalCheckMarkCount == 0 || Model.CorrectCount < Model.TotalCheckMarkCount) return;
        IsLevelCompleted = true;
        if (Frame is { } frame) frame.Cycle.CompletedActivityCount++;
    }

    void CompleteLevel(SceneObject? lastAnswer)
    {
        HideHints();
        MarkHelped();
        CancelCall(CalltitleInstruction);
        callMotivationSoundifidle();
        BackgroundMusicController.Instance._Vocals?.Stop();     // nobody needs the question any more
        Mode?.LevelCompleteAnimation(lastAnswer, true);
        Play(Model.confettiClip);
        if (ModeObj.Exists()) World.Effects.Spawn(Confetti, ModeObj);
        if (Frame is not { } frame) return;
        StartRoutine(frame.NextButtonClickAfter(Row.NextSeconds));
        frame.ActivityCompleted(Row.Id);
    }
}
