using System.Numerics;
using Pemko.Game.Characters;
using Pemko.Game.DragDrop;
using Pemko.Game.Localisation;
using Pemko.Game.ModeHost;
using Pemko.Game.Shell;

namespace Pemko.Game.Modes.Puzzle.Shop;

/// <summary>
/// The shop with its two belts. Here is what happens to the things; <c>SuperMarketMode_MainContent.Visit.cs</c> has how Pemko comes and goes, and
/// <c>SuperMarketMode_MainContent.Help.cs</c> the hint hand.
/// </summary>
public sealed partial class SuperMarketMode_MainContent : LiveInstance<SuperMarketMode_MainContent>
{
    public const int TotalQuestionCount = 6;

    /// <summary>At first only the lower places in the trolley are filled.</summary>
    const int LowerPlaces = 4;

    const float InTrolley = .56f, FlySeconds = .3f;

    Assortment assortment = new("");
    bool isPlayTouchSpineAnim = true;

    public List<Belt> Belts { get; set; } = [];

    /// <summary>One thing, copied into each block.</summary>
    public SceneObject clone_Fruits { get; set; } = null!;

    /// <summary>The trolley with Pemko, and the room in it.</summary>
    public SceneObject trolly { get; set; } = null!;
    public SceneObject trollyObjectContainer { get; set; } = null!;
    public SceneObject TrolleyPlaces { get; set; } = null!;
    public Companion Pemko { get; set; } = null!;

    public SoundClip? itemPick { get; set; }
    public SoundClip? itemCorrect { get; set; }
    public SoundClip? itemWrong { get; set; }

    /// <summary>The shape that is looked for.</summary>
    public string currentItemToCollect { get; private set; } = "";

    public int QuestionCompleteCount { get; private set; }

    static ActivityView Host => ActivityView.Instance!;

    static bool InEnglish => LocaleManager.InEnglish;

    IEnumerable<SceneObject> Things => Belts.SelectMany(belt => belt.Object.Children).Select(block => block.Find("Ans")).OfType<SceneObject>();

    /// <summary>A thing was taken off its belt: the belts wait.</summary>
    internal void PickUp()
    {
        StopHelp();
        Pause(true);
        Host.Play(itemPick);
        if (isPlayTouchSpineAnim) Pemko.Perform("Bath/Random/Pe_Look_Left");
        isPlayTouchSpineAnim = !isPlayTouchSpineAnim;
    }

    /// <summary>It is on its belt again, and nobody asked for anything.</summary>
    internal void GoOn()
    {
        Pause(false);
        ArmHelpAfterTry();
    }

    /// <summary>A thing was let go.</summary>
    internal void LetGo(Draggable_Mode49 thing, Vector2 place, Vector2 size, Vector2 finger)
    {
        if (Overlaps(place, size) && thing.dragStartValue == currentItemToCollect) StartRoutine(PutIntoTrolley(thing, place));
        else StartRoutine(FlyBack(thing.Object, place, Overlaps(finger, Vector2.Zero)));
    }

    void FillBelts()
    {
        bool isRow1LtoR = World.Random.Next(2) == 1;
        for (int i = 0; i < Belts.Count; i++)
        {
            Belts[i].isLtoR = isRow1LtoR == (i == 0);
            Belts[i].Arrow.Scale = new(Belts[i].isLtoR ? 1 : -1, 1);
            Belts[i].Restarted += SetImageObjectInBlock;
            foreach (var block in Belts[i].Object.Children) SetImageObjectInBlock(block);
        }
    }

    void SetImageObjectInBlock(SceneObject block)
    {
        if (block.Find("Ans") is not { } thing)
        {
            thing = clone_Fruits.Copy(block);
            (thing.Name, thing.Active) = ("Ans", true);
        }
        var picture = thing.Need<Picture>();
        picture.Sprite = "modebundle_39/" + assortment.Next(Things.Where(one => one != thing).Select(one => one.Need<Picture>().SpriteName));
        picture.NativeSize();
    }

    void Pause(bool pauses)
    {
        foreach (var belt in Belts) belt.IsPaused = pauses;
    }

    bool Overlaps(Vector2 place, Vector2 size)
    {
        var apart = Vector2.Abs(place - trollyObjectContainer.CanvasMiddle) - (size + trollyObjectContainer.Size) / 2;
        return apart.X < 0 && apart.Y < 0;
    }

    IEnumerator<Wait> PutIntoTrolley(Draggable_Mode49 dragged, Vector2 place)
    {
        using var rest = Host.Rest();
        var thing = dragged.Object;
        Host.DisableHelp();
        Host.ForgetTries();
        var free = TrolleyPlaces.Children.Take(QuestionCompleteCount >= LowerPlaces ? int.MaxValue : LowerPlaces).Where(one => one.Children.Count == 0).ToList();
        QuestionCompleteCount++;
        thing.Name = DragStart.Placed;
        thing.SetParent(World.Random.AnyOf(free), keepPlace: false);
        dragged.Destroy();
        (thing.Pivot, thing.CanvasPosition) = (new(.5f), place);
        thing.AnimateAnchoredPosition(Vector2.Zero, FlySeconds).Ease(Ease.QuadIn);
        thing.AnimateScale(InTrolley, FlySeconds);
        thing.AnimateRotation(World.Random.Next(5, 20) * (World.Random.Next(2) * 2 - 1), FlySeconds);
        yield return Wait.Seconds(FlySeconds);
        World.Effects.Spawn("DragDrop_ribbon", thing);
        Host.Play(itemCorrect);
        TrolleyPlaces.Parent!.PunchPosition(new(0, -7), .45f, 4);
        Pause(false);
        if (QuestionCompleteCount == TotalQuestionCount) StartRoutine(StartNextLevel());
        else React();
    }

    /// <summary>Over the trolley a wrong thing stops for a moment, and Pemko shakes his head.</summary>
    IEnumerator<Wait> FlyBack(SceneObject thing, Vector2 place, bool isWrong)
    {
        using var rest = Host.Rest();
        var (block, home) = (thing.Parent!, thing.CanvasMiddle);
        thing.SetParent(Host.DragLayer, keepPlace: false);
        thing.CanvasPosition += place - thing.CanvasMiddle;
        if (isWrong)
        {
            Host.Play(itemWrong);
            Pemko.Refuse();
            thing.PunchRotation(14, .4f, 5);
            yield return Wait.Seconds(.4);
        }
        thing.AnimateScale(1, FlySeconds);
        thing.AnimateRotation(0, FlySeconds);
        thing.AnimatePosition(thing.Position + (home - thing.CanvasMiddle) / SceneObject.UnitsPerWorldUnit, FlySeconds).Ease(Ease.CubicInOut);
        yield return Wait.Seconds(FlySeconds + .02);
        thing.SetParent(block, keepPlace: false);
        (thing.AnchoredPosition, thing.Rotation, thing.Scale) = (clone_Fruits.AnchoredPosition, 0, Vector2.One);
        Pause(false);
        ArmHelpAfterTry();
    }

    /// <summary>He names the shape, or praises the child.</summary>
    void React()
    {
        ArmHelp();
        bool isOdd = QuestionCompleteCount % 2 == 1, isNamed = InEnglish && isOdd;
        if (!InEnglish && !isOdd) return;
        if (isNamed) SayShape();
        Pemko.BeGlad();
        if (!isNamed) GamePlaySounds.Instance.PlayMotivationSound(0);       // after his cheer
    }

    void SayShape()
    {
        if (!InEnglish) return;
        var name = World.Sounds.Find("modebundle_39/" + currentItemToCollect);
        StartRoutine(BackgroundMusicController.Instance.PlayClip(name, BackgroundMusicController.SoundType.vocal, 0, isinstruction: false));
    }
}
