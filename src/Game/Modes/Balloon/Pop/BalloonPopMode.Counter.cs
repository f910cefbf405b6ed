using System.Numerics;

namespace Pemko.Game.Modes.Balloon.Pop;

/// <summary>A counter in the corner shows the target, and fills with every balloon that flies into it.</summary>
public sealed partial class BalloonPopMode
{
    const float CounterSeconds = .6f, FillSeconds = .5f;

    static readonly Vector2 counterHidden = new(300, 300);

    Vector2 counterShown;
    int clipCount;

    /// <summary>Its place in the template is where it shows.</summary>
    public SceneObject cornerParent { get; set; } = null!;
    public Label cornerNumberTxt { get; set; } = null!;
    public Picture Fill_Image { get; set; } = null!;

    /// <summary>This much of the ring can be seen; the rest lies outside the screen.</summary>
    public float Arc { get; set; } = .41f;

    public SoundClip? objectMoveCorner { get; set; }
    public SoundClip? lastObjectCollectedSound { get; set; }

    /// <summary>One step higher with each balloon.</summary>
    public List<SoundClip> allCollectSound { get; set; } = [];

    /// <summary>Balloons that fill the counter, and those that are in it.</summary>
    public int requireWinCount { get; private set; }
    public int winCount { get; private set; }

    void SetUpCounter()
    {
        requireWinCount = World.Random.Next(8, 11);
        counterShown = cornerParent.AnchoredPosition;
        cornerParent.AnchoredPosition = counterHidden;
        LetterCover.Text = cornerNumberTxt.Text = getCurrentSelectedNumber;
        cornerNumberTxt.Object.Scale = Vector2.Zero;
        Fill_Image.FillAmount = 0;
    }

    /// <summary>The large target goes into the corner, where the child can see it all the time.</summary>
    IEnumerator<Wait> moveObjectToCorner()
    {
        audioSource.PlayOneShot(objectMoveCorner);
        numberContainer.PunchScale(new(.18f), TargetFlight, 1);
        cornerParent.AnimateAnchoredPosition(counterShown, CounterSeconds).Ease(Ease.Settle);
        yield return Wait.Seconds(.2);
        var trail = World.Effects.Spawn("Sticker_trail", numberContainer);
        Fly(numberContainer, CornerAt(counterShown), TargetFlight);
        numberContainer.AnimateScale(.2f, TargetFlight);
        yield return Wait.Seconds(TargetFlight);
        trail.StayOn(Object);
        numberContainer.Scale = Vector2.Zero;
        World.Effects.Spawn("sticker put", cornerNumberTxt.Object);
        cornerNumberTxt.Object.Scale = new(.3f);
        cornerNumberTxt.Object.AnimateScale(1, 1).Ease(Ease.BackOut);
    }

    /// <summary>The number of a popped balloon flies into the counter; the last one ends the game.</summary>
    IEnumerator<Wait> pregressBarCompleteAnimationShow(BalloonExplosion balloon)
    {
        var flying = balloon.Object;
        var trail = World.Effects.Spawn("Sticker_trail", flying);
        Fly(flying, cornerNumberTxt.Object.Position, TargetFlight);
        flying.AnimateScale(.6f, TargetFlight);
        yield return Wait.Seconds(TargetFlight);
        trail.StayOn(Object);
        flying.Destroy();
        if (isBlastAll) yield break;
        cornerParent.KillAnimations();
        (cornerParent.AnchoredPosition, cornerParent.Scale) = (counterShown, Vector2.One);
        cornerParent.PunchScale(new(.1f), .5f, 4);
        bool isLast = ++winCount == requireWinCount;
        audioSource.PlayOneShot(isLast ? lastObjectCollectedSound : allCollectSound[clipCount++ % allCollectSound.Count]);
        World.Effects.Spawn(isLast ? "winstar" : "sticker put", cornerNumberTxt.Object);
        Fill_Image.AnimateFill(Arc * winCount / requireWinCount, FillSeconds);
        if (!isLast) yield break;
        isBlastAll = true;
        WriteReport();
        Frame?.ActivityCompleted(Row.Id);       // now: Next shows before the board comes
        CancelCall(showMotivationAnimation_1);
        yield return Wait.Seconds(1.1);
        StartRoutine(EndSweep());
    }

    void hideCornerProgress() => cornerParent.AnimateAnchoredPosition(counterHidden, 1).Ease(Ease.BackIn);

    static void Fly(SceneObject o, Vector2 to, float seconds) => o.GetOrAdd<SlerpTest2>().startAnimation(o.Position, to, seconds);

    /// <summary>Where the number of the counter lies when the counter is there.</summary>
    Vector2 CornerAt(Vector2 place) => cornerNumberTxt.Object.Position + (place - cornerParent.AnchoredPosition) / SceneObject.UnitsPerWorldUnit;
}
