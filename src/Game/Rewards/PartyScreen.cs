namespace Pemko.Game.Rewards;

/// <summary>A reward on a stage that hides the landscape, with a title on a ribbon.</summary>
public abstract class PartyScreen : RewardScreen
{
    const float FadeSeconds = .5f, TitleShown = -60, TitleAway = 200;

    protected const float TitleSeconds = .7f;

    /// <summary>The stage with its garlands.</summary>
    public Group Party { get; set; } = null!;

    public SceneObject titleHeader { get; set; } = null!;
    public SoundSource Source { get; set; } = null!;

    /// <summary>The party is over.</summary>
    public override IEnumerator<Wait> Leave()
    {
        HideTitle();
        Party.AnimateOpacity(0, FadeSeconds);
        yield return Wait.Seconds(FadeSeconds);
    }

    protected void ShowParty() => Party.AnimateOpacity(1, FadeSeconds);

    protected void ShowTitle() => MoveTitle(TitleShown).Ease(Ease.BackOut);

    protected void HideTitle() => MoveTitle(TitleAway).Ease(Ease.CubicIn);

    Animation MoveTitle(float to)
    {
        titleHeader.KillAnimations();
        return titleHeader.AnimateAnchoredY(to, TitleSeconds);
    }
}
