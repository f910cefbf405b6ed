namespace Pemko.Game.Play;

/// <summary>What a screen of play, an activity or a reward, tells the frame around it. It is found on the screen's own object.</summary>
public interface IPlayScreen
{
    /// <summary>The board stands: touches may reach it, and the book may open over it.</summary>
    bool IsReady => true;

    /// <summary>Close shows while the screen is open.</summary>
    bool HasClose => true;

    /// <summary>Next may show while the screen is open.</summary>
    bool HasNext => true;

    /// <summary>The child goes on to the next thing. The screen is removed when this is over.</summary>
    IEnumerator<Wait> Leave() => Enumerable.Empty<Wait>().GetEnumerator();

    /// <summary>What Pemko says from time to time while the child is to choose something: the name of a clip of the voice pack.</summary>
    string? Invitation => null;

    /// <summary>A reward has slid in: its show begins.</summary>
    void StartShow() { }

    /// <summary>The child pressed Next.</summary>
    /// <returns>true: the screen has something of its own to do first</returns>
    bool OnNextButtonClicked() => false;

    /// <summary>Pemko says something when he is tapped, so he doesn't laugh.</summary>
    bool LetsPemkoAnswer => false;

    /// <summary>The child tapped Pemko beside the screen.</summary>
    void PemkoClick() { }

    /// <summary>The child wants to hear the instruction again.</summary>
    void onAudioButtonClick(SceneObject button) { }
}
