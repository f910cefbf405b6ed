using Pemko.Engine.Controls;
using Pemko.Engine.Delivery;
using Pemko.Engine.Input;
using Pemko.Engine.Testing;
using Pemko.Game.Outreach.Film;
using Pemko.Game.Outreach.Review;
using Pemko.Game.Shell;

namespace Pemko.Game.Tests.Outreach;

/// <summary>What a family tells the makers, passes on to others, and watches.</summary>
public sealed class OutreachTests
{
    static string Front => StackManager.Instance.GetPeekScreenName();

    static StagePlayer At(string screen, bool online = true)
    {
        var stage = Stage.Start(new() { Online = online });
        stage.Wait(3);
        StackManager.Instance.SpawnUIScreen(screen);
        stage.Wait(1);
        return stage;
    }

    [Theory]
    [InlineData(1, "FeedbackForGame", 1)]
    [InlineData(4, "FeedbackForGame", 1)]
    [InlineData(5, "RateForGame", 0)]
    public void Stars_lead_on_by_their_number_and_no_page_opens_by_itself(int stars, string next, int refusals)
    {
        using var stage = At("Setting_Panel");
        StackManager.Instance.SpawnUIScreen("StarForGame");
        stage.Wait(3);
        stage.Press("star_1");
        stage.Move($"star_{stars}", .3);
        stage.Wait(3);                          // the finger rests: nothing counts yet
        Assert.Equal("StarForGame", Front);
        stage.Release();
        stage.Until(() => Front == next, 8, next);
        Assert.Equal((stars, refusals), (stage.World.Preferences.GetInt("GivenNumberOfStar"), stage.World.Preferences.GetInt("DisLikeCounter")));
        Assert.Empty(stage.Device.OpenedLinks);
    }

    /// <summary>Where the store has a window of its own it comes once, and never again.</summary>
    [Fact]
    public void The_window_of_a_store_comes_once()
    {
        using var stage = At("Setting_Panel");
        var reviews = NativeReview_Manager.Instance;
        reviews.Store.IsThere = true;
        for (int i = 0; i < 2; i++)
        {
            reviews.AskSoon();
            stage.Wait(2);
        }
        Assert.Equal((1, "Setting_Panel"), (reviews.Store.Launches, Front));
    }

    /// <summary>On their second visit, or when they meant to rate the game and didn't.</summary>
    [Theory]
    [InlineData("DE", 1, 0, 0, false, "Setting_Panel", 0)]
    [InlineData("DE", 2, 0, 0, false, "StarForGame", 0)]
    [InlineData("DE", 2, 1, 0, false, "StarForGame", 0)]
    [InlineData("DE", 2, 0, 1, false, "Setting_Panel", 0)]
    [InlineData("DE", 2, 1, 0, true, "Setting_Panel", 1)]
    [InlineData("IN", 1, 1, 0, false, "RateForGame", 0)]
    [InlineData("IN", 2, 0, 1, false, "StarForGame", 0)]
    public void Parents_are_asked_how_they_like_the_game(string country, int visit, int wanted, int asked, bool hasWindow, string front, int windows)
    {
        using var stage = Stage.Start(new() { Country = country });
        stage.Wait(2);
        var stored = stage.World.Preferences;
        stored.SetInt("SettingPanelLaunchCount", visit - 1);
        stored.SetInt("ShouldShowNativeReview", wanted);
        stored.SetInt("IsReviewFlowCompleted", asked);
        var store = NativeReview_Manager.Instance.Store;
        store.IsThere = hasWindow;
        StackManager.Instance.SpawnUIScreen("Setting_Panel");
        stage.Wait(3);
        Assert.Equal((front, windows), (Front, store.Launches));
    }

    [Fact]
    public void A_letter_stays_until_it_has_arrived()
    {
        using var stage = At("FeedbackForGame", online: false);
        var send = stage.Find("btn_Send").Need<Button>();
        stage.Type("   ");
        Assert.False(send.Interactable);
        stage.Type("More trains, please");
        stage.Tap("btn_Send");
        stage.Wait(1);
        Assert.Equal("NoInternetConnectionErrorPopup", Front);
        stage.Device.IsOnline = true;
        stage.Tap("btn_ok");
        stage.Wait(1);
        stage.Device.Answer = Task.FromResult(false);
        stage.Tap("btn_Send");
        stage.Wait(1.5);
        Assert.Equal("NoInternetConnectionErrorPopup", Front);
        stage.Tap("btn_ok");
        stage.Wait(1);
        var slow = new TaskCompletionSource<bool>();
        stage.Device.Answer = slow.Task;
        stage.Tap("btn_Send");
        stage.Wait(5);
        stage.PressKey(Key.Escape);             // nobody knows yet whether the words are needed again
        Assert.Equal("FeedbackForGame", Front);
        slow.SetResult(true);
        stage.Wait(1.5);
        Assert.Equal("ThanksPopup", Front);
        var (address, form) = stage.Device.Sent[^1];
        Assert.EndsWith("/feedback/game", address);
        Assert.Equal(["feedback", "appname", "language", "appversion", "platform"], form.Select(field => field.Key));
        Assert.Equal("More trains, please", form[0].Value);
        stage.Wait(5);
        Assert.Equal("MainMenu", Front);
    }

    /// <summary>Where packs come over a network, nobody waits beside them, and some don't come.</summary>
    [Fact]
    public void What_parents_have_asked_for_opens_when_it_comes()
    {
        using var stage = At("Setting_Panel");
        var store = stage.World.PackStore;
        (store.NeedsNetwork, store.BytesPerSecond) = (true, 1000);
        stage.Tap("Btn_Worksheets");
        stage.Wait(1);
        stage.Tap(stage.World.Root.Tree().Where(o => o is { Name: "Btn_Download", ActiveInScene: true }).Last().Path);
        stage.Wait(1);
        stage.Tap("Btn_Home");
        stage.Wait(1);
        stage.Tap("Btn_Worksheets");
        stage.Wait(1);
        Assert.Equal("Setting_Panel", Front);
        store.BytesPerSecond = 0;
        stage.Until(() => Front == "worksheetZoomPopup", 2, "the page");
        stage.Tap("worksheetZoomPopup/btn_Back");
        stage.Wait(1);

        store.Trouble = DeliveryError.NetworkError;
        stage.Tap("Btn_ParentApps");
        stage.Wait(5);
        Assert.True(stage.Find("BannerPanel/NoInternet").Active);
    }

    [Fact]
    public void The_game_is_passed_on_by_the_family_s_own_programs()
    {
        using var stage = At("ShareSheet");
        foreach (var way in new[] { "btn_Mail", "btn_Copy", "btn_Folder" })
        {
            stage.Tap(way);
            stage.Wait(1);
        }
        var (subject, text) = Assert.Single(stage.Device.Letters);
        Assert.NotEmpty(subject);
        Assert.EndsWith("https://example.org/games-for-toddlers", text);
        Assert.Equal(text, stage.Device.CopiedText);
        Assert.Equal(["Pemko.png", "Pemko - Our story.mp4"], stage.Device.GivenFiles.Keys);
    }

    [Fact]
    public void The_film_plays_to_its_end_stands_still_and_goes_where_it_is_pushed()
    {
        using var stage = At("OurStory_Video");
        stage.Until(() => stage.World.FindComponent<StoryFilm>() is { IsPlaying: true }, 10, "the film");
        var film = stage.World.FindComponent<StoryFilm>()!;
        stage.Wait(2);
        stage.Tap("btn_AllScreen");
        stage.Wait(.6);
        stage.Tap("btn_Pause");
        stage.Wait(.5);
        float time = film.Time;
        stage.Wait(3);
        Assert.Equal(time, film.Time);
        Assert.False(AudioManager.Instance.MusicStatus);

        stage.Tap("FillBar");           // to its middle
        stage.Tap("btn_Play");
        stage.Until(() => stage.World.Root.Tree().Any(o => o is { Name: "btn_Replay", ActiveInScene: true }), film.Length / 2 + 2, "its end");
        stage.Wait(1);
        Assert.False(film.Tune.IsClipPlaying);
        stage.Tap("btn_Replay");
        stage.Wait(2);
        Assert.InRange(film.Time, 1, 2.5f);
        stage.PressKey(Engine.Input.Key.Escape);
        stage.Wait(1);
        Assert.Equal("MainMenu", Front);
        Assert.True(AudioManager.Instance.MusicStatus);
        Assert.False(stage.Device.KeepsAwake);
    }

    [Fact]
    public void The_founder_speaks_one_message_at_a_time()
    {
        using var stage = At("Setting_Panel");
        stage.World.Mixer.SoundOn = false;          // the child's switch; a grown-up asks now
        stage.Tap("Sound_1");
        stage.Wait(4);
        stage.Tap("Sound_0");
        stage.Wait(1);
        Assert.Equal(["Sound_0"], stage.World.Root.Tree().Where(o => o is { Name: "PlayMode", ActiveInScene: true }).Select(o => o.Parent!.Name));
        Assert.Equal(["speechfounder/Speech_1", "speechfounder/Speech_0"], stage.World.Mixer.TakeRequests().Where(sound => sound.Clip.StartsWith("speech", StringComparison.Ordinal)).Select(sound => sound.Clip));
        stage.Wait(14);
        Assert.True(AudioManager.Instance.MusicStatus);
    }
}
