using Pemko.Engine.Resources;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Delivery;

/// <summary>
/// Hands out content packs by name, as the store of a tablet does. Here they lie beside the program, so they arrive at once; to see how the game gets
/// along with a slow network or none, make the store slow or let it fail.
/// </summary>
public sealed class PackStore
{
    const float SecondsUntilError = 1;

    readonly Dictionary<string, string> places = new(StringComparer.OrdinalIgnoreCase);
    readonly List<PackDelivery> running = [];
    readonly World world;

    internal PackStore(World world) : this(world, ContentFolder.Find("Packs")) { }

    /// <param name="folder">Holds a folder or a file for each pack. Where there are both, an older game has left the folder.</param>
    public PackStore(World world, string? folder)
    {
        (this.world, Folder) = (world, folder);
        string[] packs = folder == null ? [] : [.. Directory.GetDirectories(folder), .. Directory.GetFiles(folder, "*" + FileSet.PackEnding)];
        foreach (var pack in packs) places[FileSet.NameOf(pack)] = pack;
        world.AddStep(FramePhase.Components, Step);
    }

    /// <summary>Where they lie.</summary>
    public string? Folder { get; }

    /// <summary>Packs come over a network, so whoever wants one waits for the right moment. Here they don't.</summary>
    public bool NeedsNetwork { get; set; }

    /// <summary>0: as quick as the machine.</summary>
    public float BytesPerSecond { get; set; }

    /// <summary>Every delivery ends with this error.</summary>
    public DeliveryError Trouble { get; set; }

    /// <summary>Deliveries wait until the family allows them to use its mobile data.</summary>
    public bool AsksForMobileData { get; set; }

    /// <summary>What the family answers then.</summary>
    public bool AllowsMobileData { get; set; } = true;

    public IEnumerable<string> Names => places.Keys;

    /// <summary>The store knows such a pack; whether it arrives is another matter.</summary>
    public bool Has(string name) => places.ContainsKey(name);

    /// <summary>At once, without any delivery. None when there is no such pack, or nothing in it.</summary>
    public ContentPack? Open(string name) => places.TryGetValue(name, out var place) && new ContentPack(place, world.Log) is { Names.Count: > 0 } pack ? pack : null;

    public PackDelivery Retrieve(string name)
    {
        var delivery = new PackDelivery { Source = Open(name) };
        if (AsksForMobileData) delivery.Status = DeliveryStatus.WaitingForWifi;
        running.Add(delivery);
        return delivery;
    }

    /// <summary>Shows the store's own question. True: the family agreed, and what waited goes on.</summary>
    public bool ConfirmMobileData()
    {
        if (!AllowsMobileData) return false;
        AsksForMobileData = false;
        foreach (var delivery in running) delivery.Status = DeliveryStatus.Retrieving;
        return true;
    }

    void Step()
    {
        foreach (var delivery in running)
            if (delivery.Status == DeliveryStatus.Retrieving) Advance(delivery);
        running.RemoveAll(delivery => delivery.IsDone);
    }

    void Advance(PackDelivery delivery)
    {
        if (delivery.Source is not { } pack) delivery.End(DeliveryError.PackUnknown);
        else if (NeedsNetwork && !world.Device.IsOnline) delivery.End(DeliveryError.NetworkError);
        else if (Trouble != DeliveryError.NoError)
        {
            delivery.Progress += world.Clock.Delta / SecondsUntilError;
            if (delivery.Progress >= 1) delivery.End(Trouble);
        }
        else
        {
            delivery.Progress += BytesPerSecond > 0 ? BytesPerSecond * world.Clock.Delta / Math.Max(1, pack.Size) : 1;
            if (delivery.Progress >= 1) delivery.End(DeliveryError.NoError);
        }
    }
}
