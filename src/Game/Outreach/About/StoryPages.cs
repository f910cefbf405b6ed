namespace Pemko.Game.Outreach.About;

/// <summary>Pages below each other, with a dot for each beside them and a mark on the dot of the one that is read.</summary>
public sealed class StoryPages : Component
{
    const float ScrollSeconds = .5f, MarkSeconds = .2f, NearlyThere = 8;

    public ScrollView Scroll { get; set; } = null!;
    public List<SceneObject> Pages { get; set; } = [];
    public List<SceneObject> Dots { get; set; } = [];
    public SceneObject Handle { get; set; } = null!;

    /// <summary>From 0.</summary>
    public int CurrentPage { get; private set; }

    SceneObject Content => Scroll.Content!;

    /// <summary>How far the content can go up.</summary>
    float Way => MathF.Max(0, Content.Size.Y - Content.Parent!.Size.Y);

    /// <summary>Brings the next page to the top, as far as the end allows; after the last one comes the first.</summary>
    public void Next()
    {
        int page = (CurrentPage + 1) % Pages.Count;
        Mark(page);
        Scroll.FollowsFingers = false;
        Content.AnimateAnchoredY(TopOf(page), ScrollSeconds).Ease(Ease.Linear).OnComplete(() => Scroll.FollowsFingers = true);
    }

    protected override void OnEnabled() => Scroll.Moved += Follow;

    protected override void OnDisabled() => Scroll.Moved -= Follow;

    float TopOf(int page) => MathF.Min(Way, Pages.Take(page).Sum(above => above.Size.Y));

    void Follow(System.Numerics.Vector2 position)
    {
        if (Scroll.FollowsFingers) Mark(Pages.FindLastIndex(page => TopOf(Pages.IndexOf(page)) <= Content.AnchoredPosition.Y + NearlyThere));
    }

    void Mark(int page)
    {
        if (page < 0 || page == CurrentPage) return;
        CurrentPage = page;
        Handle.AnimateAnchoredY(Dots[page].AnchoredPosition.Y, MarkSeconds);
    }
}
