using System.Numerics;
using Pemko.Game.Catalogue;
using Pemko.Game.Family;
using Pemko.Game.Shell;

namespace Pemko.Game.Modes.Balloon.Pop;

/// <summary>
/// The end of a game: a board comes. For a number that many pictures are counted out on it, see <c>BalloonPopMode.Counting.cs</c>; a letter gets a picture whose
/// name begins with it.
/// </summary>
public sealed partial class BalloonPopMode
{
    const float BoardSeconds = .5f, Shown = 5;

    /// <summary>Its pictures have names that begin with all letters.</summary>
    const int NamedMode = 1;

    /// <summary>He has just begun to show how glad he is; then he may end it himself.</summary>
    const float CheerSeconds = 5;

    /// <summary>The board, and on it the part for numbers and the one for letters.</summary>
    public SceneObject Board { get; set; } = null!;
    public SceneObject NumberObjectContent { get; set; } = null!;
    public SceneObject CollectorPopup { get; set; } = null!;

    public Picture LetterImage { get; set; } = null!;
    public Label txtheader { get; set; } = null!;

    public SoundClip? objectMoveToBoard { get; set; }

    /// <summary>The balloons that are left pop one after the other, the last one first.</summary>
    IEnumerator<Wait> EndSweep()
    {
        foreach (var balloon in Balloons.Reverse().ToList())
        {
            if (!balloon.Exists() || !balloon._isDown) continue;
            yield return Wait.Seconds(.2);
            balloon.DistroyMe();
        }
        if (World.Clock.Now > lastCorrectBlastAnimTime + CheerSeconds) Pemko?.balloonGameCompleteAnimSet();
        yield return Wait.Seconds(.2);
        Frame?.Controls.ButtonAnimation(false, 0, true);
        StartRoutine(BoardParticle());
    }

    IEnumerator<Wait> BoardParticle()
    {
        CancelCall(showMotivationAnimation_1);      // nothing is left to touch
        Pemko?.setSideEntryFlagDisable();
        yield return Wait.Seconds(.3);
        StartRoutine(moveLionInside());
        StartRoutine(PlayClip(objectMoveToBoard, .6f));
        yield return Wait.Seconds(1.1);
        Board.Active = true;
        Board.Scale = new(1, 0);
        Board.AnimateScaleY(1, BoardSeconds).Ease(Ease.BackOut);
        NumberObjectContent.Active = IsNumberMode;
        CollectorPopup.Active = !IsNumberMode;
        var presents = StartRoutine(IsNumberMode ? CountOut() : showBoardObject());
        yield return Wait.Seconds(1 + Shown);
        if (Frame is not { } frame) yield break;
        yield return Wait.Seconds(frame.nextIdledelay);
        yield return Wait.Until(() => presents.IsOver);     // ten take longer than the others
        Host.GoOn();
    }

    /// <summary>Ends with the board: a child that leaves at once doesn't see him jump.</summary>
    IEnumerator<Wait> moveLionInside()
    {
        if (Pemko is not { } pemko) yield break;
        pemko.SideStepIn();
        yield return Wait.Seconds(1);
        pemko.TouchHappyJumping();
    }

    /// <summary>"B" as in "Bear".</summary>
    IEnumerator<Wait> showBoardObject()
    {
        hideCornerProgress();
        var picture = CSVDataReader.Instance.GetImageForBalloonPopMode(NamedMode, false, getCurrentSelectedNumber);
        txtheader.Text = $"<color=#FA1F09>{getCurrentSelectedNumber}</color>";
        if (picture == null) yield break;
        LetterImage.Sprite = picture;
        var name = LetterImage.SpriteName;
        txtheader.Text += name[1..];
        LetterImage.Object.Scale = Vector2.Zero;
        LetterImage.Object.AnimateScale(1, .5f).Delay(.4f).Ease(Ease.BackOut);
        Say(getCurrentSelectedNumber, 1);
        Say(name.ToLowerInvariant(), 1.8f);
        yield return Wait.Seconds(1.2);
        BoardMotion.BeGlad(LetterImage.Object);
        yield return Wait.Seconds(1.8);
        Cheer();
    }

    /// <summary>Balloons that popped while the last one was on its way count for nothing.</summary>
    void WriteReport()
    {
        ReportCardController.Instance.UpdateTotalCorrectCount_balloonPop(winCount, Math.Min(totalcorrectcount, winCount), totalwrongcount);
        if (IsNumberMode && ConstantData.Instance.isReportGenerate && FamilySwitch.ReportCard.IsOn)
            MultiUserController.Instance.OnWriteReportData(getCurrentSelectedNumber, "txtBalloonPop", totalwrongcount);
    }
}
