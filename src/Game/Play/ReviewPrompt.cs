using Pemko.Game.Family;

namespace Pemko.Game.Play;

/// <summary>Counts the activities that were ever completed on this device. After the tenth the parents may once be asked how they like the game.</summary>
static class ReviewPrompt
{
    const string Total = "ActivityCompleted", IsDue = "IsDisplayAutoLaunchStarRating";
    const int Enough = 10;

    static readonly string[] answered = ["ShouldShowNativeReview", "RateUsDone", "IsReviewFlowCompleted", "AutoLaunchStarRatingLaunchCount"];

    internal static void CountActivity()
    {
        var stored = World.Current.Preferences;
        stored.SetInt(Total, stored.GetInt(Total) + 1);
        if (stored.GetInt(Total) >= Enough && MultiUserController.Instance.IsRateUsFlowEnable && answered.All(key => stored.GetInt(key) == 0)) stored.SetInt(IsDue, 1);
    }
}
