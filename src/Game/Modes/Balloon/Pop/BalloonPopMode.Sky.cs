using System.Numerics;
using Pemko.Game.Shell;

namespace Pemko.Game.Modes.Balloon.Pop;

/// <summary>Balloons come one after the other, and pop.</summary>
public sealed partial class BalloonPopMode : IPrepares
{
    const float SpawnminDelay = 1, SpawnmaxDelay = 1.5f, minSpeed = 25, maxSpeed = 28, Above = 1200;

    /// <summary>The first balloons leave the place at the edge free.</summary>
    const int FewBalloons = 5;

    /// <summary>The target is said at most once in this many seconds.</summary>
    const float SayAgain = 1;

    TargetRhythm rhythm = null!;
    int totalBalloonCount, PreviousSpawnPointIndex = -1, popCount;
    bool isBlastAll, isalloweClick = true, hasLaughed;
    double lastCorrectBlastAnimTime;

    public SceneObject BalloonContainer { get; set; } = null!;

    /// <summary>Its children are the places from which balloons start: at least two.</summary>
    public SceneObject SpawnPoints { get; set; } = null!;

    /// <summary>The pictures of the balloons.</summary>
    public List<string> lstBalloons { get; set; } = [];

    /// <summary>Bursting rubber, never twice the same.</summary>
    public List<SoundClip> DefaultSound1 { get; set; } = [];
    public SoundClip? correntBlastSound { get; set; }

    /// <summary>Right and wrong balloons that the child popped.</summary>
    public int totalcorrectcount { get; private set; }
    public int totalwrongcount { get; private set; }

    /// <summary>Those in the sky, the oldest first.</summary>
    public IEnumerable<BalloonExplosion> Balloons => BalloonContainer.Children.Select(o => o.Get<BalloonExplosion>()).OfType<BalloonExplosion>();

    IReadOnlyDictionary<string, BalloonLook> Looks => field ??= BalloonLook.ReadAll(World);

    public bool IsTarget(BalloonExplosion balloon) => balloon.BalloonNumber == getCurrentSelectedNumber;

    void IPrepares.Prepare(Preparation ahead)
    {
        ahead.Template("Prefabs/Balloons/NumberBalloon");
        foreach (var name in lstBalloons)
            if (Looks.TryGetValue(name, out var look)) ahead.Picture("balloons/number/" + name).Picture("balloons/knot/" + look.Knot).Effect(look.Blast);
    }

    /// <summary>A finger came down on a balloon.</summary>
    /// <returns>false: it stays, since the hand is still showing which one is meant</returns>
    internal bool Touch(BalloonExplosion balloon)
    {
        RestartPrompt();
        if (IsTarget(balloon)) return true;
        if (isShowHelp) return false;
        if (totalcorrectcount < requireWinCount) totalwrongcount++;       // afterwards they are popped for fun
        return true;
    }

    internal void RightBalloonPop()
    {
        totalcorrectcount++;
        audioSource.PlayOneShot(correntBlastSound);
        audioSource.PlayOneShot(NextPop());
        EndHand();
        if (totalcorrectcount is 3 or 6) Applaud();
        if (!isalloweClick) return;
        isalloweClick = false;
        CallAfter(SayAgain, enableClick);
        Say(getCurrentSelectedNumber);
    }

    void Applaud()
    {
        lastCorrectBlastAnimTime = World.Clock.Now;
        Pemko?.showProperBalloonBlastAnim(false);
    }

    /// <summary>Once a game Pemko laughs along when it wasn't the right one.</summary>
    internal void PlayPopClip()
    {
        if (!hasLaughed && !isBlastAll && totalwrongcount > 0 && AudioManager.Instance.SoundStatus && Pemko is { } pemko)
        {
            hasLaughed = true;
            pemko.showWrongBalloonBlastAnim(false);
        }
        audioSource.PlayOneShot(NextPop());
    }

    /// <summary>The number of a right balloon has jumped, and sets off.</summary>
    internal void blastBalloon(BalloonExplosion balloon)
    {
        if (isShowHelp) ResumeSky(balloon);
        if (isBlastAll) balloon.DistroyMe();
        else StartRoutine(pregressBarCompleteAnimationShow(balloon));
    }

    void enableClick() => isalloweClick = true;

    SoundClip? NextPop() => DefaultSound1.Count == 0 ? null : DefaultSound1[popCount++ % DefaultSound1.Count];

    IEnumerator<Wait> GenerateBalloonRandomly()
    {
        while (!isBlastAll)
        {
            yield return isResumed ? Wait.Frame : Wait.Seconds(World.Random.Between(SpawnminDelay, SpawnmaxDelay));
            isResumed = false;
            if (isStartHelpWait) yield return Wait.Until(() => !isStartHelpWait);
            else if (!isBlastAll) SpawnRandomRegular(World.Random.AnyOf(lstBalloons));
        }
    }

    void SpawnRandomRegular(string picture)
    {
        var balloon = World.Templates.Create("Prefabs/Balloons/NumberBalloon", BalloonContainer).Need<BalloonExplosion>();
        balloon.Object.CanvasPosition = NextPoint();
        balloon.AnimationID = ++totalBalloonCount;
        balloon.Show("balloons/number/" + picture, rhythm.Next(), Looks[picture]);
        StartAnimation(balloon);
        if (isShowHelp) HelpWith(balloon);
        else balloon.LiveFor(BalloonExplosion.Life);
    }

    void StartAnimation(BalloonExplosion balloon) => balloon.Rise(Above, World.Random.Between(minSpeed, maxSpeed), Ease.QuadOut);

    /// <summary>Never the same place twice running.</summary>
    Vector2 NextPoint()
    {
        int first = totalBalloonCount < FewBalloons ? 1 : 0, next = World.Random.Next(first, SpawnPoints.Children.Count);
        if (next == PreviousSpawnPointIndex) next = (next + 1) % SpawnPoints.Children.Count;
        return SpawnPoints.Children[PreviousSpawnPointIndex = next].CanvasPosition;
    }
}
