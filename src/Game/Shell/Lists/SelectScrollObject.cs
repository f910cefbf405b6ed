namespace Pemko.Game.Shell.Lists;

/// <summary>A row or a picture of a scrolling list: when a key selects it, the list brings it to the middle.</summary>
public sealed class SelectScrollObject : Component
{
    /// <summary>None: the list that the object lies in.</summary>
    public ScrollView? itemScrollbar { get; set; }

    public void OnScrollToCurrentItem()
    {
        var list = itemScrollbar ?? Object.GetInParents<ScrollView>();
        if (list?.Get<Carousel>() is { } pages) pages.ShowPageOf(Object);
        else list?.Centre(Object);
    }

    protected override void OnEnabled()
    {
        if (Get<Selectable>() is { } control) control.Selected += Show;
    }

    protected override void OnDisabled()
    {
        if (Get<Selectable>() is { } control) control.Selected -= Show;
    }

    /// <summary>What a finger selects is in view already and must not slip away under it.</summary>
    void Show()
    {
        if (Get<Selectable>() is { } control) Object.GetInParents<RowKeys>()?.Link(control);
        if (World.Pointers.Held.Count == 0) OnScrollToCurrentItem();
    }
}
