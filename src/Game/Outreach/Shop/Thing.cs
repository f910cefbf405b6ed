using Pemko.Game.Outreach.Apps;
using Pemko.Game.Outreach.Links;

namespace Pemko.Game.Outreach.Shop;

/// <summary>Something outside the game that a family can look at.</summary>
/// <param name="Name">The name of its button.</param>
/// <param name="TextId">The id of what it is called.</param>
/// <param name="Link">Its page.</param>
public sealed record Thing(string Name, string TextId, string Link)
{
    public string Picture => $"grown-ups/shop/{Name}";

    /// <summary>All that stands on a shelf, in its order. A new shirt is a picture, a text and a number here.</summary>
    public static IReadOnlyList<Thing> On(Shelf shelf) => shelf switch
    {
        Shelf.Shirts => Row("tshirt", 9, "txtTShirt", "shopItem"),
        Shelf.Books => Row("book", 9, "txtBook", "shopItem"),
        Shelf.Toys => Row("toy", 8, "txtWoodenToy", "shopItem"),
        Shelf.Films => Row("video", 15, "txtFilm", "filmPage"),
        _ => [.. OtherApp.All.Where(app => shelf == Shelf.Apps || app.IsForParents == (shelf == Shelf.ParentApps)).Select(app => app.AsThing)],
    };

    static Thing[] Row(string name, int count, string text, string address) =>
        [.. Enumerable.Range(1, count).Select(i => new Thing($"{name}{i}", $"{text}{i}", $"{ShopController.Address(address)}{name}{i}"))];
}
