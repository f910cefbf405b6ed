namespace Pemko.Game.Outreach.Shop;

/// <summary>What the makers of the game have besides it, kind by kind.</summary>
public enum Shelf
{
    Shirts,
    Books,
    Toys,
    Films,

    /// <summary>All of them.</summary>
    Apps,
    KidsApps,
    ParentApps,
}
