using Pemko.Game.Shell;

namespace Pemko.Game.Rewards;

/// <summary>A hand that taps three boxes, one after the other and each time in another order. It begins when it is first shown.</summary>
public sealed class SurpriseGift_HandAnimation : Component
{
    const float Shown = 1, Fade = .15f, Away = .5f;

    readonly List<SceneObject> _AnimObjs = [];

    public SceneObject Gift_1 { get; set; } = null!;
    public SceneObject Gift_2 { get; set; } = null!;
    public SceneObject Gift_3 { get; set; } = null!;

    protected override void OnStarted() => StartRoutine(StartAnimation());

    public IEnumerator<Wait> StartAnimation()
    {
        var hand = Object.Children[0];
        hand.GetOrAdd<Group>().Opacity = 0;
        while (true)
        {
            if (_AnimObjs.Count == 0) Refill();
            hand.Active = true;
            hand.AnimateOpacity(1, Fade);
            Object.CanvasPosition = _AnimObjs[0].CanvasMiddle;
            _AnimObjs.RemoveAt(0);
            yield return Wait.Seconds(Shown - Fade);
            hand.AnimateOpacity(0, Fade);
            yield return Wait.Seconds(Fade);
            hand.Active = false;
            yield return Wait.Seconds(Away);
        }
    }

    void Refill()
    {
        _AnimObjs.AddRange([Gift_1, Gift_2, Gift_3]);
        _AnimObjs.Shuffle();
    }
}
