using Pemko.Game.Shell;

namespace Pemko.Game.Outreach.Review;

/// <summary>Asks whether a family would rate the game. The store opens only when they press for it.</summary>
public sealed class RatebyBtnClick : Component
{
    const string NextTime = "NextAutoStarPopUpLaunchCount";
    const int OpeningsUntilNextTime = 6;

    bool rates;

    public void RatebtnClick(SceneObject button) => this.AnswerPress(button, Rate);

    protected override void OnDisabled()
    {
        if (rates || World.Preferences.GetInt("GivenNumberOfStar") != 5 || World.Preferences.GetInt(NextTime) != 0) return;
        World.Preferences.SetInt(NextTime, OpeningsUntilNextTime);
        World.Preferences.SetInt("closedRateForGameWithoutRateUs", 1);
    }

    void Rate()
    {
        rates = true;
        StackManager.Instance.CloseScreenOf(Object);
        if (NativeReview_Manager.Instance.isRequestSuccess) NativeReview_Manager.Instance.LaunchReviewFlow();
        else StackManager.Instance.OpenRateUS();
    }
}
