namespace Pemko.Game.Catalogue;

/// <summary>A pack that the game fetches by itself. The lowest priority comes first; a higher version takes the place of the one that a device has.</summary>
public sealed record AssetDelievryData(int AssetId, string bundleName, int downloadPriority, int BundleUpdateVersionCode);
