using Pemko.Game.Localisation;
using Pemko.Game.Packs;
using Pemko.Game.Shell;

namespace Pemko.Game.Tests.Localisation;

public class VoiceTests
{
    [Theory]
    [InlineData("EN", "Good Job", "sound_en/Good Job")]
    [InlineData("DE", "Good Job", "sound_de/Good job_de")]
    [InlineData("DE", "solve_puzzle", "sound_de/solve_puzzle_de")]
    [InlineData("DE", "apple", null)]
    [InlineData("HI", "apple", null)]
    [InlineData("HI", "apple", "sound_en/apple", 1)]        // it begins with a letter
    public void Each_language_has_its_voices(string code, string asked, string? heard, int mode = 2)
    {
        using var stage = Stage.Start();
        GameUIController.Instance.modeId = mode;
        LocaleManager.Instance.ChangeLocale(code);
        var pack = LocaleManager.Instance.GetAssetBundleNameFromCountryCode(code);
        stage.Until(() => AssetBundleManager.Instance.currentLangBundle?.Name == pack);
        Assert.Equal(heard, AssetBundleManager.Instance.LoadAudioFromAssetBundle(asked)?.Name);
    }
}
