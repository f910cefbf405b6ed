using System.Numerics;
using Pemko.Game.DragDrop;
using Pemko.Game.Family;
using Pemko.Game.Play;

namespace Pemko.Game.Modes.Making.Juice;

public sealed partial class JuiceKitchen
{
    const float SipSeconds = 1.1f;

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

    IEnumerator<Wait> OfferGlass()
    {
        ReportCardController.Instance.UpdateTotalCorrectCount();
        Pemko.Waits = ["Front_Hi"];       // he has his juice, and nothing more to ask for
        Pemko.PerformAny("Clapping", "Pe_Good_Luck_Gif", "C_Saying_Yes", "Wow2");
        PemkoTag.AnimateScale(0, .4f).Ease(Ease.BackIn);
        ObjectContainer.dragDropValue = "";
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
        glass.Need<TouchArea>().TakesTouches = PemkoDropContainer.Object.Need<TouchArea>().TakesTouches = true;
        Mode.ModeStepId = 4;
    }

    /// <summary>He takes it, drinks, and skips away.</summary>
    IEnumerator<Wait> Serve(SceneObject glass)
    {
        Host.Play(Goal_Complete_Tone1);
        Mode.PlayInstructionSound();
        lionGlass.Show(finalJuiceColorPair);
        lionGlass.Straw.Active = lionGlass.Lid.Active = true;
        Pemko.Perform("Juice Mode/Idle_To_Pick_Glass");
        glass.Bring(lionGlass.Object.Parent!, lionGlass.Object.AnchoredPosition, .6f, scale: lionGlass.Object.Scale.Y);
        yield return Wait.Seconds(.6);
        World.Effects.Spawn("Happy_Home", glass);
        (lionGlass.Object.Active, glass.Active) = (true, false);
        yield return Wait.Seconds(.7);
        Pemko.Skeleton.TimeScale = 0;
        Host.Play(Sip);
        lionGlass.Layers[1].AnimateFill(.25f, SipSeconds).Ease(Ease.SineInOut);
        yield return Wait.Seconds(SipSeconds);
        Pemko.Skeleton.TimeScale = 1;
        Pemko.Walk("Juice Mode/Pe_Happy_Walk_Left_With_Juice", "Juice Mode/Pe_Idle_To_Happy_Walk_Left_P");
        yield return Wait.Seconds(1);
        Pemko.Object.AnimateAnchoredX(World.View.CanvasSize.X / 2 + 250, 2).Ease(Ease.Linear);
        yield return Wait.Seconds(3.5);
        GameplayUI.Instance?.NextButtonClick();
    }
}
