using Pemko.Game.Characters;

namespace Pemko.Game.Modes.Tracing.Pixels;

/// <summary>The picture comes to the middle and is painted once more by itself, in the order in which the child did it.</summary>
public sealed partial class PixelManager
{
    const float PanelSeconds = .5f, BetweenCells = .04f, FadeSeconds = .3f, Larger = 1.12f;
    const int CellsANote = 3;

    /// <summary>Somebody cheers.</summary>
    public List<SoundClip> _motivationSounds { get; set; } = [];

    public bool isGameCompleted { get; private set; }

    void OnComplete()
    {
        if (isGameCompleted) return;        // two fingers may end it together
        isGameCompleted = true;
        Demonstration!.Hide();
        ShowPosts(false);
        _audioSource.PlayOneShot(World.Random.AnyOf(_motivationSounds));
        LeftPanel.AnimateAnchoredX(LeftPanel.AnchoredPosition.X - Outside, PanelSeconds).Ease(Ease.QuadIn).OnComplete(() => LeftPanel.Active = false);
        Buttons.AnimateAnchoredX(Outside / 3, PanelSeconds).Ease(Ease.QuadIn);
        RightPanel.AnimateAnchoredPosition(default, PanelSeconds).Ease(Ease.SineInOut);
        RightPanel.AnimateScale(Larger, PanelSeconds).Ease(Ease.SineInOut).OnComplete(ShowAgain);
    }

    void ShowPosts(bool shown)
    {
        foreach (var post in Posts) post.AnimateOpacity(shown ? 1 : 0, PanelSeconds);
    }

    void ShowAgain()
    {
        _audioSource.PlayOneShot(_completeSound);
        _pixelAnswerBoard.LineWidth = 0;
        foreach (var cell in _fillSequencePixels) cell.Shown.Color = Color.Clear;
        StartRoutine(AnimateCompletePixelBoard());
        Host.SetTicks(0);
        Host.SetCorrectCount(1, null);
        LionSpineAnimationController.Instance?.RightMatchAnimationWithoutCharacter();
    }

    IEnumerator<Wait> AnimateCompletePixelBoard()
    {
        for (int i = 0; i < _fillSequencePixels.Count; i++)
        {
            var cell = _fillSequencePixels[i];
            _pixelAnswerBoard.Object.Animate(0, 1, FadeSeconds, strength => cell.Shown.Color = cell.cellColor.Color.WithAlpha(strength));
            if (i % CellsANote == 0) PlayNote();
            yield return Wait.Seconds(BetweenCells);
        }
        RightPanel.PunchScale(new(.08f), .6f, 3);
    }
}
