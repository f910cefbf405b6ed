using Pemko.Game.Packs;

namespace Pemko.Game.Parents.Panel.Worksheets;

/// <summary>A page to print. The first one belongs to the game, the others come in packs.</summary>
public sealed class Worksheets(int id)
{
    const int BuiltIn = 1;

    public int id { get; } = id;

    public string assetBundleName => $"worksheet_{id}";

    public bool isBundleDownloaded => id == BuiltIn || AssetBundleManager.Instance.isBundleContains(assetBundleName);

    /// <summary>Somebody has asked for it, and it is on its way.</summary>
    public bool isStartBundleDownload { get; internal set; }

    /// <summary>Small and always there, for the list.</summary>
    public string Preview => $"grown-ups/worksheets/{assetBundleName}";

    /// <summary>The page itself, as it is printed.</summary>
    public string Page => $"{assetBundleName}/{assetBundleName}";

    public string NameId => $"txtWorksheet{id}";
}
