using Pemko.Game.Outreach.Links;
using Pemko.Game.Outreach.Shop;

namespace Pemko.Game.Outreach.Apps;

/// <summary>Another app of the same makers. The game never starts one: its page in the store knows whether it is there already.</summary>
/// <param name="Key">Names its pictures and texts.</param>
/// <param name="Id">Its name in the store.</param>
/// <param name="IsForParents">A game for grown-ups.</param>
public sealed record OtherApp(string Key, string Id, bool IsForParents = false)
{
    /// <summary>Tells the store who sent the family.</summary>
    const string Sender = "&referrer=utm_source%3Dgame%26utm_campaign%3Dpromotion";

    static readonly PerRun<List<OtherApp>> all = new(static () => World.Current.Resources.Json<List<OtherApp>>("DataFiles/OtherApps") ?? []);

    public static IReadOnlyList<OtherApp> All => all.Value;

    public string Name => $"txtApp_{Key}";
    public string Info => $"txtApp_{Key}Info";
    public string StorePage => ShopController.Address("storePage") + Id + Sender;

    internal Thing AsThing => new($"app-{Key}", Name, StorePage);
}
