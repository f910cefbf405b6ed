using System.Numerics;
using Pemko.Game.DragDrop;
using Pemko.Game.Family;
using Pemko.Game.Modes.Puzzle.Shop;
using Pemko.Game.Play;

namespace Pemko.Game.Modes.Making.Juice;

public sealed partial class JuiceKitchen
{
    const float BGMoveTime = 5, HalfKitchen = 852;

    static readonly ValueCurve evenly = ValueCurve.Parse("0,0 1,1,linear");

    /// <summary>The room, what hangs before it at first, and the table that comes up from below.</summary>
    public SceneObject Room { get; set; } = null!;
    public SceneObject Garden { get; set; } = null!;
    public SceneObject TablePanel { get; set; } = null!;

    public List<SceneObject> FruitBox { get; set; } = [];

    /// <summary>What he thinks of.</summary>
    public SceneObject PemkoTag { get; set; } = null!;
    public JuiceGlass Wish { get; set; } = null!;

    public SoundClip? FruitaddInfridge { get; set; }
    public SoundClip? ObjectivePopUpAppearSound { get; set; }

    /// <summary>He pushes his trolley from the garden into the kitchen, and everything is unpacked.</summary>
    internal IEnumerator<Wait> SetUpStep2()
    {
        var trolley = Mode.Trolly;
        GameplayUI.Instance?.Controls.IsNextSmall = true;       // the mixer's switch lies beside it
        float way = HalfKitchen + World.View.CanvasSize.X / 2;
        Room.AnchoredPosition = new(way, 0);
        Room.Active = true;
        trolley.Pemko.Walk("Juice Mode/Pe_Walk_Left", "Juice Mode/Pe_Idle_To_Walk_Left", "Juice Mode/Pe_Walk_Left_R2");
        yield return Wait.Seconds(.367);
        trolley.Rolling.Play();
        trolley.Object.Need<Trolley>().Roll(way, BGMoveTime);
        Room.AnimateAnchoredX(0, BGMoveTime).Ease(Ease.Linear);
        Garden.AnimateAnchoredX(-way, BGMoveTime).Ease(Ease.Linear).OnComplete(() => Garden.Active = false);
        GameplayUI.Instance?.gamePlayBackground.MoveGamePlayBackground(BGMoveTime, evenly, way);
        yield return Wait.Seconds(BGMoveTime);
        trolley.Pemko.IsWalking = false;
        trolley.Rolling.Stop();
        yield return Wait.Seconds(.8);
        yield return Wait.For(StartRoutine(Unpack(trolley)));
        yield return Wait.For(StartRoutine(ComeToTable(trolley)));
        Mode.ModeStepId = 3;
        ReportCardController.Instance.UpdateTotalQuestionCount();
        Mode.PlayInstructionSound();
        AskNext();
    }

    protected override void OnDisabled() => GameplayUI.Instance?.Controls.IsNextSmall = false;

    IEnumerator<Wait> Unpack(FruitTrolley trolley)
    {
        var place = TablePanel.AnchoredPosition;
        TablePanel.AnchoredPosition = place - new Vector2(0, 420);
        TablePanel.Active = true;
        TablePanel.AnimateAnchoredPosition(place, .6f).Ease(Ease.Settle);
        yield return Wait.Seconds(.7);
        for (int i = 0; i < trolley.Wanted.Count; i++)
        {
            var (fruit, box) = (trolley.AnyOf(trolley.Wanted[i]), FruitBox[i]);
            home[fruit] = box;
            fruit.Bring(box, new(0, 150), .3f);
            fruit.AnimateSize(new(InBox), .3f);
            yield return Wait.Seconds(.3);
            fruit.AnimateAnchoredPosition(Vector2.Zero, .35f).Ease(Ease.BounceOut);
            yield return Wait.Seconds(.2);
            Host.Play(FruitaddInfridge);
            fruit.Need<DragStart>().dragStartValue = MixerKey;
            Offer(fruit);
            yield return Wait.Seconds(.2);
        }
        ObjectContainer.dragDropValue = MixerKey;
    }

    /// <summary>The trolley rolls away, he steps behind the table, the mixer comes, and he thinks of his juice.</summary>
    IEnumerator<Wait> ComeToTable(FruitTrolley trolley)
    {
        var cook = Pemko.Object;
        var place = cook.AnchoredPosition;
        cook.CanvasPosition = trolley.Pemko.Object.CanvasPosition;
        (cook.Active, trolley.Pemko.Object.Active) = (true, false);
        cook.Scale = new(trolley.Pemko.Object.Need<Skeleton>().Size / cook.Need<Skeleton>().Size);
        Pemko.Walk("Juice Mode/Entry_Walk", "Juice Mode/Entry_Walk_P", "Juice Mode/Entry_Walk_R");
        cook.AnimateAnchoredPosition(place, 1.5f).Ease(Ease.Linear);
        cook.AnimateScale(1, 1.5f).Ease(Ease.Linear);
        trolley.Object.AnimateAnchoredX(-World.View.CanvasSize.X / 2 - 250, 1.4f).Ease(Ease.QuadIn).OnComplete(() => trolley.Object.Active = false);
        yield return Wait.Seconds(1.5);
        Pemko.IsWalking = false;
        var mixer = Mixer.Object;
        float x = mixer.AnchoredPosition.X;
        mixer.AnchoredPosition = mixer.AnchoredPosition with { X = x + 620 };
        mixer.Active = true;
        mixer.AnimateAnchoredX(x, .7f).Ease(Ease.Settle);
        yield return Wait.Seconds(.9);
        finalJuiceColorPair = [.. trolley.Wanted.OrderBy(_ => World.Random.Next()).Take(2)];
        Wish.Show(finalJuiceColorPair);
        Host.Play(ObjectivePopUpAppearSound);
        (PemkoTag.Active, PemkoTag.Scale) = (true, Vector2.Zero);
        PemkoTag.AnimateScale(1, .7f).Ease(Ease.BackOut);
        yield return Wait.Seconds(.8);
        PemkoTag.AnimateScale(1.05f, 1).Ease(Ease.SineInOut).PingPong();
    }
}
