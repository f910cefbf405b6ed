namespace Pemko.Game.Packs;

/// <summary>How far a request for a pack is. Finished with anything but <see cref="Downloaded"/>, it failed.</summary>
public enum MyAssetBundleStatus { NoError, NoVersionCached, HashNull, NetworkError, Error, Downloaded, Waiting }
