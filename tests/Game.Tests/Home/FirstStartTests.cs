using System.Numerics;
using Pemko.Engine.Controls;
using Pemko.Engine.Delivery;
using Pemko.Engine.Scene;
using Pemko.Engine.Testing;
using Pemko.Game.Home;
using Pemko.Game.Home.Friends;
using Pemko.Game.Localisation;
using Pemko.Game.Play;
using Pemko.Game.Shell;

namespace Pemko.Game.Tests.Home;

/// <summary>A family opens the game for the first time. Whatever it chooses, and whatever becomes of it, a child can play in the end.</summary>
public sealed class FirstStartTests : IDisposable
{
    readonly string family = Directory.CreateTempSubdirectory("pemko-").FullName;

    public void Dispose() => Directory.Delete(family, recursive: true);

    /// <param name="pressed">One button after the other, each as soon as it is there.</param>
    [Theory]
    [InlineData("DE", "DE", "btnContinue btnNext btnPrev btn_close", "DE")]
    [InlineData("DE", "DE", "LeftBox btnContinue btn_close", "EN")]
    [InlineData("zh", "TW", "btnContinue btn_close", "ZHtr")]
    [InlineData("EN", "US", "btnContinue btn_close", "EN")]
    [InlineData("EN", "US", "btn_close btn_close", "EN")]
    [InlineData("EN", "IN", "HI btnContinue btn_close", "HI")]
    [InlineData("FR", "", "btn_close", "EN")]
    public void Each_family_chooses_its_language(string machine, string country, string pressed, string expected) =>
        Play(new() { Language = machine, Country = country }, pressed, expected);

    /// <summary>Somebody only looks in first: then nothing is chosen yet.</summary>
    [Fact]
    public void A_family_is_asked_for_its_language_until_it_has_chosen()
    {
        var settings = new StageSettings { Language = "DE", Country = "DE", Data = family };
        for (int start = 0; start < 2; start++)
            using (var stage = Start(settings, null)) stage.Until(() => Find("btnContinue") != null, 5, "the choice");
        Play(settings, "btnContinue btn_close", "DE");
        using var later = Start(settings, null);
        later.Wait(3);
        Assert.True(StackManager.Instance.IsHomeInFront);
    }

    [Theory]
    [InlineData("DE", "DE", "btnContinue btn_ok btn_close", DeliveryError.NetworkError)]
    [InlineData("EN", "IN", "HI btnContinue btn_ok btn_close", DeliveryError.InsufficientStorage)]
    [InlineData("EN", "IN", "HI btnContinue btn_ok btn_close", DeliveryError.NetworkRestricted)]
    [InlineData("DE", "DE", "btnContinue btn_close btn_close", DeliveryError.NoError)]
    [InlineData("EN", "IN", "HI btnContinue btn_Skip btn_close", DeliveryError.NoError)]
    [InlineData("EN", "IN", "HI btnContinue btn_Wait btnClose btn_close btn_close", DeliveryError.NoError)]
    public void When_its_voices_do_not_come_the_game_begins_in_English(string machine, string country, string pressed, DeliveryError trouble) =>
        Play(new() { Language = machine, Country = country }, pressed, "EN", store =>
        {
            (store.Trouble, store.BytesPerSecond) = (trouble, 20_000);
            (store.AsksForMobileData, store.AllowsMobileData) = (trouble == DeliveryError.NetworkRestricted, false);         // refused at once
        });

    /// <summary>A child got hold of the new game first. In the shop nearly all it can hit leads to the gate, which it leaves as easily.</summary>
    [Theory]
    [InlineData(1, "DE", "DE", 1e4f)]
    [InlineData(2, "EN", "IN", 1e4f)]
    [InlineData(3, "EN", "IN", 0)]
    public void Wild_taps_lead_into_play(int seed, string machine, string country, float speed)
    {
        using var stage = Start(new() { Seed = seed, Language = machine, Country = country }, store => store.BytesPerSecond = speed);
        var random = new Random(seed);
        stage.Wait(2);
        for (int tap = 0; !GameplayUI.Instance!.Change.IsUnderWay; tap++)
        {
            Assert.True(tap < 3000, StackManager.Instance.GetPeekScreenName());
            stage.Press((new Vector2(random.NextSingle(), random.NextSingle()) - new Vector2(.5f)) * stage.World.View.CanvasSize);
            stage.Wait(.1);
            stage.Release();
        }
    }

    /// <summary>They are told as soon as they come home, or at the next start.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_family_that_began_in_English_hears_when_its_language_is_there(bool startsAgain)
    {
        var settings = new StageSettings { Country = "IN", Data = family };
        using (var stage = Play(settings, "HI btnContinue btn_Skip btn_close", "EN", store => store.BytesPerSecond = 20_000, keeps: true)!)
        {
            stage.World.PackStore.BytesPerSecond = 0;
            stage.Wait(3);
            Assert.Equal("EN", LocaleManager.Instance.currentLocale.languageLocale);
            if (!startsAgain)
            {
                StackManager.Instance.SpawnUIScreen("StickerScreen");
                stage.Wait(1);
                StackManager.Instance.OnBackButtonPressed(true);
                TakesItsLanguage(stage);
            }
        }
        if (!startsAgain) return;
        using var second = Stage.Start(settings);
        TakesItsLanguage(second);
    }

    static void TakesItsLanguage(StagePlayer stage)
    {
        stage.Until(() => Find("btn_Other") != null && InputController.canInput, 5);
        stage.Wait(.7);
        stage.Tap("btn_Other");
        stage.Wait(2);
        Assert.Equal(("HI", "MainMenu"), (LocaleManager.Instance.currentLocale.languageLocale, StackManager.Instance.GetPeekScreenName()));
    }

    StagePlayer? Play(StageSettings settings, string pressed, string expected, Action<PackStore>? store = null, bool keeps = false)
    {
        var stage = Start(settings, store);
        foreach (var button in pressed.Split(' '))
        {
            stage.Until(() => InputController.canInput && Find(button) != null, 25, button);
            stage.Wait(.7);
            stage.Tap(Find(button)!.Path);
        }
        stage.Wait(3);
        Assert.Equal((expected, "MainMenu"), (LocaleManager.Instance.currentLocale.languageLocale, StackManager.Instance.GetPeekScreenName()));
        Assert.True(InputController.canInput && CharacterIntroController.Instance.startMainScreenAnimation);
        if (keeps) return stage;
        stage.Dispose();
        return null;
    }

    static StagePlayer Start(StageSettings settings, Action<PackStore>? store)
    {
        var stage = new StagePlayer(world =>
        {
            world.Preferences.SetInt("IsShowCharIntroOnLaunch", 0);
            GameStart.Boot(world);
            store?.Invoke(world.PackStore);
        }, settings)
        { StopsAtErrors = true };
        stage.Until(() => MainScreen.Instance != null, 10);
        return stage;
    }

    /// <summary>On the screen in front.</summary>
    static SceneObject? Find(string button) => StackManager.Instance.PeekScreen()?.GetInChildren<Selectable>().FirstOrDefault(control => control.Object.Name == button)?.Object;
}
