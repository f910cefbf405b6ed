using Pemko.Game.Family;
using Pemko.Game.Outreach.Links;

namespace Pemko.Game.Outreach.Review;

/// <summary>
/// How a family likes the game, and whether it may be asked: all that is stored of that. Screens only tell what happened; in which way a family is asked is the
/// business of <see cref="NativeReview_Manager"/>.
/// </summary>
public static class Reviews
{
    const string Wanted = "ShouldShowNativeReview", Completed = "IsReviewFlowCompleted", Rated = "RateUsDone", Stars = "GivenNumberOfStar", Refusals = "DisLikeCounter";
    const string Visits = "SettingPanelLaunchCount", VisitWithStars = "NextAutoStarPopUpLaunchCount", Activities = "ActivityCompleted";
    const int Best = 5, FirstVisitWithStars = 2, NextVisitWithStars = 6, EnoughActivities = 10;

    /// <summary>Once it has been asked, a family is left in peace.</summary>
    public static bool MayAsk => IsAllowed && !WasAsked;

    /// <summary>It was willing to rate the game and hasn't been asked.</summary>
    public static bool IsReminderDue => MayAsk && Stored.GetInt(Wanted) == 1;

    /// <summary>The parents know their pages by now. Where the question comes before the store, it counts as asked although nobody may have answered: there the stars come all the same.</summary>
    public static bool MayShowStars =>
        (AsksFirst ? IsAllowed : MayAsk && Stored.GetInt(Stars) < Best) && Stored.GetInt(Visits) == Stored.GetInt(VisitWithStars, FirstVisitWithStars);

    /// <summary>In this country families are asked before a store shows.</summary>
    public static bool AsksFirst => ShopController.detectedCountryCode == "IN";

    internal static bool IsAllowed => MultiUserController.Instance.IsRateUsFlowEnable;

    internal static bool WasAsked => Stored.GetInt(Completed) == 1;

    internal static bool WasAnswered => Stored.GetInt(Refusals) != 0 || Stored.GetInt(Rated) != 0;

    static Preferences Stored => World.Current.Preferences;

    /// <param name="stars">0: the question was closed.</param>
    public static void Gave(int stars)
    {
        if (stars > 0) Stored.SetInt(Stars, stars);
        if (stars == Best)
        {
            AskAtNextChance();
            return;
        }
        PlanStars();
        if (stars == 0) return;
        Stored.SetInt("FromCallAtFive", 1);
        Stored.SetInt(Refusals, Stored.GetInt(Refusals) + 1);
    }

    /// <summary>The family has just enjoyed something: it is asked at the next chance.</summary>
    public static void AskAtNextChance() => Stored.SetInt(Wanted, 1);

    /// <summary>It was asked to rate the game in the store, and closed the question.</summary>
    public static void Refused()
    {
        if (Stored.GetInt(Stars) == Best && PlanStars()) Stored.SetInt("closedRateForGameWithoutRateUs", 1);
    }

    /// <summary>The store, or the question before it, is in front of the family.</summary>
    public static void Asked()
    {
        Stored.SetInt(Wanted, 0);
        Stored.SetInt(Completed, 1);
    }

    /// <summary>It went to the game's page in the store.</summary>
    public static void Reviewed()
    {
        Asked();
        Stored.SetInt(Rated, 1);
    }

    /// <summary>The parents' pages were opened.</summary>
    internal static void CountVisit() => Stored.SetInt(Visits, Stored.GetInt(Visits) + 1);

    internal static void CountActivity()
    {
        Stored.SetInt(Activities, Stored.GetInt(Activities) + 1);
        if (Stored.GetInt(Activities) >= EnoughActivities && MayAsk && !IsReminderDue) Stored.SetInt("IsDisplayAutoLaunchStarRating", 1);
    }

    /// <summary>The stars come once more.</summary>
    static bool PlanStars()
    {
        if (Stored.GetInt(VisitWithStars) != 0) return false;
        Stored.SetInt(VisitWithStars, NextVisitWithStars);
        return true;
    }
}
