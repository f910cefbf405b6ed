using System.Numerics;
using Pemko.Game.DragDrop;
using Pemko.Game.Family;

namespace Pemko.Game.Modes.Making.Juice;

public sealed partial class JuiceKitchen
{
    const float SipSeconds = .9f;

    /// <summary>From here the child sees him go for as long as it can be.</summary>
    const float SetsOff = -320;

    /// <summary>What is left in his glass after each sip: above, and below.</summary>
    static readonly (float Above, float Below)[] sips = [(.25f, 1), (0, .55f), (0, 0)];

    /// <summary>He takes his glass here, and holds it.</summary>
    public DropZone PemkoDropContainer { get; set; } = null!;
    public JuiceGlass lionGlass { get; set; } = null!;

    /// <summary>On the table until it is on the glass.</summary>
    public SceneObject glassTop_outer { get; set; } = null!;

    /// <summary>Where the glass stands when it is ready.</summary>
    public SceneObject Ready { get; set; } = null!;

    public SoundClip? GlassCapWearing { get; set; }
    public SoundClip? Goal_Complete_Tone1 { get; set; }
    public SoundClip? Sip { get; set; }
    public SoundClip? Laugh { get; set; }

    /// <summary>He skips.</summary>
    public SoundSource Steps { get; set; } = null!;

    IEnumerator<Wait> OfferGlass()
    {
        ReportCardController.Instance.UpdateTotalCorrectCount();
        Pemko.Waits = ["Front_Hi"];       // he has his juice, and nothing more to ask for
        Pemko.PerformAny("Clapping", "Pe_Good_Luck_Gif", "C_Saying_Yes", "Wow2");
        PemkoTag.KillAnimations();
        PemkoTag.AnimateScale(0, .4f).Ease(Ease.BackIn);
        var glass = imgGlass.Object;
        glass.Bring(Ready, Vector2.Zero, .5f, scale: 1.25f).Ease(Ease.BackOut);
        yield return Wait.Seconds(.5);
        glassTop_outer.AnimateScale(0, .2f);
        imgGlass.Close();
        yield return Wait.Seconds(.35);
        Host.Play(GlassCapWearing);
        World.Effects.Spawn("DragDrop_ribbon", glass);
        yield return Wait.Seconds(.4);
        var carried = glass.Add<DragStart>();
        carried.dragStartValue = PemkoDropContainer.dragDropValue = GlassKey;
        (carried.Larger, carried.Lift) = (1.2f, 19);
        glass.Need<TouchArea>().TakesTouches = true;
        Mode.ModeStepId = 4;
    }

    /// <summary>He takes it, drinks it up, and skips away past an empty table.</summary>
    IEnumerator<Wait> Serve(SceneObject glass)
    {
        var him = Pemko.Object;
        BeHappy();
        foreach (var done in new[] { Mixer.Object, FruitBox[0].Parent! }) done.AnimateScale(0, .4f).Ease(Ease.BackIn);
        Host.Play(Goal_Complete_Tone1);
        Mode.PlayInstructionSound();
        lionGlass.Show(finalJuiceColorPair);
        lionGlass.Straw.Active = lionGlass.Lid.Active = true;
        Pemko.Perform("Juice Mode/Idle_To_Pick_Glass");
        him.AnimateAnchoredX(SetsOff, 1.3f).Ease(Ease.SineInOut);
        glass.Bring(lionGlass.Object.Parent!, lionGlass.Object.AnchoredPosition, .6f, scale: lionGlass.Object.Scale.Y);
        yield return Wait.Seconds(.6);
        BeHappy();
        (lionGlass.Object.Active, glass.Active) = (true, false);
        yield return Wait.Seconds(.7);
        Pemko.Skeleton.TimeScale = 0;
        yield return Wait.For(StartRoutine(Drink()));
        Pemko.Skeleton.TimeScale = 1;
        BeHappy();
        World.Effects.Spawn("confetti_levelComplete", Object);
        Host.Play(ModeHost.ActivityModel.Instance!.confettiClip);
        Pemko.Walk("Juice Mode/Pe_Happy_Walk_Left_With_Juice", "Juice Mode/Pe_Idle_To_Happy_Walk_Left_P");
        yield return Wait.Seconds(1);
        Steps.Play();
        him.AnimateAnchoredX(World.View.CanvasSize.X / 2 + 150, 2).Ease(Ease.Linear).OnComplete(Steps.Stop);
        yield return Wait.Seconds(3.5);
        yield return Host.GoOn();

        void BeHappy() => World.Effects.Spawn("Happy_Home", him, new(0, 380));
    }

    /// <summary>Three sips, and he laughs in between. Nobody pokes him meanwhile, or he would swing home to a size from the middle of his wobble.</summary>
    IEnumerator<Wait> Drink()
    {
        var touch = Pemko.Object.Need("Touch");
        touch.Active = false;
        foreach (var (above, below) in sips)
        {
            if (below < 1)
            {
                Pemko.Say(Laugh);
                Pemko.Object.PunchPosition(new(0, 14), .6f, 5);
                yield return Wait.Seconds(.7);
            }
            Host.Play(Sip);
            Pemko.Object.PunchScale(new(.03f, -.03f), SipSeconds, 6);
            lionGlass.Layers[1].AnimateFill(above, SipSeconds).Ease(Ease.SineInOut);
            lionGlass.Layers[0].AnimateFill(below, SipSeconds).Ease(Ease.SineInOut);
            yield return Wait.Seconds(SipSeconds);
        }
        touch.Active = true;
    }
}
