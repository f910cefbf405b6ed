using Pemko.Engine.Scene;
using Pemko.Engine.Testing;
using Pemko.Engine.Text;
using Pemko.Game.Localisation;

namespace Pemko.Game.Tests.Localisation;

public sealed class LanguageTests : IDisposable
{
    readonly StagePlayer stage = Stage.Start();

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData("de", "DE", "DE", 1)]
    [InlineData("id", "ID", "IN", 1)]
    [InlineData("zh", "TW", "ZHtr", 1)]
    [InlineData("zh", "CN", "ZHsi", 1)]
    [InlineData("zh-Hant", "US", "ZHtr", 1)]
    [InlineData("sr-Latn", "RS", "SR", 1)]
    [InlineData("he", "IL", "EN", 2)]
    [InlineData("xx", "XX", "EN", 2)]
    public void The_first_start_is_in_English_and_remembers_what_the_machine_speaks(string language, string country, string remembered, int help)
    {
        using var first = Stage.Start(new() { Language = language, Country = country });
        Assert.Equal("EN", LocaleManager.Instance.currentLocale.languageLocale);
        Assert.Equal((remembered, help), (LocaleManager.DeviceSystemLanguage, first.World.Preferences.GetInt("ShowChangeLanguageButtonHelp")));
    }

    [Fact]
    public void Labels_follow_the_language_and_keep_their_text_when_an_id_is_unknown()
    {
        var label = new SceneObject("Text").Add<Label>();
        label.Text = "Loading...";
        label.Object.Add<LocaleText_uGUI>();
        Change("DE");
        Assert.Equal(LocaleManager.Instance.GetTextFromID("txtloading"), label.Text);

        label.setTextWithID("txt_mode2");
        label.setTextWithID("no such text");
        Assert.Equal(("Welches ist am größten?", "txt_mode2"), (label.Text, label.GetTextID()));
        label.setFormattedTextWithID("txt_ContinueIn", new("###", "Klingonisch"));
        Change("NL");
        Assert.Equal("Verder in het Klingonisch", label.Text);
        Change("DE");
        Change("xx");
        Assert.Equal("DE", LocaleManager.Instance.currentLocale.languageLocale);
        Assert.Equal("¿Cuál es el más grande?", LocaleManager.Instance.GetTextFromIDByLocaleCode("txt_mode2", "ES"));
    }

    [Fact]
    public void A_language_that_is_no_longer_offered_gives_way_to_English()
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        File.WriteAllText(Path.Combine(folder, "preferences.json"), """{ "currentLocaleCode": "LA" }""");
        using (Stage.Start(new() { Data = folder }))
            Assert.Equal(("EN", "Which one is the biggest?"), (LocaleManager.Instance.currentLocale.languageLocale, LocalizationExtention.GetTextFromID("txt_mode2")));
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Every_language_on_offer_speaks_for_itself()
    {
        foreach (var language in LocaleManager.Instance.locales)
        {
            Change(language.languageLocale.ToLowerInvariant());
            Assert.Equal((language, language.languageTitle), (LocaleManager.Instance.currentLocale, LocalizationExtention.GetTextFromID("txt_TitleLanguage")));
        }
    }

    [Fact]
    public void Translators_leaf_through_the_languages()
    {
        stage.World.Templates.Create("Prefabs/Shell/LanguageChangeHandler");
        stage.Tap("LanguageChangeHandler/Previous");
        Assert.Equal(LocaleManager.Instance.locales[^1], LocaleManager.Instance.currentLocale);
        stage.Tap("LanguageChangeHandler/Next");
        stage.Tap("LanguageChangeHandler/Next");
        Assert.Equal("AF", LocaleManager.Instance.currentLocale.languageLocale);
    }

    [Theory]
    [InlineData("EN", "305", "305")]
    [InlineData("AR", "٣٠٥", "305")]
    [InlineData("FA", "۳۰۵", "305")]
    [InlineData("NE", "305", "३०५")]
    public void Numbers_for_grown_ups_have_the_digits_of_the_language(string code, string plain, string converted)
    {
        Change(code);
        var label = new SceneObject("Number").Add<Label>();
        var digits = ArabicLanguageController.Instance;
        Assert.Equal(plain, digits.NumberConvertToArabic("305", label, 0, IsGameplay: false, isConvert: false));
        label.Text = digits.NumberConvertToArabic("305", label, 0, IsGameplay: true, isConvert: true);
        Assert.Equal((converted, "305"), (label.Text, ArabicLanguageController.ConvertArabicNumberToEnglishNumber(label.Text)));
    }

    void Change(string code)
    {
        LocaleManager.Instance.ChangeLocale(code);
        stage.Step();
    }
}
