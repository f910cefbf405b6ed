/*
 * Plays the founder's messages through one sound source shared by all rows. A press toggles the
 * open row, opens another, or first fetches the speech bundle and remembers the row until it
 * arrives. While a row plays, the music is held; pausing or closing lets it go. OnFrame moves the
 * open row's time on and closes it when the sound has run out.
 */
using Pemko.Game.Outreach.Links;
using Pemko.Game.Packs;
using Pemko.Game.Shell;

namespace Pemko.Game.Parents.Panel.Home;

/// <summary>What the founder says to parents, a row each. One at a time is open, with its time and a bar to push.</summary>
public sealed class FounderClips : Component
{
    /// <summary>
    /// At most one row is open, and at most one waits for the download; null means none.
    /// </summary>
    FounderClip? open, wanted;
    /// <summary>
    /// The hold on the music. Closing a paused row disposes it a second time, so its Dispose has to
    /// bear that.
    /// </summary>
    IDisposable? silence;

    /// <summary>It speaks although the child plays without sounds.</summary>
    public SoundSource thisClipSource { get; set; } = null!;

    /// <summary>All that the tab has beside these rows.</summary>
    IEnumerable<Button> OtherButtons => Object.GetInParents<Setting_Home>()!.Object.GetInChildren<Button>(includeHidden: true).Where(b => !b.Object.IsBelow(Object));

    static AssetBundleManager Packs => AssetBundleManager.Instance;

    /// <summary>Opens a row and plays it; the open one pauses and goes on.</summary>
    public void onSpeechNormalPlayButtonClicked(SceneObject row) => this.AnswerPress(row, () => Press(row.Need<FounderClip>()), after: .1f, rest: .3f);

    public void MoveTo(float seconds)
    {
        if (open != null) thisClipSource.Position = seconds;
    }

    protected override void OnEnabled()
    {
        AssetBundleDownloader.OnDownloadedAssetBundle.Hear(OnArrived);
        AssetBundleDownloader.AssetDownloadProgress.Hear(ShowProgress);
        // Any other button of the tab pauses the speech, hidden ones included, since they may
        // appear later.
        foreach (var button in OtherButtons) button.Clicked += Pause;
        ShowLengths();
    }

    protected override void OnFrame()
    {
        if (open == null) return;
        // A silent source under a row that isn't paused means the clip has ended; a paused row
        // stays open.
        if (thisClipSource.IsClipPlaying) open.Show(thisClipSource.Position);
        else if (!open.IsPaused) Close();
    }

    protected override void OnDisabled()
    {
        foreach (var button in OtherButtons) button.Clicked -= Pause;
        // Forgotten, so that a bundle arriving later doesn't start to speak on a closed tab.
        wanted = null;
        Close();
    }

    void Press(FounderClip row)
    {
        // Order matters: the open row only toggles, and the network is asked only when the bundle
        // is missing. While one row waits, further presses neither replace it nor start a second
        // download.
        if (row == open) Toggle(row);
        else if (Packs.isBundleContains(AssetBundleManager.assetNameSpeech)) Open(row);
        else if (!AssetBundleManager.CanFetch()) ShopController.SayOffline();
        else if (wanted == null)
        {
            wanted = row;
            Packs.DownloadSpeechBundle();
        }
    }

    void Open(FounderClip row)
    {
        // Comes first, so that the former row gives back its hold on the music before the field is
        // overwritten. If the new clip can't be found, no row is open afterwards.
        Close();
        if (Packs.GetAssetBundleSoundForSpeech(row.Clip) is not { } clip) return;
        silence = AudioManager.Instance.HoldMusic();
        (open, thisClipSource.Clip) = (row, clip);
        thisClipSource.Play();
        row.Open(clip.Length);
    }

    void Toggle(FounderClip row)
    {
        row.IsPaused = !row.IsPaused;
        if (row.IsPaused)
        {
            thisClipSource.Pause();
            silence?.Dispose();
        }
        else
        {
            silence = AudioManager.Instance.HoldMusic();
            thisClipSource.Resume();
        }
    }

    void Pause()
    {
        if (open is { IsPaused: false }) Toggle(open);
    }

    void Close()
    {
        if (open == null) return;
        open.Close();
        (open, thisClipSource.Clip) = (null, null);
        silence?.Dispose();
    }

    void OnArrived(AssetInfo info)
    {
        if (info.Name != AssetBundleManager.assetNameSpeech) return;
        // Replaces the percentage in the waiting row, with nothing if the clip still can't be
        // found.
        ShowLengths();
        if (wanted != null && info.Status == MyAssetBundleStatus.Downloaded) Open(wanted);
        else if (wanted != null) ShopController.SayOffline();
        // Cleared after failure as well, so that the next press can try again.
        wanted = null;
    }

    void ShowProgress(AssetInfo info)
    {
        if (info.Name == AssetBundleManager.assetNameSpeech) wanted?.ShowProgress($"{info.Progress:0}%");
    }

    void ShowLengths()
    {
        foreach (var row in Object.GetInChildren<FounderClip>()) row.ShowLength(Packs.GetAssetBundleSoundForSpeech(row.Clip)?.Length);
    }
}
