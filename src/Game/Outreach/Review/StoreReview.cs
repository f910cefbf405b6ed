namespace Pemko.Game.Outreach.Review;

/// <summary>
/// The window in which some stores ask for a review without leaving the game. A computer has none: here it is only noted when it would have been asked for, and when
/// it would have come.
/// </summary>
public sealed class StoreReview
{
    /// <summary>Set on the stage and in tests, to see what the game does where there is one.</summary>
    public bool IsThere { get; set; }

    public int Requests { get; private set; }
    public int Launches { get; private set; }

    internal bool Request()
    {
        Requests++;
        return IsThere;
    }

    internal void Launch() => Launches++;
}
