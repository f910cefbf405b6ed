using Pemko.Game.Localisation;
using Pemko.Game.Outreach.Links;
using Pemko.Game.Shell;

namespace Pemko.Game.Outreach.Shop;

/// <summary>Fills its object with what stands on a shelf. How a thing looks, and what a press does, is told by the template.</summary>
public sealed class ShelfView : Component
{
    public Shelf Shelf { get; set; }

    /// <summary>The template of a thing: an object "Picture" and, if it has a name, an object "Name".</summary>
    public string Pattern { get; set; } = "Prefabs/Outreach/Thing";

    /// <summary>This many are left out at the beginning.</summary>
    public int Skip { get; set; }

    /// <summary>Not more than these; 0: all.</summary>
    public int Most { get; set; }

    protected override void OnCreated()
    {
        foreach (var thing in Thing.On(Shelf).Skip(Skip).Take(Most > 0 ? Most : int.MaxValue)) Add(thing);
    }

    void Add(Thing thing)
    {
        var item = World.Templates.Create(Pattern, Object, active: false);
        item.Name = thing.Name;
        item.Need("Picture").Need<Picture>().Sprite = thing.Picture;
        if (item.Find("Name") is { } name) name.Need<Label>().setTextWithID(thing.TextId);
        if (item.Get<OpensLink>() is { } way)
        {
            way.Link = thing.Link;
            if (Shelf == Shelf.Toys) way.Target = NEXTOPEN_PARENTSHARESCREEN.WoodenToyStore;
        }
        item.Active = true;
    }
}
