using Pemko.Game.ModeHost;

namespace Pemko.Game.Modes.Making.Juice;

/// <summary>The mixer: the lid closes, everything shakes, the fruit becomes juice, and that runs into the glass.</summary>
public sealed class Mixer : Component
{
    const float LidUp = 70, SwirlWay = 7, MixSeconds = 3, PourSeconds = 1.5f;

    static readonly Color lightOn = Color.Parse("#ffd84a"), lightOff = Color.Parse("#6fb9ae");

    double mixesUntil;

    /// <summary>Shakes.</summary>
    public SceneObject Jar { get; set; } = null!;
    public SceneObject Lid { get; set; } = null!;

    /// <summary>Where the fruit lies.</summary>
    public SceneObject targetPlace { get; set; } = null!;

    /// <summary>The juice in the jar, with what swirls in it.</summary>
    public Picture runningStatus { get; set; } = null!;
    public List<Picture> Swirls { get; set; } = [];

    public Picture ligh_ON { get; set; } = null!;
    public Picture ligh_OFF { get; set; } = null!;

    /// <summary>The button, and how it looks while it waits to be pressed.</summary>
    public SceneObject Switch { get; set; } = null!;
    public SceneObject OFF { get; set; } = null!;

    public SoundClip? mixer_BTN { get; set; }
    public SoundClip? FillingJuiceGlass { get; set; }

    internal IEnumerator<Wait> Mix(ImageData39 juice, SceneObject fruit)
    {
        ActivityView.Instance!.Play(mixer_BTN);
        World.Effects.Spawn("Button_Tap", Switch);
        SetRunning(true);
        Lid.AnimateOpacity(1, .15f);
        Lid.AnimateAnchoredY(Lid.AnchoredPosition.Y - LidUp, .25f).Ease(Ease.QuadIn);
        yield return Wait.Seconds(.35);
        runningStatus.Tint = juice.juiceColor_1;
        foreach (var swirl in Swirls) swirl.Tint = juice.juiceColor_2;
        var liquid = runningStatus.Object.Parent!;
        (liquid.Active, liquid.Scale) = (true, new(1, 0));
        liquid.AnimateScaleY(1, MixSeconds * .6f).Delay(.3f).Ease(Ease.SineInOut);
        Object.Need<SoundSource>().Play();
        mixesUntil = World.Clock.Now + MixSeconds;
        World.Effects.Spawn("juice splash", Jar, new(0, 50)).Tint = juice.juiceColor_1;
        fruit.AnimateRotation(1080, MixSeconds * .6f).Ease(Ease.QuadIn);
        fruit.AnimateScale(0, MixSeconds * .6f).Ease(Ease.QuadIn);
        yield return Wait.Seconds(MixSeconds);
        Object.Need<SoundSource>().Stop();
        SetRunning(false);
        Lid.AnimateAnchoredY(Lid.AnchoredPosition.Y + LidUp, .35f);
        Lid.AnimateOpacity(0, .35f);
        yield return Wait.Seconds(.3);
    }

    internal IEnumerator<Wait> Pour(JuiceGlass glass, int layer, ImageData39 juice)
    {
        ActivityView.Instance!.Play(FillingJuiceGlass);
        glass.Fill(layer, juice, PourSeconds);
        var liquid = runningStatus.Object.Parent!;
        liquid.AnimateScaleY(0, PourSeconds).Ease(Ease.Linear).OnComplete(() => liquid.Active = false);
        yield return Wait.Seconds(PourSeconds + .2);
    }

    /// <summary>While it runs nothing in it keeps still.</summary>
    protected override void OnFrame()
    {
        double left = mixesUntil - World.Clock.Now;
        if (left < -.1) return;
        float time = (float)(MixSeconds - left), strength = (float)Math.Clamp(left * 4, 0, 1);
        Jar.Rotation = MathF.Sin(time * 55) * 1.2f * strength;
        targetPlace.Scale = new(1 + MathF.Sin(time * 38) * .1f * strength, 1 - MathF.Sin(time * 38) * .1f * strength);
        for (int i = 0; i < Swirls.Count; i++) Swirls[i].Object.AnchoredPosition = new(MathF.Sin(time * 9 + i * 2.1f) * SwirlWay * strength, 0);
    }

    void SetRunning(bool runs)
    {
        OFF.Active = !runs;
        (ligh_ON.Tint, ligh_OFF.Tint) = runs ? (lightOn, lightOff) : (lightOff, lightOn);
    }
}
