using System.Numerics;
using Pemko.Game.Catalogue;

namespace Pemko.Game.Modes.Balloon.Pop;

/// <summary>The number leaves the counter and lands on the board, and a voice counts that many pictures, one a second.</summary>
public sealed partial class BalloonPopMode
{
    const float LandingSeconds = .6f;

    /// <summary>Its pictures are good to count.</summary>
    const int CountedMode = 4;

    static readonly Color Bluecol = Color.Parse("#01648D");

    /// <summary>The number lands here.</summary>
    public SceneObject obj1 { get; set; } = null!;
    public CountedPictures ObjectParent { get; set; } = null!;

    /// <summary>Sound along with the numbers.</summary>
    public List<SoundClip> CountSounds { get; set; } = [];
    public SoundClip? ToneTaskComplete { get; set; }
    public SoundClip? AudianceCheers { get; set; }

    int Target => int.Parse(getCurrentSelectedNumber);

    IEnumerator<Wait> CountOut()
    {
        var pictures = ObjectParent.Make(CSVDataReader.Instance.GetImageForBalloonPopMode(CountedMode, true, "A"), Target);
        yield return Wait.Seconds(.3);
        LandOnBoard();
        yield return Wait.Seconds(LandingSeconds + .1f);
        for (int i = 0; i < Target; i++)
        {
            pictures[i].AnimateScale(1, .45f).Ease(Ease.BackOut);
            World.Effects.Spawn("butterColorStars1", pictures[i]);
            audioSource.PlayOneShot(CountSounds.ElementAtOrDefault(i));
            Say((i + 1).ToString());
            yield return Wait.Seconds(1);
        }
        yield return Wait.Seconds(.9);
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
        World.Effects.Spawn("winstar", obj1).Object.MakeFirst();
        numberContainer.PunchScale(new(-.2f), .5f, 7);
    }

    void Cheer()
    {
        Pemko?.OnCompleteAnimationTouchNumber();
        World.Effects.Spawn("confetti_levelComplete", Object, new(0, 80));
        World.Effects.Spawn("board_particles", Board);
        audioSource.PlayOneShot(AudianceCheers);
    }
}
