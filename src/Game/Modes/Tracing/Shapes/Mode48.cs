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

    /// <summary>One for each form that the finger takes.</summary>
    public List<SoundClip> Select_Shape { get; set; } = [];
    public SoundClip? Deselect_Shape { get; set; }
    public SoundClip? Top_Board_Shape_Appear { get; set; }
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
        Drag.Began += Demonstration.Touched;
        Drag.Taken += _ => OnTaken();
        Drag.TakenBack += () => Play(Deselect_Shape);
        Drag.Lost += _ => OnLost();
        Drag.Missed += OnMissed;
        Drag.Matched += () => isFound = true;
        StartRoutine(StartGame());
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
        yield return Wait.Seconds(.8);
        int level = World.Preferences.GetInt(Level, 1);
        Play(Board_Shapes_Entry);
        yield return Wait.For(StartRoutine(Grid.Enter(inOrder: level % 2 == 1)));
        for (int found = 0; found < Targets; found++)
        {
            currentPattern = Grid.GenerateNewPattern(currentPattern);
            yield return Wait.For(StartRoutine(Display.ShowPattern(currentPattern, _ => Play(Top_Board_Shape_Appear))));
            (isFound, Drag.Target) = (false, currentPattern);
            Demonstration!.Arm();
            yield return Wait.Until(() => isFound);
            Demonstration.Hide();
            bool isLast = found == Targets - 1;
            if (isLast) World.Preferences.SetInt(Level, level + 1);
            else CheerOnce();
            yield return Wait.For(StartRoutine(Celebrate()));
            if (isLast) Host.SetCorrectCount(Targets, null);
            yield return Wait.Seconds(1);
            foreach (var cell in currentPattern) cell.PlayAnimation("ForceIdle");
        }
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

    void OnTaken()
    {
        int place = Math.Min(Drag.Chain.Count, Select_Shape.Count) - 1;
        Play(Select_Shape[place]);
        if (place < currentPattern.Length && Drag.Chain[^1] == currentPattern[place]) Display.Nod(place);
    }

    void OnLost()
    {
        Play(Wrong_Shapes);
        Host.ShakeHead();
    }

    void Play(SoundClip? clip) => _audioSource.PlayOneShot(clip);
}
