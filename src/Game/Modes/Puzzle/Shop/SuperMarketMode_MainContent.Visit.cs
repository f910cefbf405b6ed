using System.Numerics;
using Pemko.Game.Family;
using Pemko.Game.Play;
using Pemko.Game.Shell;

namespace Pemko.Game.Modes.Puzzle.Shop;

public sealed partial class SuperMarketMode_MainContent
{
    const float WalkSeconds = 3.7f, LastStep = 30, LastStepSeconds = .5f, DoorSeconds = 2;

    /// <summary>From the middle of the trolley to Pemko's tail.</summary>
    const float BehindTrolley = 330;

    float trollyStopPos;

    /// <summary>The two glass doors, and how far each slides.</summary>
    public SceneObject Glass_1 { get; set; } = null!;
    public SceneObject Glass_2 { get; set; } = null!;

    /// <summary>What he thinks of.</summary>
    public SceneObject animBubble { get; set; } = null!;
    public Picture itemParent { get; set; } = null!;
    public List<SceneObject> Dots { get; set; } = [];

    /// <summary>The wheels on the floor.</summary>
    public SoundSource Rolling { get; set; } = null!;

    public SoundClip? doorOpen { get; set; }
    public SoundClip? doorClose { get; set; }
    public SoundClip? bubbleEntry { get; set; }
    public SoundClip? bubbleExit { get; set; }

    float HalfScreen => World.View.CanvasSize.X / 2;

    internal void Open()
    {
        currentItemToCollect = new UsedObjects(49).Take(Assortment.Shapes, 1)[0];
        assortment = new(currentItemToCollect);
        itemParent.Sprite = "modebundle_39/" + assortment.AnyRight();
        FillBelts();
        Pemko.Cheers.Shuffle();
        Pemko.Refusals.Shuffle();
        MultiUserController.Instance.Remember("isShopingCartMode_HelpCompleted", "1");
        foreach (var part in Dots.Append(animBubble)) part.Scale = Vector2.Zero;
        StartRoutine(InitModeDetails());
    }

    /// <summary>He comes in, thinks of a shape, and the doors open.</summary>
    IEnumerator<Wait> InitModeDetails()
    {
        using (InputController.Instance.Hold())
        {
            trollyStopPos = trolly.AnchoredPosition.X;
            trolly.AnchoredPosition = trolly.AnchoredPosition with { X = -HalfScreen - 150 };
            Pemko.Walk("Shoping_mode/Pe_Walk_Left", then: ["Shoping_mode/Pe_Walk_Left_R", "Shoping_mode/Pe_Point_Up"]);
            Rolling.Play();
            trolly.AnimateAnchoredX(trollyStopPos - LastStep, WalkSeconds).Ease(Ease.Linear);
            yield return Wait.Seconds(WalkSeconds);
            Pemko.IsWalking = false;
            trolly.AnimateAnchoredX(trollyStopPos, LastStepSeconds).Ease(Ease.QuadOut);
            yield return Wait.Seconds(LastStepSeconds);
            Rolling.Stop();
            OpenBubble();
            yield return Wait.Seconds(.6);
            SayShape();
            Slide(doorOpen, -415, 355);
            yield return Wait.Seconds(DoorSeconds);
        }
        CallAfter(Host.Row.HintWait(Host.WasHelped, isTap: false), HandHelp);
    }

    /// <summary>Six things are in the trolley: the doors close, and he pushes it home.</summary>
    IEnumerator<Wait> StartNextLevel()
    {
        using var rest = Host.Rest();
        CancelCall(HandHelp);
        Pemko.BeGlad();
        World.Effects.Spawn("confetti_levelComplete", Object);
        Host.Play(ModeHost.ActivityModel.Instance!.confettiClip);
        yield return Wait.Seconds(1.8);
        using (InputController.Instance.Hold())
        {
            GameplayUI.Instance?.DisableNextbutton();
            Host.Play(bubbleExit);
            foreach (var part in Dots.Append(animBubble)) part.AnimateScale(0, .3f).Ease(Ease.BackIn);
            Slide(doorClose, 415, -355);
            yield return Wait.Seconds(.5);
            Pemko.Walk("Shoping_mode/Pe_Walk_Left", "Shoping_mode/Pe_Idle_To_Walk_Left");
            yield return Wait.Seconds(.367);
            Rolling.Play();
            float way = HalfScreen + BehindTrolley - trolly.AnchoredPosition.X, seconds = way / 190;
            trolly.AnimateAnchoredX(HalfScreen + BehindTrolley, seconds).Ease(Ease.Linear);
            yield return Wait.Seconds(seconds - .8f);
        }
        yield return Host.GoOn();
    }

    void OpenBubble()
    {
        Host.Play(bubbleEntry);
        for (int i = 0; i < Dots.Count; i++) Dots[i].AnimateScale(1, .3f).Delay(i * .1f).Ease(Ease.BackOut);
        animBubble.AnimateScale(1, .5f).Delay(.2f).Ease(Ease.BackOut).OnComplete(() => itemParent.Object.AnimateScale(1.07f, .8f).Ease(Ease.SineInOut).PingPong());
    }

    void Slide(SoundClip? clip, float first, float second)
    {
        Host.Play(clip);
        Glass_1.AnimateAnchoredX(Glass_1.AnchoredPosition.X + first, DoorSeconds).Ease(Ease.CubicInOut);
        Glass_2.AnimateAnchoredX(Glass_2.AnchoredPosition.X + second, DoorSeconds).Ease(Ease.CubicInOut);
    }
}
