using System.Globalization;
using Pemko.Game.Family;
using Pemko.Game.Outreach.Links;
using Pemko.Game.Shell;

namespace Pemko.Game.Outreach.Review;

/// <summary>Knows whether a family may be asked how it likes the game. What it played and how often it came is counted here; its answers are stored by the screens that ask.</summary>
public static class ReviewPrompt
{
    const string Activities = "ActivityCompleted", StarsAreDue = "IsDisplayAutoLaunchStarRating", FirstStart = "AppLastOpenedDate";
    const int EnoughActivities = 10, MostRefusals = 1;

    static readonly TimeSpan acquaintance = TimeSpan.FromDays(5);
    static readonly string[] answers = ["ShouldShowNativeReview", "RateUsDone", "IsReviewFlowCompleted", "AutoLaunchStarRatingLaunchCount"];

    /// <summary>Nobody was asked yet, and nobody has answered.</summary>
    public static bool MayAsk => IsAllowed && answers.All(static key => Stored.GetInt(key) == 0);

    /// <summary>The parents' area may open the stars by itself.</summary>
    public static bool IsDue => MayAsk && Stored.GetInt(StarsAreDue) == 1;

    /// <summary>The family has had the game for some days.</summary>
    public static bool IsAcquainted
    {
        get
        {
            var now = World.Current.Clock.Wall;
            var first = DateTimeOffset.TryParse(Stored.GetText(FirstStart), CultureInfo.InvariantCulture, out var stored) ? stored : now;
            return now - first >= acquaintance;
        }
    }

    static bool IsAllowed => MultiUserController.Instance.IsRateUsFlowEnable;

    static Preferences Stored => World.Current.Preferences;

    /// <summary>The family goes to the game's page in the store, and isn't asked any more.</summary>
    public static void OpenStorePage()
    {
        if (!IsAllowed || !ShopController.OpenExternalURL(ConstantData.RATE_US)) return;
        foreach (var answer in (string[])["IsReviewFlowCompleted", "RateUsDone"]) Stored.SetInt(answer, 1);
    }

    internal static void CountActivity()
    {
        Stored.SetInt(Activities, Stored.GetInt(Activities) + 1);
        if (Stored.GetInt(Activities) >= EnoughActivities && MayAsk) Stored.SetInt(StarsAreDue, 1);
    }

    /// <summary>From a certain start on the parents' area points at its stars, unless the family has refused more than once.</summary>
    internal static void CountStart(int starts)
    {
        if (!IsAllowed || Stored.GetInt("DisLikeCounter") > MostRefusals || starts < Stored.GetInt("ShowEnjoyingGamePopupInSettingScreen", 2)) return;
        Stored.SetInt("isDislikeHandRateUs", 0);
        Stored.SetInt("IsRateUsHandShow", 0);
        Stored.SetInt("ShowRateUsPopupInSettingScreen", Stored.GetInt("GivenStarForRateUs") == 5 ? 1 : 0);
    }
}
