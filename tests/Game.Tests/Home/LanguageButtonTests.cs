using Pemko.Game.Localisation;
using Pemko.Game.Shell;

namespace Pemko.Game.Tests.Home;

public class LanguageButtonTests
{
    [Theory]
    [InlineData(.1, "MainMenu")]
    [InlineData(3.2, "MainMenu")]
    [InlineData(3.8, "SelectLanguagePopup")]
    public void Without_a_keyboard_the_list_opens_only_for_someone_who_holds_the_globe(double seconds, string expected)
    {
        using var stage = Stage.Start();
        stage.Wait(2.5);
        stage.Press("btn_Language");
        stage.Wait(seconds);
        stage.Release();
        stage.Wait(2.5);
        Assert.Equal((expected, true), (StackManager.Instance.GetPeekScreenName(), InputController.canInput));
    }

    /// <summary>And the game speaks as before until the other's voices are there.</summary>
    [Fact]
    public void Who_does_not_wait_for_a_language_may_choose_another()
    {
        using var stage = Stage.Start();
        stage.Wait(2.5);
        StackManager.Instance.SpawnUIScreen("SelectLanguagePopup");
        stage.Wait(1);
        stage.World.PackStore.BytesPerSecond = 20_000;
        Choose("CA");
        stage.Wait(11);
        stage.Tap("DownloadingLanguage/btn_close");
        stage.Wait(1);
        Assert.Equal(("SelectLanguagePopup", "EN"), (StackManager.Instance.GetPeekScreenName(), LocaleManager.Instance.currentLocale.languageLocale));
        stage.World.PackStore.BytesPerSecond = 0;
        Choose("HR");
        stage.Wait(3);
        Assert.Equal(("MainMenu", "HR"), (StackManager.Instance.GetPeekScreenName(), LocaleManager.Instance.currentLocale.languageLocale));

        void Choose(string code)
        {
            stage.Tap(code);
            stage.Wait(1);
            stage.Tap("btnContinue");
        }
    }
}
