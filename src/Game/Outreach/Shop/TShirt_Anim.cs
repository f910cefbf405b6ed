namespace Pemko.Game.Outreach.Shop;

/// <summary>A shirt that pops up after a while; then the light behind it comes and goes.</summary>
public sealed class TShirt_Anim : Component
{
    const float glowanimDelay = 1.2f, GlowRest = 1.4f;

    /// <summary>Seconds until it comes.</summary>
    public float Delay { get; set; } = 3.5f;

    /// <summary>The light.</summary>
    public Picture _glowImage { get; set; } = null!;

    protected override void OnCreated() => Object.Scale = default;

    protected override void OnEnabled()
    {
        if (Object.Scale == default) CallAfter(Delay, Appear);
        else StartRoutine(Glow());
    }

    void Appear()
    {
        Object.AnimateScale(1.2f, .7f).OnComplete(() => Object.AnimateScale(.95f, .5f).OnComplete(() => Object.AnimateScale(1, .4f)));
        StartRoutine(Glow());
    }

    IEnumerator<Wait> Glow()
    {
        while (true)
        {
            _glowImage.AnimateOpacity(0, glowanimDelay);
            yield return Wait.Seconds(glowanimDelay);
            _glowImage.AnimateOpacity(1, glowanimDelay);
            yield return Wait.Seconds(glowanimDelay + GlowRest);
        }
    }
}
