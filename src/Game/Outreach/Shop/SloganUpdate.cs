namespace Pemko.Game.Outreach.Shop;

/// <summary>A line that says one sentence about the makers after the other. They speak English only.</summary>
public sealed class SloganUpdate : Component
{
    const float First = 1.2f, Every = 7.8f, Fade = 1, Stay = 5;

    static readonly string[] slogans = ["Check out our inspirational story.", "The story behind our journey.", "Why we create free apps without ads?"];

    int shown;

    Label Line => Object.Need<Label>();

    protected override void OnEnabled()
    {
        (shown, Line.Text) = (0, "");
        CallRepeatedly(First, Every, Say);
    }

    protected override void OnDisabled() => CancelCall(Say);

    void Say()
    {
        Line.Text = slogans[shown++ % slogans.Length];
        Line.Opacity = 0;
        Line.AnimateOpacity(1, Fade).Ease(Ease.Linear).OnComplete(() => Line.AnimateOpacity(0, Fade).Delay(Stay).Ease(Ease.Linear));
    }
}
