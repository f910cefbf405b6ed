namespace Pemko.Game.Rewards;

/// <summary>Brings a bunch more when the crowd beside it, "balloon-test", is well on its way.</summary>
public class EnableBalloonParticle : Component
{
    protected override void OnEnabled() => StartRoutine(Follow());

    protected virtual void OnCrowdIsThere(SceneObject crowd) { }

    IEnumerator<Wait> Follow()
    {
        yield return Wait.Seconds(3);
        if (Object.Parent!.Find("balloon-test") is not { } crowd) yield break;
        OnCrowdIsThere(crowd);
        yield return Wait.Seconds(1);
        Object.Need("balloon").Active = true;
    }
}
