using Pemko.Game.Parents.Panel;
using Pemko.Game.Shell;

namespace Pemko.Game.Outreach.Review;

/// <summary>How a family is asked for a review: in the store's own window, on its page, or by a question first. Whether it may be asked stands in <see cref="Reviews"/>.</summary>
public sealed class NativeReview_Manager : Singleton<NativeReview_Manager>
{
    const string Question = "RateForGame";

    Routine? waiting;

    /// <summary>The store's window can come at once.</summary>
    public bool isRequestSuccess { get; private set; }

    public static bool IsReviewFlowCompleted => Reviews.WasAsked;

    public StoreReview Store { get; } = new();

    public void RequestReviewFlow()
    {
        if (World.Device.IsOnline && !IsReviewFlowCompleted) isRequestSuccess = Store.Request();
    }

    public void LaunchReviewFlow()
    {
        if (!isRequestSuccess) return;
        Store.Launch();
        isRequestSuccess = false;
        Reviews.Asked();
    }

    /// <summary>The family has just enjoyed something: a moment to ask, where that is possible without leading them away.</summary>
    public void AskSoon()
    {
        RequestReviewFlow();
        if (IsReviewFlowCompleted || Reviews.AsksFirst) return;
        Reviews.AskAtNextChance();
        DisplayReviewConditions(1, false);
    }

    /// <summary>The family gave five stars. Where there is no window of the store, they are asked before its page opens: as long as they are on their own pages, behind the gate.</summary>
    public void AskAfterFiveStars()
    {
        if (!World.Device.IsOnline || IsReviewFlowCompleted || Setting_Panel_New.Instance == null) return;
        if (isRequestSuccess || Reviews.AsksFirst) DisplayReviewConditions(1, false);
        else StackManager.Instance.SpawnUIScreen(Question);
    }

    /// <summary>Asks a family that wanted to rate the game and didn't, where that is possible without leading them away.</summary>
    /// <returns>whether they are asked</returns>
    public bool Remind()
    {
        if (!Reviews.IsReminderDue || !isRequestSuccess && !Reviews.AsksFirst) return false;
        DisplayReviewConditions(0, false);
        return true;
    }

    /// <param name="isFromButtonClick">A grown-up wants to rate now.</param>
    public void DisplayReviewConditions(float delay, bool isFromButtonClick)
    {
        if (!isRequestSuccess) RequestReviewFlow();
        if (!isFromButtonClick && !Reviews.IsReminderDue) return;
        if (Reviews.AsksFirst && !isFromButtonClick)
        {
            Reviews.Asked();
            StackManager.Instance.SpawnUIScreen(Question);
            return;
        }
        StopRoutine(waiting);
        waiting = StartRoutine(ShowNativeReview(delay, isFromButtonClick));
    }

    IEnumerator<Wait> ShowNativeReview(float delay, bool isFromButtonClick)
    {
        yield return Wait.Seconds(delay);
        if (isFromButtonClick) StackManager.Instance.OpenRateUS();
        else if (Reviews.IsReminderDue) LaunchReviewFlow();
    }
}
