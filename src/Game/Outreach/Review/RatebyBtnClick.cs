using Pemko.Game.Shell;

namespace Pemko.Game.Outreach.Review;

/// <summary>Asks whether a family would rate the game. The store opens only when they press for it.</summary>
public sealed class RatebyBtnClick : Component
{
    bool rates;

    public void RatebtnClick(SceneObject button) => this.AnswerPress(button, Rate);

    protected override void OnDisabled()
    {
        if (!rates) Reviews.Refused();
    }

    void Rate()
    {
        rates = true;
        StackManager.Instance.CloseScreenOf(Object);
        if (NativeReview_Manager.Instance.isRequestSuccess) NativeReview_Manager.Instance.LaunchReviewFlow();
        else StackManager.Instance.OpenRateUS();
    }
}
