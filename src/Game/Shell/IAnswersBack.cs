namespace Pemko.Game.Shell;

/// <summary>A component of a screen that is asked before the back action leaves the screen.</summary>
public interface IAnswersBack
{
    /// <returns>False: the screen stays as it is.</returns>
    bool OnBackButton();
}
