using Pemko.Game.Home;
using Pemko.Game.Localisation;
using Pemko.Game.Outreach.Links;
using Pemko.Game.Outreach.Shop;
using Pemko.Game.Packs;
using Pemko.Game.Shell;

namespace Pemko.Game.Outreach.Apps;

/// <summary>
/// The other apps on the parents' pages: a row of icons, and a large picture of the chosen one with the way to its page in the store. The large pictures come
/// in a pack.
/// </summary>
public sealed class SpotAds_Screen : Component
{
    const float Seconds = .3f, Small = .9f, RowSeconds = .5f, RowComesFrom = -150;

    static readonly Color ink = Color.Parse("#5f7c8c"), chosenInk = Color.Parse("#3d8fb5");

    OtherApp? chosen;

    /// <summary>The app that is shown first.</summary>
    public string First { get; set; } = "";

    public ShelfView Icons { get; set; } = null!;

    /// <summary>Rises with the icons whenever the page shows.</summary>
    public SceneObject Row { get; set; } = null!;
    public Picture Banner { get; set; } = null!;
    public Label Name { get; set; } = null!;
    public Label Info { get; set; } = null!;
    public SceneObject btnDownload { get; set; } = null!;

    /// <summary>In place of the large picture while there is none.</summary>
    public SceneObject NoInternet { get; set; } = null!;

    /// <summary>The chosen icon.</summary>
    public SceneObject? CurrentActiveGame { get; private set; }

    static AssetBundleManager Packs => AssetBundleManager.Instance;

    static bool HasBanners => Packs.isBundleContains(AssetBundleManager.assetNameMoreAppsBanner);

    public void Press(SceneObject icon) => this.AnswerPress(icon, () => onGameClick(icon), after: 0);

    public void onGameClick(SceneObject icon)
    {
        FetchBanners();
        if (icon == CurrentActiveGame) return;
        if (CurrentActiveGame is { } old) Mark(old, false);
        Mark(CurrentActiveGame = icon, true);
        chosen = OtherApp.All.First(app => app.AsThing.Name == icon.Name);
        Name.setTextWithID(chosen.Name);
        Info.setTextWithID(chosen.Info);
        btnDownload.Need<OpensLink>().Link = chosen.StorePage;
        ShowBanner();
        Appear();
    }

    protected override void OnEnabled()
    {
        AssetBundleDownloader.OnDownloadedAssetBundle.Hear(OnArrived);
        MainScreen.Instance?.SetBadgeAnimation();
        if (CurrentActiveGame != null) Begin();
    }

    protected override void OnStarted() => Begin();

    void Begin()
    {
        Row.AnchoredPosition = new(0, RowComesFrom);
        Row.AnimateAnchoredY(0, RowSeconds);
        var icons = Icons.Object.Children;
        var first = icons.FirstOrDefault(icon => icon.Name == $"app-{First}") ?? icons[0];
        if (first == CurrentActiveGame) Appear();
        else onGameClick(first);
    }

    static void Mark(SceneObject icon, bool isChosen)
    {
        icon.Need("Chosen").Active = isChosen;
        icon.Need("Name").Need<Label>().Tint = isChosen ? chosenInk : ink;
    }

    static void FetchBanners()
    {
        if (!HasBanners && AssetBundleManager.CanFetch()) Packs.DownloadBannerBundle();
    }

    void OnArrived(AssetInfo pack)
    {
        if (pack.Category != AssetCategory.MoreAppsBundle) return;
        ShowBanner();
        NoInternet.Active = !HasBanners;
    }

    void ShowBanner()
    {
        (Banner.Object.Active, NoInternet.Active) = (HasBanners, !HasBanners && !AssetBundleManager.CanFetch());
        if (HasBanners && chosen != null) Banner.Sprite = Packs.GetAssetBundleImageForBanner(chosen.Key);
    }

    void Appear()
    {
        var panel = Banner.Object;
        (panel.Scale, panel.Need<Group>().Opacity, btnDownload.Scale) = (new(Small), 0, default);
        panel.Need<Group>().AnimateOpacity(1, Seconds).Ease(Ease.Linear);
        panel.AnimateScale(1, Seconds).Ease(Ease.Linear);
        btnDownload.AnimateScale(1.1f, Seconds).OnComplete(() => btnDownload.AnimateScale(1, Seconds / 2));
    }
}
