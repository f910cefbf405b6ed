using Pemko.Game.Characters;
using Pemko.Game.ModeHost;
using Pemko.Game.Shell;

namespace Pemko.Game.Modes.Tracing.Shapes;

/// <summary>Three forms are shown, and somewhere in the grid they lie side by side or below each other in this order. The child finds them twice.</summary>
public sealed partial class Mode48 : Mode
{
    const string Level = "ShapeSearchLevel";
    const int Targets = 2;

    static readonly string[] lstPemkoCorrectAnimShapeSearch =
        ["Pe_Yeahh", "Clapping", "Pe_Good_Luck_Gif", "C_Saying_Yes", "Wow2", "N/Pe_N_Correct", "N/Pe_N_You_Got_This"];

    CellController[] currentPattern = [];
    bool isFound;

    public ShapeGridManager Grid { get; set; } = null!;
    public GridDragController Drag { get; set; } = null!;
    public ShapePatternDisplay Display { get; set; } = null!;
    public SoundSource _audioSource { get; set; } = null!;

    /// <summary>One for each form of a found run.</summary>
    public List<SoundClip> happySounds { get; set; } = [];

    /// <summary>One for each form of the target, rising.</summary>
    public List<SoundClip> Select_Shape { get; set; } = [];
    public SoundClip? Deselect_Shape { get; set; }
    public SoundClip? Top_Board_Shape_Appear { get; set; }
    public SoundClip? Change_the_Target_Shape { get; set; }
    public SoundClip? Board_Shapes_Entry { get; set; }
    public SoundClip? Green_Check_mark { get; set; }
    public SoundClip? Wrong_Shapes { get; set; }

    /// <summary>What to do, in words.</summary>
    public SoundClip? Find_the_correct_shapes { get; set; }

    public override void SetUp()
    {
        happySounds.Shuffle();
        Grid.Fill();
        Demonstration = new(this, Hand, Demonstrate, Unselect);
        Demonstration.Arm();
        StartRoutine(StartGame());
    }

    /// <summary>New forms lie there at once, and both targets are still to be found.</summary>
    internal void BeginAnew()
    {
        StopRoutines();
        Grid.Fill();
        Grid.ShowAll();
        Display.ResetCheckmarks();
        ChooseTarget();
        StartRoutine(Search());
    }

    public override void PlayInstructionSound() =>
        StartRoutine(BackgroundMusicController.Instance.PlayClip(Find_the_correct_shapes, BackgroundMusicController.SoundType.vocal, 0, true));

    /// <summary>The space key lets the rows come in as on the first day.</summary>
    protected override void OnFrame()
    {
        if (World.Keyboard.WasPressed(Key.Space)) World.Preferences.SetInt(Level, 1);
    }

    IEnumerator<Wait> StartGame()
    {
        currentPattern = Grid.GenerateNewPattern([]);
        yield return Wait.Seconds(.8);
        StartRoutine(Display.ShowPattern(currentPattern, () => Play(Top_Board_Shape_Appear)));
        yield return Wait.Seconds(.7);
        Play(Board_Shapes_Entry);
        yield return Wait.For(StartRoutine(Grid.Enter(inOrder: World.Preferences.GetInt(Level, 1) % 2 == 1)));
        StartRoutine(Sing(.3f));
        StartRoutine(Search());
    }

    IEnumerator<Wait> Search()
    {
        for (int found = 1; ; found++)
        {
            (isFound, Drag.Target) = (false, currentPattern);
            yield return Wait.Until(() => isFound);
            Demonstration!.Hide();
            if (found < Targets) CheerOnce();
            else CallAfter(.5f, Complete);
            yield return Wait.For(StartRoutine(Celebrate()));
            yield return Wait.Seconds(1);
            foreach (var cell in currentPattern) cell.PlayAnimation("ForceIdle");
            if (found == Targets) yield break;
            ChooseTarget();
        }
    }

    /// <summary>The next one can be found at once; a little later it is shown.</summary>
    void ChooseTarget()
    {
        currentPattern = Grid.GenerateNewPattern(currentPattern);
        StartRoutine(ChangeTarget());
        Demonstration!.Arm();
    }

    IEnumerator<Wait> ChangeTarget()
    {
        yield return Wait.Seconds(.8);
        Display.ChangePattern(currentPattern);
        yield return Wait.Seconds(.5);
        Play(Change_the_Target_Shape);
        StartRoutine(Sing(.4f));
    }

    /// <summary>The three forms of the target hop, each a note higher than the one before: so the ear learns their order, too.</summary>
    IEnumerator<Wait> Sing(float after)
    {
        yield return Wait.Seconds(after);
        for (int i = 0; i < currentPattern.Length && !isFound; i++)
        {
            Hop(i);
            yield return Wait.Seconds(.35);
        }
    }

    void Hop(int place)
    {
        Display.Nod(place);
        Play(Select_Shape[place]);
    }

    void Complete()
    {
        World.Preferences.SetInt(Level, World.Preferences.GetInt(Level, 1) + 1);
        Host.SetCorrectCount(Targets, null);
    }

    /// <summary>The found forms jump one after the other.</summary>
    IEnumerator<Wait> Celebrate()
    {
        yield return Wait.Seconds(.15);
        for (int i = 0; i < currentPattern.Length; i++)
        {
            currentPattern[i].PlayAnimation("Happy");
            World.Effects.Spawn("Sticker_Tap_Star1", currentPattern[i].Object);
            Play(happySounds[i]);
            yield return Wait.Seconds(.22);
        }
        yield return Wait.Seconds(.7);
        Display.ActivateNextCheckMark();
        Play(Green_Check_mark);
    }

    void CheerOnce()
    {
        if (LionSpineAnimationController.Instance is not { } pemko) return;
        var cheer = World.Random.AnyOf(lstPemkoCorrectAnimShapeSearch);
        if (cheer == "Clapping") pemko.LionClapping();
        else pemko.RightMatchAnimation_ShapeSearch(cheer);
    }

    internal void OnTaken()
    {
        StopRoutines(nameof(Sing));
        int place = Drag.Chain.Count - 1;
        if (place < currentPattern.Length && Drag.Chain[^1] == currentPattern[place]) Hop(place);
        else Play(Activity.pickUpClip);
    }

    internal void OnTakenBack() => Play(Deselect_Shape);

    /// <summary>Off the line all that was taken is lost.</summary>
    internal void OnLost()
    {
        Play(Wrong_Shapes);
        Host.ShakeHead();
        StopRoutines(nameof(Sing));
        StartRoutine(Sing(.8f));
    }

    internal void OnFound() => isFound = true;

    void Play(SoundClip? clip) => _audioSource.PlayOneShot(clip);
}
