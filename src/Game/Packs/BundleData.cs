namespace Pemko.Game.Packs;

/// <summary>The version of a pack that this device has, and the newest one.</summary>
public sealed record BundleData(string BundleName, int codeOfDownloaded, int codeOfUpdate);
