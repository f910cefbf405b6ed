namespace Pemko.Game.Rewards;

/// <summary>Brings a bunch more when the crowd beside it, "balloon-test", is well on its way.</summary>
public sealed class EnableBalloonParticle : Component
{
    protected override void OnEnabled() => StartRoutine(Follow());

    IEnumerator<Wait> Follow()
    {
        yield return Wait.Seconds(3);
        if (Object.Parent!.Find("balloon-test") == null) yield break;
        yield return Wait.Seconds(1);
        Object.Need("balloon").Active = true;
    }
}
