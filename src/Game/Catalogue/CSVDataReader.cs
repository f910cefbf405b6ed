using Pemko.Game.Catalogue.Layouts;
using Pemko.Game.Family;
using Pemko.Game.Localisation;
using Pemko.Game.Packs;
using Pemko.Game.Shell;

namespace Pemko.Game.Catalogue;

/// <summary>
/// The picture catalogue: every picture that the modes can show, and which of them a board gets. Its tables come with the packs; the order in which a
/// child meets pictures, letters and numbers belongs to the child's progress.
/// </summary>
public sealed partial class CSVDataReader : Singleton<CSVDataReader>
{
    /// <summary>The file of the category table.</summary>
    [ResourceName("DataFiles")]
    public string CategoryDetailsCsv { get; set; } = "";

    public List<ImgaeDetails_1> allImagesIdData { get; } = [];

    /// <summary>The current child's progress; only the first record is used.</summary>
    public List<Modedetails_master> allModeDetailsList { get; set; } = [];

    public List<ModeImageSizeData> modeSizeListAsperLayout { get; } = [];
    public List<CategoryDetails> categoryDetailsList { get; } = [];

    /// <summary>Where the picture of mode 7 that was asked for last may be cut, the shortest first.</summary>
    public List<string> imageSize_mode7 { get; } = [];

    public int launchCount { get; private set; }

    internal Modedetails_master? Progress => allModeDetailsList.FirstOrDefault();

    Preferences Stored => World.Preferences;

    protected override void OnEnabled()
    {
        launchCount = Stored.GetInt("launchCount") + 1;
        Stored.SetInt("launchCount", launchCount);
        if (launchCount == 1)
            foreach (var first in (string[])["IsFirstTime_Mode1", "IsFirstTime_Mode3", "IsFirstTime_Mode8", "IsFirstTimeBlank_Mode12"]) Stored.SetInt(first, 0);
        numberCountLimit = Stored.GetInt("numberCountLimit") > 15 ? 30 : 15;
        ParseLangDetailsFile_mode23();
        numberList.AddRange(Numbers);
        modeSizeListAsperLayout.AddRange(LayoutTable.Create(World.View.PixelSize.X > 2 * World.View.PixelSize.Y));
        if (World.Resources.Text($"DataFiles/{CategoryDetailsCsv}") is { } categories) ReadCatgeoryDetailsCsv(categories);
        LoadStored();
        ReadPackRecords();
        LocaleManager.OnLocaleChangedEvent.Hear(OnLocaleChanged);
        MultiUserController.onCurrentChildChange.Hear(OnChildChanged);
    }

    protected override void OnStarted()
    {
        AddEnableModeIdInlist(true);
        // At the first launch the queue looks for pictures when it has fetched the voices.
        if (launchCount > 1) CallAfter(.1f, DownLoadAssetDeliveryBundle.Instance.CheckForDownloadModeBundles);
    }

    public void OnLocaleChanged(Locale language) => OfferAnew();

    void OnChildChanged()
    {
        TakeStoredPacks();
        OfferAnew();
    }

    internal Modedetails? Walk(int mode) => Progress?.modedetails.Find(walk => walk.ModeId == mode);
}
