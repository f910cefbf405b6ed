using Pemko.Game.Home.Friends;
using Pemko.Game.Packs;
using Pemko.Game.Play;
using Pemko.Game.Shell;

namespace Pemko.Game.Home;

public sealed partial class MainScreen
{
    public SceneObject? btn_play { get; set; }

    /// <summary>The list of activities was opened from here, not from the parents' area.</summary>
    public bool isVisibleModeFromMainscreen { get; set; }

    public void OnPlayPressed(SceneObject pressed)
    {
        if (!this.AnswerPress(pressed, click: AudioManager.Instance.PlayGameplayClickSound)) return;
        ButtonClickParticles(pressed);
        StartPlay();
    }

    public void StartGame() => CallAfter(.2f, SpawnGameplay);

    public void SpawnGameplay() => StartPlay();

    public void GameStart() => StartPlay();

    static void StartPlay()
    {
        LetPemkoFallSilent();
        GameplayUI.Instance!.StartPlay();
        DownLoadAssetDeliveryBundle.Instance.CheckForDownloadModeBundles();
    }

    /// <summary>Under the closing book he and whoever looks in would be cut short.</summary>
    static void LetPemkoFallSilent()
    {
        if (CharacterIntroController.Instance.Current_Spine is { } visitor) visitor.Get<SoundSource>()?.Stop();
        if (LionSpineMainScreenController.Instance is not { } pemko) return;
        pemko.isPressedAnyMode = true;
        pemko.stopPlayClipWhenPressedAnyMode();
    }

    /// <summary>Play in the list of activities: goes back to the home screen, and on from there. The list is still on its way out, so the gate may be closed.</summary>
    public void VisibleModePlaybuttonClick()
    {
        if (!isVisibleModeFromMainscreen) Stack.OnBackButtonPressed(true);
        isVisibleModeFromMainscreen = false;
        if (!Stack.IsHomeInFront) Stack.OnBackButtonPressed(true);
        StartPlay();
    }

    public void MainButtonClickSound() => AudioManager.Instance.PlayButtonClickSound();

    public Routine PlayClip(SoundClip? CurrentClip, float Delay) => StartRoutine(AudioManager.Instance.PlayClip(CurrentClip, Delay));

    public void ButtonClickParticles(SceneObject thisGameObject) => World.Effects.Spawn("white_board_effect 1", thisGameObject).ReturnAfter(2);
}
