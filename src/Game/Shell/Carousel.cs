using System.Numerics;
using Pemko.Game.Shell.Keys;

namespace Pemko.Game.Shell;

/// <summary>
/// Stands beside a <see cref="ScrollView"/> whose content has pages side by side, each as wide as the view. It leafs by itself, a swipe or a notch of the wheel leafs at
/// once, and the dots say which page is seen. Hidden pages don't count.
/// </summary>
public sealed class Carousel : Component, IDrag, IWheel
{
    const float LeafSeconds = .5f, SwipeSeconds = .3f, Swipe = 24;

    float swiped, turned;

    /// <summary>Seconds for which a page stays.</summary>
    public float Seconds { get; set; } = 5.5f;

    /// <summary>One for each page.</summary>
    public List<Picture> Dots { get; set; } = [];
    public string DotOn { get; set; } = "grown-ups/ui/dot-on";
    public string DotOff { get; set; } = "grown-ups/ui/dot-off";

    /// <summary>The page that is seen, from 0.</summary>
    public int Page { get; private set; }

    ScrollView Scroll => Object.Need<ScrollView>();

    SceneObject Content => Scroll.Content!;

    List<SceneObject> Pages => [.. Content.Children.Where(page => page.Active)];

    public void Show(int page, float seconds = LeafSeconds)
    {
        if (Pages.Count == 0) return;
        Page = Math.Clamp(page, 0, Pages.Count - 1);
        ShowDots();
        Scroll.FollowsFingers = false;
        Content.KillAnimations();
        Content.AnimateAnchoredX(-Page * Object.Size.X, seconds).OnComplete(() => Scroll.FollowsFingers = true);
        CallAnew(seconds + Seconds, Leaf);
    }

    /// <summary>A key has selected something: its page comes.</summary>
    public void ShowPageOf(SceneObject item) => Show(Pages.FindIndex(item.IsBelow));

    public void OnBeginDrag(PointerData pointer)
    {
        swiped = 0;
        CancelCall(Leaf);
    }

    public void OnDrag(PointerData pointer) => swiped += pointer.CanvasDelta.X;

    public void OnEndDrag(PointerData pointer) => Show(MathF.Abs(swiped) < Swipe ? Page : Page - MathF.Sign(swiped), SwipeSeconds);

    /// <summary>Some wheels tell parts of a notch.</summary>
    public void OnWheel(Vector2 notches)
    {
        turned += notches.X != 0 ? notches.X : -notches.Y;
        if (MathF.Abs(turned) < 1) return;
        Show(Page + MathF.Sign(turned), SwipeSeconds);
        turned = 0;
    }

    protected override void OnEnabled() => Show(0, 0);

    protected override void OnDisabled() => CancelCall(Leaf);

    /// <summary>A page on which a key has selected something stays.</summary>
    void Leaf() => Show(KeyboardNavigationController.Instance.IsInUse && World.Selection.Selected?.Object.IsBelow(Content) == true ? Page : (Page + 1) % Pages.Count);

    void ShowDots()
    {
        for (int i = 0; i < Dots.Count; i++)
        {
            Dots[i].Object.Active = i < Pages.Count;
            Dots[i].Sprite = i == Page ? DotOn : DotOff;
        }
    }
}
