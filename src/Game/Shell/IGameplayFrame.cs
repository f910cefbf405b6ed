namespace Pemko.Game.Shell;

/// <summary>What the screen stack asks of the frame around the activities: Next, Close, the landscape.</summary>
public interface IGameplayFrame
{
    /// <summary>Whether the child has just pressed Next; asking clears the mark.</summary>
    bool OnBackButton();

    /// <summary>Whether play may be left; the first time it shows the exit notice and says no.</summary>
    bool OnBackButton_1();

    void SetUpForBg();

    void HideExitNotice();

    /// <summary>Removes the activity that was on the board.</summary>
    void DisablePreviousObj();

    /// <summary>Takes the controls and the landscape away.</summary>
    void LeavePlay();
}
