using System.Numerics;
using Pemko.Game.Localisation;
using Pemko.Game.Outreach.Links;
using Pemko.Game.Packs;
using Pemko.Game.Parents.Panel;
using Pemko.Game.Shell;
using Pemko.Game.Shell.Fitting;
using Pemko.Game.Shell.Keys;
using Pemko.Game.Shell.Lists;

namespace Pemko.Game.Home.Languages;

/// <summary>All languages of the game, those of the family's country first. The page itself speaks the marked one.</summary>
public sealed class SelectLanguagePopup : LanguageChoice, IAnswersBack
{
    /// <summary>Each script brings a font along: more of them in one frame would be felt.</summary>
    const int LanguagesPerFrame = 4;

    /// <summary>What the cells of a wide window leave free at the sides, and the width for which it gets one more of them.</summary>
    const float Margins = 178, WidthOfOneMore = 210;

    static readonly Color Marked = Color.White, MarkedSub = Color.Parse("#d7ebf5"), Unmarked = Color.Parse("#2f4858"), UnmarkedSub = Color.Parse("#5f7c8c");

    public SceneObject? Content_Filtered { get; set; }
    public SceneObject? Content_All { get; set; }
    public SceneObject? title_filtered_parent { get; set; }
    public SceneObject? title_All_parent { get; set; }
    public ScrollView? ScrollParent { get; set; }
    public SceneObject? btn_feedback { get; set; }

    /// <summary>At the edges beyond which the list goes on.</summary>
    public SceneObject UpperShadow { get; set; } = null!;
    public SceneObject LowerShadow { get; set; } = null!;

    /// <summary>At the first start only the buttons lead out.</summary>
    public bool isFirstTimeCalled { get; private set; }

    public string SelectedLANCode { get; private set; } = "";

    public bool OnBackButton() => !isFirstTimeCalled;

    public void OnButtonLanguageItemClick(SceneObject item)
    {
        if (this.AnswerPress(item)) SetSelectedItem(item.Name);
    }

    public void OnContinueButtonClick(SceneObject button) => this.AnswerPress(button, Continue);

    /// <summary>At the first start this means: in English, then.</summary>
    public void OnBackbuttonClicked(SceneObject button) => this.AnswerPress(button, () =>
    {
        isFirstTimeCalled = false;
        Leave();
    });

    public void onTranslationFeedback(SceneObject button) => this.AnswerPress(button, GiveFeedback, after: .65f, rest: .3f);

    public void onFlag_btnClick(SceneObject flag) => this.AnswerPress(flag, () => Choose(flag.Name));

    protected override void OnEnabled()
    {
        base.OnEnabled();
        World.Preferences.SetInt("ShowChangeLanguageButtonHelp", 2);
        ResolutionDetector.OnResolutionChangedEvent.Hear(Fit);
        isFirstTimeCalled = Router.IsChoosingFirstLanguage;
        if (btn_feedback != null && Languages.currentLocale.languageLocale == "EN") btn_feedback.Active = false;
        ScrollParent!.Moved += ShowShadows;
        Fit(default);
        StartRoutine(Fill());
    }

    protected override void OnDisabled()
    {
        ScrollParent!.Moved -= ShowShadows;
        World.Preferences.SetInt("LanguageDetectionCompleted", 1);
        base.OnDisabled();
    }

    /// <summary>Without a keyboard a patient child may have come here: then a grown-up is asked for before anything is sent.</summary>
    static void GiveFeedback()
    {
        ShopController.Instance.IsAlreadyShow = true;
        if (Setting_Panel_New.Instance != null || KeyboardNavigationController.isKeyBoardNavigation) StackManager.Instance.SpawnUIScreen("TranslationFeedbackPopup");
        else MainScreen.GiveFeedback();
    }

    void Continue()
    {
        AssetBundleManager.Instance.FirstLaunchDownloadingBundle = isFirstTimeCalled ? SelectedLANCode : "";
        isFirstTimeCalled = false;
        Choose(SelectedLANCode);
    }

    IEnumerator<Wait> Fill()
    {
        var (country, current) = (World.Device.Country, Languages.currentLocale.languageLocale);
        var suggested = LanguageOrder.Suggested(Languages.locales, country);
        foreach (var part in new[] { title_filtered_parent, title_All_parent, Content_Filtered }) part!.Active = suggested.Count > 0;
        if (country.Equals("IN", StringComparison.OrdinalIgnoreCase)) title_filtered_parent!.Need<OfferedText>().txtID = "title_IndianLanguages";
        SetSelectedItem(current);
        int count = 0;
        foreach (var (language, place) in suggested.Select(l => (l, Content_Filtered!)).Concat(LanguageOrder.Others(Languages.locales, country, current).Select(l => (l, Content_All!))))
        {
            GenerateLanguageBlock(language, place);
            if (++count % LanguagesPerFrame == 0) yield return Wait.Frame;
        }
        yield return Wait.Frame;
        ShowShadows(ScrollParent!.Position);
        if (Find(SelectedLANCode) is { } marked && !IsInView(marked)) marked.Need<SelectScrollObject>().OnScrollToCurrentItem();
    }

    /// <summary>With the next line below it, so that the list only moves when it has to.</summary>
    bool IsInView(SceneObject item)
    {
        var list = ScrollParent!.Object;
        return list.Contains(list.FromCanvas(item.CanvasMiddle) - new Vector2(0, item.Size.Y));
    }

    void ShowShadows(Vector2 position) => (UpperShadow.Active, LowerShadow.Active) = (position.Y < .999f, position.Y > .001f);

    void GenerateLanguageBlock(Locale language, SceneObject parent)
    {
        var item = World.Templates.Create("Prefabs/Languages/Language", parent);
        item.Name = language.languageLocale;
        var title = item.Need("Text_Main").Need<Label>();
        (title.Font, title.Text) = (language.LanguageFont, language.languageTitle);
        item.Need("Text_Sub").Need<Label>().Text = Languages.getlangname(language.languageLocale, true);
        bool isMarked = item.Name == SelectedLANCode;
        Mark(item, isMarked);
        if (isMarked && isFirstTimeCalled) item.MakeFirst();
    }

    void SetSelectedItem(string code)
    {
        if (Find(SelectedLANCode) is { } before) Mark(before, false);
        SelectedLANCode = code;
        if (Find(code) is { } item) Mark(item, true);
        Object.SpeakIn(code);
    }

    SceneObject? Find(string code) => code == "" ? null : Content_Filtered?.Find(code) ?? Content_All?.Find(code);

    static void Mark(SceneObject item, bool isMarked)
    {
        item.Need("Selected").Active = isMarked;
        item.Need("Text_Main").Need<Label>().Tint = isMarked ? Marked : Unmarked;
        item.Need("Text_Sub").Need<Label>().Tint = isMarked ? MarkedSub : UnmarkedSub;
    }

    /// <summary>Very wide windows show more languages side by side, squarer ones have higher cells.</summary>
    void Fit(Vector2 pixels)
    {
        var (shape, width) = (ResolutionDetector.Instance.screenType, ScrollParent!.Object.Size.X);
        int columns = shape == ScreenType.ExtraWide ? (int)(width / WidthOfOneMore) : 5;
        Vector2 cell = shape switch
        {
            <= ScreenType.ExtraTallFold6 => new(195, 91),
            <= ScreenType.Tall => new(180, 91),
            <= ScreenType.Normal => new(190, 66),
            ScreenType.Wide => new((width - Margins) / columns, 66),
            _ => new((width - Margins) / columns - 10, 66),
        };
        var list = Content_All!.Parent!.Need<VerticalLayout>();
        foreach (var place in new[] { Content_Filtered, Content_All })
        {
            var grid = place!.Need<GridLayout>();
            (grid.Columns, grid.CellSize) = (columns, cell);
            float side = (width - columns * (cell.X + grid.Spacing.X) + grid.Spacing.X) / 2;
            list.Padding = list.Padding with { Left = side, Right = side };
            if (!ArabicLanguageController.Instance.IsArabicLanguage) continue;
            (grid.Alignment, grid.StartCorner) = (Alignment.UpperRight, Corner.UpperRight);
            title_filtered_parent!.Need<Label>().Alignment = title_All_parent!.Need<Label>().Alignment = Alignment.MiddleRight;
        }
    }
}
