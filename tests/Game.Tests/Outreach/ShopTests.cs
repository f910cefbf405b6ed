using Pemko.Engine.Controls;
using Pemko.Engine.Device;
using Pemko.Engine.Input;
using Pemko.Engine.Scene;
using Pemko.Engine.Testing;
using Pemko.Game.Localisation;
using Pemko.Game.Outreach.About;
using Pemko.Game.Outreach.Apps;
using Pemko.Game.Outreach.Shop;
using Pemko.Game.Parents.Gate;
using Pemko.Game.Shell;

namespace Pemko.Game.Tests.Outreach;

public sealed class ShopTests
{
    static string Front => StackManager.Instance.GetPeekScreenName();

    static StagePlayer Open(string screen, StageSettings? settings = null, string language = "EN")
    {
        var stage = Stage.Start(settings ?? new() { Country = "US", Keyboard = KeyboardUse.Off });
        stage.Wait(3);
        LocaleManager.Instance.ChangeLocale(language);
        StackManager.Instance.SpawnUIScreen(screen);
        stage.Wait(1.5);
        return stage;
    }

    [Theory]
    [InlineData("Btn_Apps", "app-ZuliGarden", "https://example.org/apps/details?id=org.example.zuligarden&referrer=utm_source%3Dgame%26utm_campaign%3Dpromotion")]
    [InlineData("Btn_Books", "tshirt3", "https://example.org/shop/items/tshirt3")]
    [InlineData("Btn_Books", "Books/All", "https://example.org/shop/books")]
    [InlineData("Btn_WoodenToys", "toy8", "https://example.org/shop/items/toy8")]
    [InlineData("Btn_Youtube", "video15", "https://example.org/videos/video15")]
    [InlineData("Btn_Youtube", "btn_Visit", "https://example.org/videos")]
    public void What_a_child_presses_in_the_shop_only_a_grown_up_opens(string tab, string thing, string page)
    {
        using var stage = Open("ShopPopUp");
        stage.Tap(tab);
        stage.Wait(1);
        stage.Tap(thing);
        stage.Wait(1);
        Assert.Equal((GateTargets.Gate, 0), (Front, stage.Device.OpenedLinks.Count));
        foreach (var digit in stage.World.FindComponent<ParentSectionScript>()!.Question.Answer) stage.Tap($"NumberPad_Panel/{digit}");
        stage.Wait(1);
        Assert.Equal([page], stage.Device.OpenedLinks);
        Assert.Equal("ShopPopUp", Front);
    }

    /// <summary>Otherwise it would meet the question again and again.</summary>
    [Fact]
    public void A_child_that_leaves_the_question_is_home()
    {
        using var stage = Open("ShopPopUp");
        stage.Tap("app-ZuliGarden");
        stage.Wait(1);
        stage.Tap("MainContent/btn_close");
        stage.Wait(1);
        Assert.True(StackManager.Instance.IsHomeInFront);
    }

    [Theory]
    [InlineData("US", KeyboardUse.Off, "EN", "Btn_Apps Btn_Books Btn_WoodenToys Btn_Youtube")]
    [InlineData("US", KeyboardUse.Off, "DE", "Btn_Apps Btn_Books Btn_Youtube")]
    [InlineData("US", KeyboardUse.On, "EN", "Btn_Apps Btn_Youtube")]
    [InlineData("DE", KeyboardUse.Off, "EN", "Btn_Apps Btn_Youtube")]
    public void The_shop_shows_what_is_sold_where_the_family_lives(string country, KeyboardUse keyboard, string language, string tabs)
    {
        using var stage = Open("ShopPopUp", new() { Country = country, Keyboard = keyboard }, language);
        Assert.Equal(tabs, string.Join(' ', stage.Find("ShopPopUp").GetInChildren<Tab>().Select(tab => tab.Object.Name)));
    }

    /// <summary>A thing without its picture or its name would be an empty place on a shelf.</summary>
    [Fact]
    public void Everything_on_the_shelves_has_a_picture_and_a_name()
    {
        using var stage = Stage.Start();
        stage.Wait(.1);
        var things = Enum.GetValues<Shelf>().SelectMany(Thing.On).Distinct().ToList();
        Assert.Equal([], things.Where(thing => !stage.World.Resources.Has($"Texture/{thing.Picture}")).Select(thing => thing.Picture));
        Assert.Equal([], things.Where(thing => LocalizationExtention.GetTextFromID(thing.TextId) == "").Select(thing => thing.TextId));
    }

    [Fact]
    public void Parents_leaf_through_the_other_apps_and_reach_the_store_at_once()
    {
        using var stage = Open("Setting_Panel");
        stage.Tap("Btn_ParentApps");
        stage.Wait(1);
        foreach (var app in OtherApp.All)
        {
            var screen = stage.World.FindComponent<SpotAds_Screen>()!;
            screen.onGameClick(stage.Find(app.AsThing.Name));
            stage.Wait(.6);
            Assert.Equal($"moreappsbanner/{app.Key.ToLowerInvariant()}", screen.Banner.Sprite);
        }
        stage.Tap("btnPlay");
        stage.Wait(1);
        Assert.Equal([OtherApp.All[^1].StorePage], stage.Device.OpenedLinks);
    }

    /// <summary>Albanian has neither the letter nor the thought, and its story is short: something must be there all the same.</summary>
    [Theory]
    [InlineData("EN", "Btn_OurStory Btn_ForParents Btn_Inspiring", "ForParents")]
    [InlineData("TE", "Btn_ForParents", "ForParents")]
    [InlineData("KK", "Btn_Inspiring", "Inspiring")]
    [InlineData("SQ", "Btn_OurStory", "ShortStory")]
    public void About_us_shows_what_the_language_has(string language, string tabs, string first)
    {
        using var stage = Open("AboutUs_Popup", language: language);
        Assert.Equal(tabs, string.Join(' ', stage.Find("AboutUs_Popup").GetInChildren<Tab>().Select(tab => tab.Object.Name)));
        Assert.Equal(first, AboutusNew.Instance!.Tabs.Chosen!.Content!.Name);
    }

    [Fact]
    public void Our_story_on_the_pages_for_parents_leads_to_the_story()
    {
        using var stage = Open("Setting_Panel", language: "DE");
        stage.Tap("btnOurstory");
        stage.Wait(1);
        Assert.Equal("FullStory", AboutusNew.Instance!.Tabs.Chosen!.Content!.Name);
    }

    [Fact]
    public void The_mark_beside_the_story_follows_the_page()
    {
        using var stage = Open("AboutUs_Popup");
        stage.Tap("Btn_OurStory");
        stage.Wait(1);
        var pages = stage.World.FindComponent<StoryPages>()!;
        foreach (var page in (int[])[1, 2, 3, 0])
        {
            stage.Tap("Marks");
            stage.Wait(1);
            Assert.Equal(page, pages.CurrentPage);
        }
        stage.Drag("page2", "page1", .5);
        stage.Wait(1.5);
        Assert.NotEqual(0, pages.CurrentPage);
    }

    /// <summary>Shirts are shown in Arabic from right to left: a press must not leave their names written backwards.</summary>
    [Fact]
    public void What_is_turned_round_stays_so_after_a_press()
    {
        using var stage = Open("ShopPopUp", language: "AR");
        var tab = stage.Find("Btn_Books");
        var before = tab.Scale;
        stage.Tap("Btn_Books");
        stage.Wait(1);
        Assert.Equal((-1, before), (before.X, tab.Scale));
    }

    /// <summary>Any error in the game's log fails the test, and no page opens before a grown-up has answered.</summary>
    [Theory]
    [InlineData("ShopPopUp")]
    [InlineData("PemkoFriendsMainScreen")]
    [InlineData("YoutubePopup")]
    [InlineData("ShopInMainScreenPopup")]
    [InlineData("AboutUs_Popup")]
    public void A_wild_child_gets_nowhere_from_here(string screen)
    {
        using var stage = Open(screen);
        var chance = new Random(5);
        for (int press = 0; press < 150; press++)
        {
            if (StackManager.Instance.IsHomeInFront) StackManager.Instance.SpawnUIScreen(screen);
            var controls = StackManager.Instance.PeekScreen()!.GetInChildren<Selectable>().Where(control => control.IsUsable).ToList();
            if (Front is GateTargets.Gate or "OurStory_Video" || controls.Count == 0) stage.PressKey(Key.Escape);
            else Tap(stage, controls[chance.Next(controls.Count)].Object);
            stage.Wait(chance.NextDouble() * 1.2);
        }
        Assert.Empty(stage.Device.OpenedLinks);
    }

    static void Tap(StagePlayer stage, SceneObject control)
    {
        stage.Press(control.CanvasMiddle);
        stage.Release();
    }
}
