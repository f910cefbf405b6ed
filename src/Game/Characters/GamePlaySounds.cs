using Pemko.Game.Shell;
using static Pemko.Game.Shell.BackgroundMusicController;

namespace Pemko.Game.Characters;

/// <summary>Short words of praise and encouragement.</summary>
public sealed class GamePlaySounds : Singleton<GamePlaySounds>
{
    /// <summary>Spoken by their number.</summary>
    static readonly string[] praises =
    [
        "Nice", "Perfect", "You did it", "You are doing great", "Fantastic", "Marvelous", "Outstanding", "Well done", "Wonderful", "That was awesome",
        "Good job", "You are doing great", "You did it",
    ];

    readonly List<string> lstIdleMotivationSounds = ["I believe in you", "You Can Do It"];
    int GoodJobCount, idleMotivationSoundIndex;

    /// <summary>Praises a right answer.</summary>
    public void PlayMotivationSound(float delay = 0) => PlaySound(World.Random.Next(1, praises.Length));

    public void PlaySound(int Value, float delay = 0)
    {
        if (Value >= 1 && Value <= praises.Length) Say(praises[Value - 1]);
    }

    /// <summary>Zuli cheers as she comes in, in turn in two ways, when Pemko has said his word.</summary>
    public void PlayCorrectMotivationSound() => StartRoutine(Cheer(GoodJobCount++ % 2 == 0));

    /// <summary>Encourages a child who hesitates.</summary>
    public void PlayIdleMotivationSound() => Say(lstIdleMotivationSounds[idleMotivationSoundIndex++ % lstIdleMotivationSounds.Count]);

    static IEnumerator<Wait> Cheer(bool isWuhaa)
    {
        var music = BackgroundMusicController.Instance;
        yield return Wait.Seconds(.2);
        yield return music.Silence();
        if (AudioManager.Instance.SoundStatus) music._SFX?.PlayOneShot(isWuhaa ? music.Wuhaa : music.Yeah);
    }

    protected override void OnEnabled() => lstIdleMotivationSounds.Shuffle();

    static void Say(string line) => BackgroundMusicController.Instance.PlayAssetBundleSound(line, SoundType.motivational);
}
