/*
 * Decides what the first tab shows for the country, the language and the number of launches.
 * OnEnabled settles the shop card and the rating button, then calls Follow, which runs again at
 * each change of language and picks speech or text, the founder's or the general words, and the
 * order of message and signature. The two button handlers open the review and the story.
 */
using Pemko.Game.Family;
using Pemko.Game.Home;
using Pemko.Game.Localisation;
using Pemko.Game.Outreach.Film;
using Pemko.Game.Outreach.Links;
using Pemko.Game.Outreach.Review;
using Pemko.Game.Shell;

namespace Pemko.Game.Parents.Panel.Home;

/// <summary>The first tab of the parents' pages: the founder's words, what lies outside, and ways to tell the makers something. Its links say themselves where they lead.</summary>
public sealed class Setting_Home : LiveInstance<Setting_Home>
{
    const string Film = "OurStory_Video", Story = "AboutUs_Popup";

    /// <summary>
    /// The two heights that message and signature exchange.
    /// </summary>
    const float Upper = -34, Lower = -61;

    public Label txt_rulo { get; set; } = null!;
    public Label txt_msg { get; set; } = null!;

    /// <summary>The line with the name.</summary>
    public SceneObject Signature { get; set; } = null!;
    public SceneObject txt_founder { get; set; } = null!;

    /// <summary>Takes the founder's place where the story isn't told.</summary>
    public SceneObject txt_parent { get; set; } = null!;

    /// <summary>The founder speaks, or writes.</summary>
    public SceneObject goSpeechAudio { get; set; } = null!;
    public SceneObject goSpeechText { get; set; } = null!;

    /// <summary>Somebody looks in below his words.</summary>
    public SceneObject img_bottom { get; set; } = null!;

    public SceneObject btnRateUs { get; set; } = null!;
    public SceneObject btnOurstory { get; set; } = null!;
    public SceneObject btn_feedback { get; set; } = null!;

    /// <summary>The card of the shop, where there is one.</summary>
    public SceneObject ShopCard { get; set; } = null!;

    /// <summary>
    /// Worked out anew at each use, so the press opens the screen that fits at that moment.
    /// </summary>
    static string StoryScreen => MultiUserController.IsOurstoryVideoEnable ? Film : Story;

    public void onRateUsButtonClicked(SceneObject button) => this.AnswerPress(button, () =>
    {
        Reviews.AskAtNextChance();
        NativeReview_Manager.Instance.DisplayReviewConditions(.1f, true);
    });

    public void onOurStoreVideoButtonClicked(SceneObject button) => this.AnswerPress(button, () => StackManager.Instance.SpawnUIScreen(StoryScreen));

    protected override void OnEnabled()
    {
        LocaleManager.OnLocaleChangedEvent.Hear(Follow);
        bool isFirstStart = PreferedLangugaeController.Instance.LaunchCountForInitalHelp == 1;
        // In a country with the shop, the first launch hides the card and stores 1, and the second
        // shows it and stores 2. Elsewhere the card stays hidden and 2 is stored.
        ShopCard.Active = ShopController.IsValidCountryForShop && !isFirstStart;
        World.Preferences.SetInt("InstaOpenOnce", ShopController.IsValidCountryForShop && isFirstStart ? 1 : 2);
        btnRateUs.Active = Reviews.IsAllowed;
        // The event tells only of changes, so the present language is applied by hand.
        Follow(LocaleManager.Instance.currentLocale);
    }

    /// <summary>
    /// Only the place of the name depends on the argument; the other choices are read from shared
    /// state at the time of the call.
    /// </summary>
    void Follow(Locale language)
    {
        (goSpeechAudio.Active, goSpeechText.Active) = (ConstantData.IsSpeechAvailable, !ConstantData.IsSpeechAvailable);
        btn_feedback.Active = !LocaleManager.InEnglish;
        img_bottom.Active = LocaleManager.InEnglish;
        // The story's button shows only if its screen is built, so it can't lead nowhere.
        btnOurstory.Active = StackManager.IsBuilt(StoryScreen);
        bool hasFounder = StoryLanguages.IsMainScreenOurstoryEnable;
        // These three and txt_parent exclude each other, so exactly one of the two sets is active.
        foreach (var part in new[] { txt_rulo.Object, txt_msg.Object, txt_founder }) part.Active = hasFounder;
        txt_parent.Active = !hasFounder;
        PlaceName(language.Has(LanguageTrait.SenderFirst));
    }

    void PlaceName(bool first)
    {
        // With the sender first, the signature stands at -34 and the message at -61; otherwise the
        // other way round. Both heights are set each time, so switching back and forth leaves no
        // shift behind, and X stays as it was.
        var (upper, lower) = first ? (Signature, txt_msg.Object) : (txt_msg.Object, Signature);
        upper.AnchoredPosition = upper.AnchoredPosition with { Y = Upper };
        lower.AnchoredPosition = lower.AnchoredPosition with { Y = Lower };
    }
}
