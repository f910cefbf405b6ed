using Pemko.Game.ModeHost;
using Pemko.Game.Play;
using Pemko.Game.Shell;

namespace Pemko.Game.Rewards;

/// <summary>
/// Something special between two activities. Its board slides in with the landscape; then <see cref="StartShow"/> begins it. It ends with
/// <see cref="GoOn"/>, by itself or because the child pressed Next.
/// </summary>
public abstract class RewardScreen : Component, IPlayScreen
{
    const float UntilWayOut = 20, LeaveSeconds = .6f, AboveWindow = 900;

    /// <summary>What slides in.</summary>
    public SceneObject Board => Object.Need("ModeGameplay/Main-Board");

    bool IPlayScreen.HasClose => false;

    /// <summary>The tune while it is open: that of things to win, or for celebrations <see cref="BackgroundMusicController.GoodJobBackgroundMusic"/>.</summary>
    protected virtual void PlayMusic() => BackgroundMusicController.Instance.ToyStickerStampBackgroundMusic();

    /// <summary>How the board leaves upwards: it swings down first.</summary>
    protected virtual Ease Leaving => Ease.BackIn;

    public virtual string? Invitation => null;

    public abstract void StartShow();

    public virtual bool OnNextButtonClicked() => false;

    /// <summary>What is still to be seen of it goes, before the landscape moves on.</summary>
    public virtual IEnumerator<Wait> Leave()
    {
        yield return Grass.Leave(Board);
        Board.AnimateAnchoredY(AboveWindow, LeaveSeconds).Ease(Leaving);
        yield return Wait.Seconds(LeaveSeconds);
    }

    protected override void OnEnabled()
    {
        PlayMusic();
        if (GameplayUI.Instance is { } frame) frame.HasReplay = false;
    }

    /// <summary>Nobody has to choose: after a while Next shows all the same.</summary>
    protected void OfferWayOut() => CallAfter(UntilWayOut, ShowNext);

    /// <summary>Next shows, and presses itself when the child has looked at what it won.</summary>
    protected void GoOnLater()
    {
        ShowNext();
        if (GameplayUI.Instance is { } frame) StartRoutine(frame.NextButtonClickAfter(frame.nextIdledelay));
    }

    /// <summary>Next shows, and the next activity comes.</summary>
    protected void GoOn()
    {
        ShowNext();
        GameplayUI.Instance?.NextButtonClick();
    }

    protected void ShowNext() => GameplayUI.Instance?.OfferNext();
}
