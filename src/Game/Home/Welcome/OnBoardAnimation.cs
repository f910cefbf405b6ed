namespace Pemko.Game.Home.Welcome;

/// <summary>A piece of a page that pops up each time the page shows, a little after the others if its delay is longer.</summary>
public sealed class OnBoardAnimation : Component
{
    public float Delay { get; set; } = .1f;

    protected override void OnEnabled()
    {
        Object.KillAnimations();
        Object.Scale = new(1, 0);
        Object.AnimateScale(1, .3f).Delay(Delay).Ease(Ease.BackOut);
    }
}
