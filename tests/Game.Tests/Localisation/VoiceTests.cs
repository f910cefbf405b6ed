using Pemko.Game.Localisation;
using Pemko.Game.Packs;

namespace Pemko.Game.Tests.Localisation;

public class VoiceTests
{
    [Theory]
    [InlineData("EN", "Good Job", "sound_en/Good Job")]
    [InlineData("DE", "Good Job", "sound_de/Good job_de")]
    [InlineData("DE", "solve_puzzle", "sound_de/solve_puzzle_de")]
    [InlineData("DE", "apple", null)]
    [InlineData("HI", "apple", "sound_en/apple")]
    public void Each_language_has_its_voices(string code, string asked, string? heard)
    {
        using var stage = Stage.Start();
        LocaleManager.Instance.ChangeLocale(code);
        var pack = LocaleManager.Instance.GetAssetBundleNameFromCountryCode(code);
        stage.Until(() => AssetBundleManager.Instance.currentLangBundle?.Name == pack);
        Assert.Equal(heard, AssetBundleManager.Instance.LoadAudioFromAssetBundle(asked)?.Name);
    }
}
