using System.Numerics;
using Pemko.Game.Shell;

namespace Pemko.Game.Garden;

/// <summary>
/// The garden: it scrolls sideways, farther things more slowly, and knows its grounds and the friends who live in it. <c>BackGroundMoving.Doors.cs</c> has how it
/// opens and closes.
/// </summary>
public sealed partial class BackGroundMoving : LiveInstance<BackGroundMoving>, IPointerDown
{
    /// <summary>Between the edge of the window and a toy that is shown, and a friend.</summary>
    const float Margin = 100, Edge = 60;

    /// <summary>Added for a friend who sits on its side or has leapt off it.</summary>
    const float FriendsHalf = 20;

    /// <summary>Friends come down in front of the drawing board, never behind it.</summary>
    const float BoardFrom = 5000, BoardTo = 5600;

    float goal;
    Animation? scrolling;
    SceneObject[] things = [];

    public SceneObject Content { get; set; } = null!;
    public SceneObject Viewport { get; set; } = null!;

    /// <summary>Hills that go a third of the way.</summary>
    public SceneObject? Far { get; set; }
    public float FarMoves { get; set; } = .35f;

    public CharacterDragControl Pemko { get; set; } = null!;
    public CharacterDragControl Zuli { get; set; } = null!;

    public IEnumerable<CharacterDragControl> Friends => [Pemko, Zuli];

    /// <summary>From back to front.</summary>
    public IReadOnlyList<Ground> Grounds => field ??= [.. Content.GetInChildren<Ground>(includeHidden: true).OrderByDescending(ground => ground.Y)];

    /// <summary>How far the garden is scrolled, from its left end.</summary>
    public float ViewStart => -Content.AnchoredPosition.X;

    public float ViewWidth => Viewport.Size.X;

    /// <summary>The nearest place at which a friend is seen when the garden has come to rest.</summary>
    public float KeepInView(float x)
    {
        float start = scrolling is { IsOver: false } ? goal : ViewStart;
        return Math.Clamp(x, start + Edge, start + ViewWidth - Edge);
    }

    /// <summary>A small finger slips this far when it taps.</summary>
    public float Tremble => Scroll.Tremble;

    float MostScrolled => MathF.Max(0, Content.Size.X - ViewWidth);

    ScrollView Scroll => Get<ScrollView>()!;

    Holds Holders => field ??= new(() => Scroll.FollowsFingers = !Holders.Any);

    /// <summary>Fingers leave the garden where it is as long as the result lives: <c>using var still = garden.HoldScroll();</c></summary>
    public IDisposable HoldScroll() => Holders.Take();

    /// <summary>Where something stands in the garden: from its left end, and from its middle upwards.</summary>
    public Vector2 PlaceOf(SceneObject thing) => Content.FromCanvas(thing.CanvasPosition);

    /// <summary>The ground on which somebody comes down who is let go here.</summary>
    /// <param name="place">Of the feet, in the garden.</param>
    public Ground GroundBelow(Vector2 place) =>
        place.X is > BoardFrom and < BoardTo ? Grounds[^1] : Grounds.FirstOrDefault(ground => ground.Y <= place.Y) ?? Grounds[^1];

    /// <summary>A tree, a toy or a house that stands farther in front covers this place.</summary>
    /// <param name="feet">Of whoever is looked for.</param>
    /// <param name="face">This far above them.</param>
    public bool IsCovered(Vector2 feet, float face) => things.Any(thing =>
    {
        var (foot, size) = (PlaceOf(thing), thing.Size * thing.Scale);
        return foot.Y < feet.Y && MathF.Abs(foot.X - feet.X) < size.X / 2 && foot.Y + size.Y > feet.Y + face;
    });

    /// <summary>Scrolls so that a place lies in the middle, as far as the ends allow.</summary>
    public void ShowPlace(float x) => ScrollTo(x - ViewWidth / 2);

    /// <summary>Scrolls as little as it takes to see all of a toy.</summary>
    public void Show(Toy toy)
    {
        float middle = PlaceOf(toy.Object).X, friend = MathF.Max(toy.characterActivityOffSet, MathF.Abs(PlaceOf(toy.Seat).X - middle)) + FriendsHalf;
        float half = MathF.Max(toy.Object.Size.X / 2, friend) + Margin, from = middle + half - ViewWidth, to = middle - half - toy.RoomLeft;
        if (from <= to) ScrollTo(Math.Clamp(ViewStart, from, to));
        else ShowPlace(middle);
    }

    public Animation ScrollTo(float start, float seconds = 0)
    {
        start = Math.Clamp(start, 0, MostScrolled);
        Scroll.Stop();
        Content.KillAnimations();
        float way = MathF.Abs(ViewStart - start), time = seconds > 0 ? seconds : MathF.Max(.5f, way / 1500);
        goal = start;
        return scrolling = Content.AnimateAnchoredX(-start, time).Ease(seconds > 0 ? Ease.Linear : Ease.SineInOut);
    }

    /// <summary>By this many units, until an end.</summary>
    public void ScrollBy(float way)
    {
        Content.KillAnimations();
        Content.AnchoredPosition = Content.AnchoredPosition with { X = -Math.Clamp(ViewStart + way, 0, MostScrolled) };
    }

    /// <summary>A finger halts what scrolls by itself.</summary>
    public void OnPointerDown(PointerData pointer)
    {
        if (!Holders.Any) Content.KillAnimations();
    }

    void OnScrolled(Vector2 position)
    {
        if (Far is not { } far) return;
        far.MovesByPixels = true;
        far.AnchoredPosition = far.AnchoredPosition with { X = -ViewStart * FarMoves };
    }
}
