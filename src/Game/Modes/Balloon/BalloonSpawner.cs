using System.Numerics;
using Pemko.Game.Characters;
using Pemko.Game.Localisation;
using Pemko.Game.Shell;
using static Pemko.Game.Shell.BackgroundMusicController;

namespace Pemko.Game.Modes.Balloon;

/// <summary>
/// A sky into which balloons rise, one after the other. Kinds of balloons differ in the values of their template, in their <see cref="Balloon"/> and in how a pop
/// sounds (<see cref="PlayClip"/>). <c>BalloonSpawner.Help.cs</c> has the hand that shows the first child what to do.
/// </summary>
public abstract partial class BalloonSpawner : FunActivity, IPrepares
{
    /// <summary>Seconds between two balloons.</summary>
    const float SpawnminDelay = 1, SpawnmaxDelay = 1.1f;

    /// <summary>Seconds that one takes to the end of its way, far above the screen.</summary>
    const float minSpeed = 15, maxSpeed = 18, Above = 1200;

    int PreviousSpawnPoint = -1, popCount;

    /// <summary>Its children are the places from which balloons start: at least two, or they all come from the same.</summary>
    public SceneObject SpawnPoints { get; set; } = null!;

    public SoundSource audioSource { get; set; } = null!;

    /// <summary>Bursting rubber: one after the other, so that it never sounds the same twice running.</summary>
    public List<SoundClip> DefaultSound { get; set; } = [];

    /// <summary>The template of a balloon.</summary>
    [ResourceName("Prefabs")]
    public string BalloonTemplate { get; set; } = "";

    /// <summary>The pictures of the balloons, from this folder.</summary>
    public string PictureFolder { get; set; } = "";
    public List<string> Pictures { get; set; } = [];

    /// <summary>The last ones of them don't come first.</summary>
    public int NotFirst { get; set; }

    /// <summary>The number of the last balloon; the first one is 1.</summary>
    public int BalloonID { get; private set; }

    internal IReadOnlyDictionary<string, BalloonLook> Looks => field ??= BalloonLook.ReadAll(World);

    IEnumerable<Balloon> Balloons => Object.Children.Select(o => o.Get<Balloon>()).OfType<Balloon>();

    /// <summary>How a pop sounds.</summary>
    internal virtual void PlayClip(Balloon popped) => audioSource.PlayOneShot(DefaultSound[popCount++ % DefaultSound.Count]);

    /// <summary>All balloons and their ends: they come too quickly to be drawn one after the other.</summary>
    void IPrepares.Prepare(Preparation ahead)
    {
        ahead.Template("Prefabs/" + BalloonTemplate);
        foreach (var name in Pictures)
        {
            ahead.Picture(PictureFolder + name);
            if (!Looks.TryGetValue(name, out var look)) continue;
            ahead.Picture("balloons/knot/" + look.Knot).Effect(look.Blast);
            if (look.Laugh != "") ahead.Picture(PictureFolder + look.Laugh);
        }
    }

    /// <summary>For templates to bind: Pemko waits outside.</summary>
    public void callLionSideStepOut() => LionSpineAnimationController.Instance?.SideStepOut();

    protected override void OnStarted()
    {
        base.OnStarted();
        StartRoutine(Spawn());
        if (LocaleManager.InEnglish) BackgroundMusicController.Instance.PlayAssetBundleSound("pop the balloons", SoundType.vocal);
    }

    protected override void OnCompleted() => StartRoutine(PopAutomaticBalloons());

    IEnumerator<Wait> Spawn()
    {
        SpawnBalloon(World.Random.Next(Pictures.Count - NotFirst));
        while (true)
        {
            yield return Wait.Seconds(World.Random.Between(SpawnminDelay, SpawnmaxDelay));
            if (IsFull) break;
            if (!islevelCompleted && !isStartHelpWait) SpawnBalloon(World.Random.Next(Pictures.Count));
        }
        Leave();
    }

    void SpawnBalloon(int picture)
    {
        var balloon = World.Templates.Create("Prefabs/" + BalloonTemplate, Object).Need<Balloon>();
        balloon.Object.CanvasPosition = NextPoint();
        balloon.AnimationID = ++BalloonID;
        balloon.Show(PictureFolder, Pictures[picture]);
        img_bar.Parent!.MakeLast();
        StartAnimation(balloon);
        if (isShowHelp) HelpWith(balloon);
        else balloon.LiveFor(Balloon.Life);
    }

    void StartAnimation(Balloon balloon) => balloon.Rise(Above, World.Random.Between(minSpeed, maxSpeed));

    /// <summary>Never the same place twice running.</summary>
    Vector2 NextPoint()
    {
        int count = SpawnPoints.Children.Count, next = World.Random.Next(count);
        if (next == PreviousSpawnPoint) next = (next + World.Random.Next(1, Math.Max(count, 2))) % count;
        return SpawnPoints.Children[PreviousSpawnPoint = next].CanvasPosition;
    }

    /// <summary>The bar is full: what is still in the sky pops by itself, the last one first.</summary>
    IEnumerator<Wait> PopAutomaticBalloons()
    {
        yield return Wait.Seconds(.1);
        foreach (var balloon in Balloons.Reverse().ToList())
        {
            yield return Wait.Seconds(.3);
            balloon.DistroyMe();
        }
    }
}
