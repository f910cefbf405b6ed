using System.Numerics;

namespace Pemko.Game.Home.Boot;

/// <summary>
/// The flower of the Play button grows until it fills the screen. Behind it one scene gives way to the next; then it shrinks to where the button is, and the
/// child has seen where to press.
/// </summary>
public sealed class PetalCurtain : Component
{
    const int Petals = 14;
    const float GrowSeconds = .55f, ShrinkSeconds = .75f, FadeSeconds = .15f;

    /// <summary>Its middle, which covers everything at last, and the whole of it with the petals.</summary>
    const float Disc = 100, Flower = 145;

    /// <summary>It must lie still for this many frames while the new scene is made.</summary>
    const double RestSeconds = .2;

    /// <summary>Whatever the new scene wants to show first should wait.</summary>
    internal static bool IsInTheWay => World.Current.FindComponent<PetalCurtain>() is { isOpen: false };

    bool isOpen;

    public SceneObject Petal { get; set; } = null!;

    /// <summary>Grows and shrinks.</summary>
    public SceneObject Whole { get; set; } = null!;

    public SoundSource Sound { get; set; } = null!;
    public SoundClip? Closing { get; set; }
    public SoundClip? Opening { get; set; }

    public void ChangeScene(string template)
    {
        Object.Active = Object.KeepsAlive = true;
        StartRoutine(Change(template));
    }

    protected override void OnCreated()
    {
        for (int i = 1; i < Petals; i++)
        {
            var petal = Petal.Copy();
            petal.Rotation = 360f * i / Petals;
            petal.SiblingIndex = i;
        }
    }

    IEnumerator<Wait> Change(string template)
    {
        Whole.Scale = Vector2.Zero;
        Whole.AnimateScale(World.View.CanvasSize.Length() / 2 / Disc, GrowSeconds).Ease(Ease.CubicIn);
        Whole.AnimateRotation(40, GrowSeconds).Ease(Ease.CubicIn);
        Sound.PlayOneShot(Closing);
        yield return Wait.Seconds(GrowSeconds + .05);
        World.ChangeScene(() => Open(template));
        yield return Wait.Seconds(RestSeconds);
        var button = MainScreen.Instance?.btn_play;
        Sound.PlayOneShot(Opening);
        if (button != null) Whole.AnimatePosition(button.Position, ShrinkSeconds).Ease(Ease.CubicInOut);
        Whole.AnimateScale((button?.Size.X ?? 0) / 2 / Flower, ShrinkSeconds).Ease(Ease.CubicInOut);
        Whole.AnimateRotation(0, ShrinkSeconds).Ease(Ease.CubicInOut);
        yield return Wait.Seconds(ShrinkSeconds);
        button?.PunchScale(new(.12f), .5f, 4);
        Whole.AnimateOpacity(0, FadeSeconds);
        Whole.Need<Group>().TakesTouches = false;           // a child presses at once
        isOpen = true;
        yield return Wait.Seconds(1);           // the sound fades out
        Object.Destroy();
    }

    void Open(string template)
    {
        World.Templates.Create(template);
        Object.MakeLast();
    }
}
