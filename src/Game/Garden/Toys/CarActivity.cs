using System.Numerics;
using Pemko.Engine.StateMachines;
using Pemko.Game.Shell;

namespace Pemko.Game.Garden.Toys;

/// <summary>
/// A ride through the whole garden. The car leaves its place for the window, where it stays while the garden passes behind it; at the end it is back at its
/// place in a puff.
/// </summary>
public sealed class CarActivity : Toy
{
    const float StartsAfter = .8f, DriveSeconds = 8, LastMetres = .5f, WordsAfterHorn = 2;

    /// <summary>The path before everything, and where on it the car stops: between piano and drawing board, this far from the garden's end.</summary>
    const float Path = -262, StopsBefore = 660;

    /// <summary>The wheels' motion suits this many units a second.</summary>
    const float Pace = 213;

    /// <summary>Its end, from the car's middle.</summary>
    static readonly Vector2 exhaust = new(-168, -52);

    Effect? smoke;
    SceneObject? parking;
    int place;
    Vector2 spot;
    float seen;

    public override Status Activity { get; set; } = Status.CarActivity;

    public override bool ComesIntoView => false;

    StateMachine Wheels => field ??= Object.Need<StateMachine>();

    SubCanvas Canvas => field ??= Object.Need<SubCanvas>();

    protected override IEnumerable<string> Ride()
    {
        using var rest = InputController.Instance.Hold();
        using var still = Garden.HoldScroll();
        Garden.ShowPlace(Garden.PlaceOf(Object).X);
        Friend.Say("Car_Start");
        CallAfter(StartsAfter, Drive);
        double end = World.Clock.Now + StartsAfter + DriveSeconds - LastMetres;
        yield return "Toy_Garden/Pe_Car_Drive";
        using (Sounds.Loop(Friend, "Car_Engine_loop"))
            for (int round = 1; World.Clock.Now < end; round++)
            {
                if (round == 3) Honk();
                yield return "Toy_Garden/Pe_Car_Drive_EB";
            }
        Wheels.Play("Rest");
        yield return JumpOff(way: -characterActivityOffSet);           // never in front of the drawing board
    }

    protected override void OnFrame()
    {
        if (parking == null) return;
        Wheels.Speed = MathF.Abs(Garden.ViewStart - seen) / World.Clock.Delta / Pace;
        seen = Garden.ViewStart;
    }

    protected override void Restore()
    {
        CancelCall(Drive);
        CancelCall(Speak);
        if (parking == null) return;
        World.Effects.Spawn("TransitionParticle_Plane", Garden.Viewport, Object.CanvasMiddle);
        Friend.Say("Car_Change");
        World.Effects.Return(smoke);
        Object.KillAnimations();
        Object.SetParent(parking, keepPlace: false);
        (Object.SiblingIndex, Object.AnchoredPosition, Canvas.OwnOrder, Wheels.Speed, parking) = (place, spot, false, 1, null);
        Wheels.Play("Rest");
    }

    void Drive()
    {
        (parking, place, spot, seen) = (Object.Parent, Object.SiblingIndex, Object.AnchoredPosition, Garden.ViewStart);
        Object.SetParent(Garden.Viewport, keepPlace: true);
        Canvas.OwnOrder = true;
        smoke = World.Effects.Spawn("CarParticle", Object, exhaust);
        Wheels.Play("Drive");
        Object.AnimateAnchoredY(Path, 1.2f).Ease(Ease.SineInOut);
        Object.AnimateAnchoredX(Garden.ViewWidth - StopsBefore, DriveSeconds).Ease(Ease.SineInOut);
        Garden.ScrollTo(float.MaxValue, DriveSeconds).Ease(Ease.SineInOut);
    }

    void Honk()
    {
        Friend.Say("Car_Horn_1");
        CallAfter(WordsAfterHorn, Speak);
    }

    void Speak() => Friend.Say("I love my car");
}
