using System.Numerics;
using Pemko.Game.Characters;
using Pemko.Game.DragDrop;

namespace Pemko.Game.Garden;

/// <summary>
/// A friend who lives in the garden: Pemko or Zuli; what differs between them is values in the template. Everything he does is a number of one
/// <see cref="Performance"/>: standing about, walking, dangling from a finger, playing with a toy. Whoever begins another number ends the one before, and that
/// gives back whatever it had borrowed. <c>.Life.cs</c> has what he does when nobody cares for him, <c>.Carrying.cs</c> how he is carried and thrown,
/// <c>.Company.cs</c> how he responds to the other one.
/// </summary>
public sealed partial class CharacterDragControl : OneFinger
{
    const float LeapSeconds = .3f, DropSeconds = .16f;
    const string Skids = "Pemko_running_break_skid_1", Dust = "dust_skidIntro", His = "Pe_", Hers = "ZD_";

    /// <summary>Steps are heard when he comes into the garden, not while he strolls about all day.</summary>
    static readonly string[] steps = ["Lag_1", "Lag_2", "Pemko_Entry In Garden", Skids];

    Performance performance = null!;
    float arrowRest;

    /// <summary>Her motions have other names than his.</summary>
    public bool IsZuli { get; set; }

    public Status CurrentStatus { get; internal set; } = Status.Intro;

    /// <summary>The toy with which he plays.</summary>
    public Toy? Toy { get; private set; }

    /// <summary>The ground on which he stands, or will in a moment.</summary>
    public Ground? Ground { get; private set; }

    public Skeleton Skeleton => field ??= Object.Need<Skeleton>();

    /// <summary>Where his feet are in the garden: from its left end, and from its middle upwards.</summary>
    public Vector2 Place => Garden.PlaceOf(Object);

    public SoundSource Voice => field ??= Object.Need<SoundSource>();

    static BackGroundMoving Garden => BackGroundMoving.Instance!;

    SubCanvas Canvas => field ??= Object.Need<SubCanvas>();

    /// <summary>Does one thing after the other, and then what he likes.</summary>
    public void Do(IEnumerable<string> clips)
    {
        Object.KillAnimations();
        (isFlying, Body.GravityScale, Body.Velocity) = (false, 0, Vector2.Zero);
        if (Ground != null && Object.Parent == Garden.Content)       // he may be in the air
        {
            Object.AnimateAnchoredY(Ground.Y, .12f);
            Object.AnimateScale(Ground.Size, .2f);
        }
        performance.Begin(clips.Select(Own));
    }

    /// <summary>Doesn't wait for the end of what he is doing now.</summary>
    internal void GoOn() => performance.GoOn();

    public void PlayWith(Toy toy)
    {
        Do(Ride(toy));
        if (toy.ComesIntoView) Garden.Show(toy);
        if (Other is { CurrentStatus: Status.Idle, isFlying: false, Toy: null, IsInTheWay: true } other) other.Do(other.StepAside());
    }

    /// <summary>His name of a motion, or hers.</summary>
    public string Own(string clip) => IsZuli ? clip.Replace(His, Hers) : clip;

    /// <summary>Says something, in his own voice.</summary>
    /// <param name="key">A moment of a motion, or a name in the table of the garden's sounds.</param>
    public void Say(string key) => AudioControlNewCC.Instance?.Play(key, this);

    /// <summary>Goes where that goes, drawn between its parts.</summary>
    /// <param name="at">From its joint.</param>
    internal void SitOn(SceneObject place, Vector2 at, float scale)
    {
        JoinTo(place);
        (Object.AnchoredPosition, Object.Scale, Object.Rotation) = (at, new(scale), 0);
        (Canvas.OwnOrder, Skeleton.HasShadow) = (false, false);
    }

    /// <summary>Comes to where he sits from a place of the canvas, such as a child's hand.</summary>
    internal void DropFrom(Vector2 hand)
    {
        var seat = Object.AnchoredPosition;
        Object.CanvasPosition = hand;
        Object.AnimateAnchoredPosition(seat, DropSeconds).Ease(Ease.QuadIn);
    }

    /// <summary>Stands on a ground of the garden, wherever he was.</summary>
    internal void StandInGarden(Ground ground)
    {
        JoinTo(Garden.Content);
        Object.Rotation = 0;
        (Ground, Canvas.Order, Canvas.OwnOrder, Skeleton.HasShadow) = (ground, ground.Order, true, true);
    }

    /// <summary>Hops to a place beside him on a ground, or on a nearer one if something would hide him there.</summary>
    internal void LeapTo(Ground ground, float way, float delay)
    {
        float x = Within(Place.X + way);
        var places = Garden.Grounds.SkipWhile(farther => farther != ground).Select(near => (Ground: near, X: Within(PlaceBeside(new(x, near.Y))))).ToList();
        int seen = places.FindIndex(place => !IsHiddenAt(place.X, place.Ground));
        (ground, x) = places[seen < 0 ? ^1 : seen];
        StandInGarden(ground);
        Object.AnimateAnchoredPosition(new Vector2(x, ground.Y), LeapSeconds).Delay(delay).Ease(Ease.SineInOut);
        Object.AnimateScale(ground.Size, LeapSeconds).Delay(delay);
    }

    /// <summary>Stays where he is seen, and from now on moves along with this.</summary>
    void JoinTo(SceneObject parent)
    {
        Object.KillAnimations();        // they lead to places in what he leaves
        Object.SetParent(parent, keepPlace: true);
        var place = Object.CanvasPosition;
        (Object.AnchorMin, Object.AnchorMax) = (parent.Pivot, parent.Pivot);
        Object.CanvasPosition = place;
    }

    IEnumerable<string> Ride(Toy toy)
    {
        Toy = toy;
        try
        {
            foreach (var clip in toy.Play(this)) yield return clip;
        }
        finally { Toy = null; }
    }

    protected override void OnCreated()
    {
        arrowRest = ArrowRight.AnchoredPosition.X;
        performance = new(Skeleton, () => Live().Select(Own));
        Skeleton.Happened += OnMoment;
        Skeleton.Voice = Voice;
    }

    protected override void OnEnabled() => NewCCOrientationControl.OnOrientationChange.Hear(PlaceArrows);

    protected override void OnDestroyed() => performance.End();

    void OnMoment(string moment)
    {
        if (Toy != null) Toy.OnMoment(moment);
        else if (CurrentStatus != Status.Intro && steps.Contains(moment)) return;
        else Say(moment);
        if (moment == Skids) World.Effects.Spawn(Dust, Object, new Vector2(0, -Object.Size.Y / 2));
    }
}
