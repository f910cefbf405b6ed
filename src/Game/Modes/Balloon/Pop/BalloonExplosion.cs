using Pemko.Engine.StateMachines;
using Pemko.Game.ModeHost;
using Pemko.Game.Shell;

namespace Pemko.Game.Modes.Balloon.Pop;

/// <summary>A balloon with a number or letter. The right one leaves its number behind, which flies into the counter.</summary>
public sealed class BalloonExplosion : RisingBalloon, IPointerDown
{
    /// <summary>Seconds that one lives which nobody pops.</summary>
    internal const float Life = 14;

    /// <summary>So near the lower edge of the window a finger doesn't pop it, in pixels.</summary>
    const float LowestPointer = 35;

    const float AfterBlast = 1;

    BalloonLook? look;

    public Label NumberText { get; set; } = null!;

    /// <summary>The hint hand lies here.</summary>
    public SceneObject HandContainer { get; set; } = null!;

    /// <summary>What it carries.</summary>
    public string BalloonNumber => NumberText.Text;

    /// <summary>It still takes touches.</summary>
    public bool _isDown { get; private set; } = true;

    static BalloonPopMode? Game => ActivityView.Instance?.Mode as BalloonPopMode;

    internal void Show(string picture, string number, BalloonLook shown)
    {
        look = shown;
        (NumberText.Text, NumberText.OutlineColor) = (number, shown.Outline);
        Dress(picture, shown);
    }

    public void OnPointerDown(PointerData pointer)
    {
        bool isTooLow = World.View.PixelSize.Y - pointer.Pixels.Y <= LowestPointer;
        if (!InputController.canInput || isTooLow || !_isDown || isOnceBlast || Game is not { } game || !game.Touch(this)) return;
        _isDown = Image.TakesTouches = false;
        Object.KillAnimations();
        StayForNow();
        if (game.IsTarget(this)) PopRight(game);
        else Burst();
    }

    /// <summary>Pops it by itself, if it is still there.</summary>
    public void DistroyMe()
    {
        if (isOnceBlast || !IsRunning) return;
        Object.KillAnimations();
        Burst();
    }

    /// <summary>Its number has jumped for joy.</summary>
    public void AnimStarted() => Game?.blastBalloon(this);

    void Burst()
    {
        isOnceBlast = true;
        if (isVisible) Game?.PlayPopClip();
        NumberText.Object.Active = false;
        SpawnedParticle();
        LiveFor(AfterBlast);
    }

    void PopRight(BalloonPopMode game)
    {
        SpawnedParticle();
        World.Effects.Spawn("butterColorStars1", Object).Object.MakeFirst();
        Object.MakeLast();
        Object.AnimateRotation(0, .2f);
        Object.Need<StateMachine>().Trigger("Click");
        game.RightBalloonPop();
    }

    void SpawnedParticle()
    {
        World.Effects.Spawn(look?.Blast ?? "balloon blast-pink", Object).Object.MakeFirst();
        Image.Object.AnimateScale(1.35f, .12f).Ease(Ease.QuadOut);
        Image.AnimateOpacity(0, .2f).Ease(Ease.ExpoOut);
        DropString();
    }
}
