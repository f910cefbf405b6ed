using System.Numerics;
using Pemko.Game.Home;
using Pemko.Game.Localisation;
using Pemko.Game.Shell;

namespace Pemko.Game.Rewards;

/// <summary>The collection book: all toys, stamps and stickers, a page each, with those in colour that the child has won.</summary>
public sealed class StickerScreen : Component
{
    const string DotOn = "book/dot-on", DotOff = "book/dot-off";

    /// <summary>"Toy", "Stamp" or "Sticker"; none before the first page shows.</summary>
    string selectedButton = "";

    public string DefaultButtonOpen { get; set; } = "Toy";

    /// <summary>Holds the tabs "btn-Toy" ...</summary>
    public SceneObject BtnContainer { get; set; } = null!;

    /// <summary>Holds the pages "Screen-Toy" ...</summary>
    public SceneObject ScreenContainer { get; set; } = null!;

    /// <summary>Holds the dots that tell how far a page is turned: "PageDot-Toy" ...</summary>
    public SceneObject ScreenDotContainer { get; set; } = null!;

    public ScrollView _scrollrect { get; set; } = null!;
    public SoundSource Source { get; set; } = null!;
    public SoundClip? PageFlip { get; set; }

    SceneObject Page => ScreenContainer.Need("Screen-" + selectedButton);
    SceneObject Dots => ScreenDotContainer.Need("PageDot-" + selectedButton);

    /// <summary>A tab works at any time.</summary>
    public void onCategoryButtonClick(SceneObject Btn)
    {
        var page = Btn.Name[(Btn.Name.IndexOf('-') + 1)..];
        if (page == selectedButton) return;
        AudioManager.Instance.PlayButtonClickSound();
        Source.PlayOneShot(PageFlip);
        Show(page);
    }

    public void onCloseButtonClick(SceneObject thisGameObject) =>
        this.AnswerPress(thisGameObject, static () => StackManager.Instance.OnBackButtonPressed(true), after: .2f, rest: .9f);       // below it is the button that opens the book

    public void HandleSwipe(Vector2 value)
    {
        var dots = Dots.Children;
        int on = Math.Clamp((int)(value.X * dots.Count), 0, dots.Count - 1);
        for (int i = 0; i < dots.Count; i++) dots[i].Need<Picture>().Sprite = i == on ? DotOn : DotOff;
    }

    protected override void OnEnabled() => GameUIController.Instance.UpdateMainMenuSafeAreaAlpha(0);

    protected override void OnDisabled()
    {
        MainScreen.Instance?.BadgeIcon();
        GameUIController.Instance.UpdateMainMenuSafeAreaAlpha(1);
    }

    protected override void OnStarted()
    {
        if (LocaleManager.InEnglish) BackgroundMusicController.Instance.PlayAssetBundleSound("my_collection", BackgroundMusicController.SoundType.vocal);
        foreach (var tab in BtnContainer.Children) tab.Need("DeselectedBtn/Icon").Active = IsNew(tab.Name["btn-".Length..]);
        Show(DefaultButtonOpen);
    }

    bool IsNew(string page) => World.Preferences.GetInt($"Is{page}Added") == 1 || page == "Sticker" && World.Preferences.GetInt("IsStickerEvent", 1) == 0;

    void Show(string page)
    {
        if (selectedButton != "") Select(false);
        selectedButton = page;
        Select(true);
        BtnContainer.Need($"btn-{page}/DeselectedBtn/Icon").Active = false;
        World.Preferences.SetInt($"Is{page}Added", 0);
        _scrollrect.Stop();
        _scrollrect.Content = Page;
        Page.AnchoredPosition = new(0, Page.AnchoredPosition.Y);
        HandleSwipe(Vector2.Zero);
    }

    void Select(bool selected)
    {
        BtnContainer.Need($"btn-{selectedButton}/SelectedBtn").Active = selected;
        BtnContainer.Need($"btn-{selectedButton}/DeselectedBtn").Active = !selected;
        Page.Active = Dots.Active = selected;
    }
}
