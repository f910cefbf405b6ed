namespace Pemko.Game.Packs;

/// <summary>
/// A place from which packs come. While its routine runs it writes the request's progress; before it ends it writes the status, the error's name and the
/// pack. The queue does the rest.
/// </summary>
public interface ITypeBundleManager
{
    Routine CacheOrDownloadAssetBundle(AssetInfo assetInfo, string fullURL);
}
