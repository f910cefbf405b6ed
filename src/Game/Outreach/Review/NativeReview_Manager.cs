using Pemko.Game.Family;
using Pemko.Game.Outreach.Links;
using Pemko.Game.Shell;

namespace Pemko.Game.Outreach.Review;

/// <summary>Decides how a family is asked for a review: in the store's own window, on its page, or by a question first. Once it was asked, never again.</summary>
public sealed class NativeReview_Manager : Singleton<NativeReview_Manager>
{
    const string Completed = "IsReviewFlowCompleted", Wanted = "ShouldShowNativeReview", Question = "RateForGame";

    Routine? waiting;

    /// <summary>The store's window can come at once.</summary>
    public bool isRequestSuccess { get; private set; }

    public static bool IsReviewFlowCompleted => World.Current.Preferences.GetInt(Completed) == 1;

    /// <summary>
    /// Not those who gave all of them. Where the question comes first, it counts as asked although nobody may have answered: there the stars come all the same.
    /// </summary>
    public static bool MayAskForStars => MayAsk && (AsksFirst || !IsReviewFlowCompleted && World.Current.Preferences.GetInt("GivenNumberOfStar") < 5);

    static bool MayAsk => MultiUserController.Instance.IsRateUsFlowEnable;

    /// <summary>In this country families are asked before a store shows.</summary>
    static bool AsksFirst => ShopController.detectedCountryCode == "IN";

    public StoreReview Store { get; } = new();

    Preferences Stored => World.Preferences;

    public void RequestReviewFlow()
    {
        if (World.Device.IsOnline && !IsReviewFlowCompleted) isRequestSuccess = Store.Request();
    }

    public void LaunchReviewFlow()
    {
        if (!isRequestSuccess) return;
        Store.Launch();
        isRequestSuccess = false;
        Stored.SetInt(Wanted, 0);
        Stored.SetInt(Completed, 1);
    }

    /// <summary>The family has just enjoyed something: a moment to ask, where that is possible without leading them away.</summary>
    public void AskSoon()
    {
        RequestReviewFlow();
        if (IsReviewFlowCompleted || AsksFirst) return;
        Stored.SetInt(Wanted, 1);
        DisplayReviewConditions(1, false);
    }

    /// <summary>The family gave five stars. Where there is no window of the store, they are asked before its page opens.</summary>
    public void AskAfterFiveStars()
    {
        Stored.SetInt(Wanted, 1);
        if (!World.Device.IsOnline || IsReviewFlowCompleted) return;
        if (isRequestSuccess) DisplayReviewConditions(1, false);
        else StackManager.Instance.SpawnUIScreen(Question);
    }

    /// <summary>Asks a family that wanted to rate the game and didn't, where that is possible without leading them away.</summary>
    /// <returns>whether they are asked</returns>
    public bool Remind()
    {
        if (!MayAsk || IsReviewFlowCompleted || Stored.GetInt(Wanted) != 1 || !isRequestSuccess && !AsksFirst) return false;
        DisplayReviewConditions(0, false);
        return true;
    }

    /// <param name="isFromButtonClick">A grown-up wants to rate now.</param>
    public void DisplayReviewConditions(float delay, bool isFromButtonClick)
    {
        if (!isRequestSuccess) RequestReviewFlow();
        bool isWanted = MayAsk && Stored.GetInt(Wanted) == 1 && !IsReviewFlowCompleted;
        if (!isFromButtonClick && !isWanted) return;
        if (AsksFirst && !isFromButtonClick)
        {
            Stored.SetInt(Completed, 1);
            StackManager.Instance.SpawnUIScreen(Question);
            return;
        }
        StopRoutine(waiting);
        waiting = StartRoutine(ShowNativeReview(delay, isFromButtonClick));
    }

    IEnumerator<Wait> ShowNativeReview(float delay, bool isFromButtonClick)
    {
        yield return Wait.Seconds(delay);
        if (!MayAsk || Stored.GetInt(Wanted) != 1) yield break;
        if (isFromButtonClick) StackManager.Instance.OpenRateUS();
        else LaunchReviewFlow();
    }
}
