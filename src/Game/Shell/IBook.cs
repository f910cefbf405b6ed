namespace Pemko.Game.Shell;

/// <summary>The book that closes over the screen while it changes between home and play.</summary>
public interface IBook
{
    /// <summary>Set from the call that closes it until it has opened again.</summary>
    bool isBookAnimationCalled { get; set; }

    void CloseBook(bool close, bool isStartGamePlay, float delay, bool loadingPemkoAnim, bool pemkoDelay);
}
