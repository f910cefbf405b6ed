namespace Pemko.Game.Shell;

/// <summary>What the screen stack asks of the frame around the activities: Next, Close, the landscape.</summary>
public interface IGameplayFrame
{
    /// <summary>Activities and rewards are made in here.</summary>
    SceneObject Screens { get; }

    /// <summary>The back action on an activity or a reward.</summary>
    void GoBack();

    void HideExitNotice();

    /// <summary>Closes the book over the screen, does something that changes it, and opens the book again.</summary>
    void ChangeUnderBook(Action change);
}
