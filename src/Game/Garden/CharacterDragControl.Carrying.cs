using System.Numerics;
using Pemko.Engine.Physics;
using Pemko.Game.Shell;

namespace Pemko.Game.Garden;

public sealed partial class CharacterDragControl
{
    const float Unit = SceneObject.UnitsPerWorldUnit;

    /// <summary>World units and seconds.</summary>
    const float LeastThrow = 2, FastestThrow = 10, StrongThrow = 7, FarThrow = 3, Gravity = 1.5f, EdgeSpeed = 8;

    /// <summary>A finger that moves less than this between two looks rests: a throw begins where it rested last.</summary>
    const float Trembling = 2, UntilRest = .06f;

    const int OrderInHand = 27;

    const float LeftEnd = 330, RightEnd = 60;

    /// <summary>Whoever is picked up lags behind the finger, which had to move a little first, and catches up with it so quickly.</summary>
    internal const float CatchUp = 18;

    Vector2 grip, finger, restPlace, lastFinger;
    Vector2? behind;
    double restedAt, movedAt;
    bool isFlying;
    Toy? wanted;

    public bool IsCarried { get; private set; }

    Body Body => field ??= Object.Need<Body>();

    protected override float Tremble => Garden.Tremble;

    protected override bool Begin(Vector2 place)
    {
        if (!InputController.canInput || IsCarried || Other.IsCarried) return false;
        (grip, finger) = (Object.CanvasPosition - place, place);
        return true;
    }

    protected override void Pass(Vector2 place)
    {
        finger = place;
        if (!IsCarried && InputController.canInput && !Other.IsCarried) PickUp();
    }

    protected override void End()
    {
        if (IsCarried) LetGo();
        else if (Toy != null) Toy.AnswerFriend();
        else if (CurrentStatus == Status.Intro) Say("Pe_Laugh_3");          // and goes on with his welcome
        else if (!isFlying) Do(SayHello());
    }

    protected override void Abandon() => IsCarried = false;

    void PickUp()
    {
        bool isFace = grip.Y < -.55f * Object.Size.Y * Object.Scale.Y;
        (IsCarried, restedAt, lastFinger, restPlace, behind) = (true, Now, finger, finger, null);
        GardenEntry.IsCarryingKnown = true;
        Do(Dangle(isFace));
        JoinTo(Garden.Viewport);
        (Canvas.OwnOrder, Canvas.Order) = (true, OrderInHand);
        FallSilent();
        Say(IsZuli ? "ZD_Pick_up" : "Pemko_Pick_up");
        Say("PickUpSounds");
    }

    /// <summary>From the moment he is picked up until he stands again.</summary>
    IEnumerable<string> Dangle(bool byFace)
    {
        using var still = Garden.HoldScroll();
        CurrentStatus = byFace ? Status.FaceDragActivity : Status.TummyDragActivity;
        (Skeleton.HasShadow, Object.Rotation) = (false, 0);
        yield return "Toy_Garden/Pe_Hanging_P";
        while (true) yield return byFace ? "Toy_Garden/Pe_Hanging_2" : "Toy_Garden/Pe_Hanging";
    }

    void Carry()
    {
        if (Vector2.Distance(finger, lastFinger) >= Trembling) movedAt = Now;
        else if (Now - movedAt > UntilRest) (restPlace, restedAt) = (finger, Now);       // a touch screen doesn't tell of its fingers in every frame
        lastFinger = finger;
        var half = Garden.Viewport.Size / 2;
        float height = Object.Size.Y * Object.Scale.Y;
        var place = Vector2.Clamp(finger + grip, new(Unit - half.X, -half.Y), new(half.X - Unit, half.Y - height));
        behind = (behind ?? Object.CanvasPosition - place) * MathF.Exp(-CatchUp * World.Clock.Delta);
        Object.CanvasPosition = place + behind.Value;
        Object.Scale = new(SizeAt(Place.Y));
        if (Object.CanvasPosition.X >= half.X - 1.2f * Unit) Garden.ScrollBy(EdgeSpeed * Unit * World.Clock.Delta);
        else if (Object.CanvasPosition.X < 1.5f * Unit - half.X) Garden.ScrollBy(-EdgeSpeed * Unit * World.Clock.Delta);
        Want(ToyBelow());
    }

    /// <summary>Farther up is farther away.</summary>
    static float SizeAt(float y) => Math.Clamp(1 - (y + 320) / 420 * .15f, .85f, 1);

    /// <summary>Under the finger, or else under his feet: whoever is held by his head is put down with them.</summary>
    Toy? ToyBelow() => ToyAt(finger) ?? ToyAt(Object.CanvasPosition + new Vector2(0, Trembling));

    Toy? ToyAt(Vector2 place) => World.Boxes.At(place / Unit).Select(box => box.Get<Toy>()).FirstOrDefault(toy => toy is { IsActivityFree: true });

    void Want(Toy? toy)
    {
        if (toy == wanted) return;
        wanted?.Invite(false);
        wanted = toy;
        wanted?.Invite(true);
    }

    void LetGo()
    {
        var toy = ToyBelow();
        Want(null);
        IsCarried = false;
        if (toy != null) PlayWith(toy);
        else Throw();
    }

    /// <summary>The faster the finger was since it rested last, the farther he flies. Let go of gently, he just comes down.</summary>
    void Throw()
    {
        JoinTo(Garden.Content);
        Ground = Garden.GroundBelow(Place);
        (isFlying, Body.GravityScale) = (true, Gravity);
        var way = (finger - restPlace) / Unit;
        float seconds = MathF.Max((float)(Now - restedAt), 1 / 60f), fast = way.Length() / seconds;
        if (way.Length() <= LeastThrow) Body.Velocity = Vector2.Zero;
        else Body.Velocity = Vector2.Normalize(way) * (Ground == Garden.Grounds[0] && fast > 4 ? FarThrow : fast > FastestThrow ? StrongThrow : fast);
    }

    void Fly()
    {
        var garden = Garden;
        var place = Object.AnchoredPosition;
        float top = garden.Viewport.Size.Y / 2 - Object.Size.Y * Object.Scale.Y;
        if (place.Y > top) Body.Velocity = Body.Velocity with { Y = 0 };
        Object.AnchoredPosition = new(Within(place.X), MathF.Min(place.Y, top));
        if (Body.Velocity.Y > 0 || Object.AnchoredPosition.Y > Ground!.Y) return;
        if (IsHidden && garden.Grounds.FirstOrDefault(ground => ground.Y < Ground.Y) is { } nearer) Ground = nearer;        // he falls on, to where the child sees him
        else Land();
    }

    /// <summary>He isn't put down behind the house nor beyond the end, and as long as the child sees him he doesn't leave its window.</summary>
    float Within(float x) => Math.Clamp(IsInView ? Garden.KeepInView(x) : x, LeftEnd, Garden.Content.Size.X - RightEnd);

    void Land()
    {
        StandInGarden(Ground!);
        Do(ComeDown());
        Say("Lag_1");
    }
}
