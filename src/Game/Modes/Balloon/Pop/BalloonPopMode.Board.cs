using System.Globalization;
using System.Numerics;
using Pemko.Engine.Text;
using Pemko.Game.Catalogue;
using Pemko.Game.Catalogue.Children;
using Pemko.Game.Modes.Board;
using Pemko.Game.Shell;

namespace Pemko.Game.Modes.Balloon.Pop;

/// <summary>
/// The end of a game. A number lands on a board and so many pictures are counted out, one a second; a letter gets a picture whose name begins with it.
/// </summary>
public sealed partial class BalloonPopMode
{
    const float BoardSeconds = .5f, LandingSeconds = .6f, Shown = 5;

    /// <summary>Whose pictures are counted, and whose begin with letters.</summary>
    const int CountedMode = 4, NamedMode = 1;

    static readonly Color Bluecol = Color.Parse("#01648D");

    /// <summary>The board, and on it the part for numbers and the one for letters.</summary>
    public SceneObject Board { get; set; } = null!;
    public SceneObject NumberObjectContent { get; set; } = null!;
    public SceneObject CollectorPopup { get; set; } = null!;

    /// <summary>The number lands here.</summary>
    public SceneObject obj1 { get; set; } = null!;
    public CountedPictures ObjectParent { get; set; } = null!;
    public Picture LetterImage { get; set; } = null!;
    public Label txtheader { get; set; } = null!;

    public SoundClip? objectMoveToBoard { get; set; }
    public SoundClip? ToneTaskComplete { get; set; }
    public SoundClip? AudianceCheers { get; set; }

    /// <summary>Sound along with the numbers.</summary>
    public List<SoundClip> CountSounds { get; set; } = [];

    int Target => int.Parse(getCurrentSelectedNumber, CultureInfo.InvariantCulture);

    /// <summary>The balloons that are left pop one after the other, the last one first.</summary>
    IEnumerator<Wait> EndSweep()
    {
        foreach (var balloon in Balloons.Reverse().ToList())
        {
            if (!balloon.Exists() || !balloon._isDown) continue;
            yield return Wait.Seconds(.2);
            if (balloon.Exists()) balloon.DistroyMe();
        }
        Pemko?.balloonGameCompleteAnimSet();
        yield return Wait.Seconds(.2);
        Frame?.Controls.ButtonAnimation(false, 0, true);
        StartRoutine(BoardParticle());
    }

    IEnumerator<Wait> BoardParticle()
    {
        Pemko?.setSideEntryFlagDisable();
        yield return Wait.Seconds(.3);
        moveLionInside();
        StartRoutine(PlayClip(objectMoveToBoard, .6f));
        yield return Wait.Seconds(1.1);
        WriteReport();
        Board.Active = true;
        Board.Scale = new(1, 0);
        Board.AnimateScaleY(1, BoardSeconds).Ease(Ease.BackOut);
        NumberObjectContent.Active = IsNumberMode;
        CollectorPopup.Active = !IsNumberMode;
        var presents = StartRoutine(IsNumberMode ? CountOut() : showBoardObject());
        yield return Wait.Seconds((IsNumberMode ? 1 : 0) + 1 + Shown);
        if (Frame is not { } frame) yield break;
        frame.ActivityCompleted(Row.Id);
        yield return Wait.Seconds(frame.nextIdledelay);
        yield return Wait.Until(() => presents.IsOver);     // ten take longer than the others
        StartRoutine(frame.NextButtonClickAfter(0));
    }

    void moveLionInside()
    {
        if (Pemko is not { } pemko) return;
        pemko.SideStepIn();
        pemko.CallAfter(1, pemko.TouchHappyJumping);
    }

    IEnumerator<Wait> CountOut()
    {
        var pictures = ObjectParent.Make(CSVDataReader.Instance.GetImageForBalloonPopMode(CountedMode, true, "A"), Target);
        yield return Wait.Seconds(.3);
        LandOnBoard();
        yield return Wait.Seconds(LandingSeconds + .7f);
        for (int i = 0; i < Target; i++)
        {
            pictures[i].AnimateScale(1, .45f).Ease(Ease.BackOut);
            World.Effects.Spawn("butterColorStars1", pictures[i]);
            audioSource.PlayOneShot(CountSounds.ElementAtOrDefault(i));
            Say((i + 1).ToString(CultureInfo.InvariantCulture));
            yield return Wait.Seconds(1);
        }
        yield return Wait.Seconds(.4);
        foreach (var picture in pictures) BoardMotion.BeGlad(picture);
        Say(getCurrentSelectedNumber);
        numberContainer.PunchScale(new(.2f), .6f, 4);
        yield return Wait.Seconds(1);
        audioSource.PlayOneShot(ToneTaskComplete);
        yield return Wait.Seconds(.6);
        Cheer();
        yield return Wait.Seconds(2);
        Frame?.Controls.ButtonAnimation(false, 0, false);
        yield return Wait.Seconds(1.5);
    }

    /// <summary>Out of the counter onto the board, where it is written in ink.</summary>
    void LandOnBoard()
    {
        numberContainer.Position = cornerNumberTxt.Object.Position;
        cornerNumberTxt.Object.Scale = Vector2.Zero;
        (LetterCover.Tint, LetterCover.OutlineWidth, LetterCover.EdgeDepth) = (Bluecol, 0, 0);
        numberContainer.SetParent(obj1, keepPlace: true);
        numberContainer.Scale = new(.2f);
        hideCornerProgress();
        Fly(numberContainer, obj1.Position, LandingSeconds);
        numberContainer.AnimateScale(Target == HighestNumber ? .63f : .68f, LandingSeconds);
        CallAfter(LandingSeconds, Landed);
    }

    void Landed()
    {
        World.Effects.Spawn("winstar", obj1);
        numberContainer.PunchScale(new(-.2f), .5f, 7);
    }

    void Cheer()
    {
        if (Pemko is { } pemko) pemko.StartRoutine(pemko.OnCompleteAnimationTouchNumber());
        World.Effects.Spawn("confetti_levelComplete", Object, new(0, 80));
        World.Effects.Spawn("board_particles", Board);
        audioSource.PlayOneShot(AudianceCheers);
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
        World.Effects.Spawn("board_particles", Board);
        BoardMotion.BeGlad(LetterImage.Object);
    }

    /// <summary>Balloons that popped while the last one was on its way count for nothing.</summary>
    void WriteReport()
    {
        ReportCardController.Instance.UpdateTotalCorrectCount_balloonPop(winCount, Math.Min(totalcorrectcount, winCount), totalwrongcount, IsNumberMode);
        if (IsNumberMode && ConstantData.Instance.isReportGenerate)
            MultiUserController.Instance.OnWriteReportData(getCurrentSelectedNumber, "txtBalloonPop", totalwrongcount);
    }
}
