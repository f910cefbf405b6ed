using System.Numerics;
using Pemko.Game.ModeHost;
using Pemko.Game.Shell;

namespace Pemko.Game.Play;

/// <summary>
/// The way home for fingers, which no small child takes by accident: the cross must be pushed along its track onto the house. A touch shows the track, and a
/// hand how it is done.
/// </summary>
public sealed class GamePlayClose : Component, IPointerDown, IPointerUp
{
    /// <summary>Whoever holds the cross for longer leans on it, and isn't going home.</summary>
    const float MostSeconds = 8;

    const float HandSeconds = 1.5f, Begun = .04f, DarkAfter = .25f, DarkSeconds = .25f;

    /// <summary>This much of the way is enough when the cross is let go: whoever holds it at its edge stops short of the end, with the finger on the house.</summary>
    const float OnTheHouse = .8f;

    PointerData? finger;
    double heldSince;

    public Slider slidermenu { get; set; } = null!;

    /// <summary>Shows the gesture.</summary>
    public SceneObject HandObj { get; set; } = null!;

    /// <summary>Track and house, seen only while the cross is held.</summary>
    public SceneObject Track { get; set; } = null!;

    /// <summary>Dims everything else meanwhile.</summary>
    public SceneObject BlackBackground { get; set; } = null!;

    /// <summary>The cross is held.</summary>
    public bool IsSliderCall { get; private set; }

    /// <summary>Somebody may be on the way to the house with it, or is shown how that goes.</summary>
    internal bool IsPushed => Track.Active && World.Clock.Now < heldSince + MostSeconds;

    public void OnPointerDown(PointerData pointer)
    {
        World.Selection.Selected = null;        // or arrow keys push it
        World.Pointers.LetGoResting();
        if (!slidermenu.Interactable || IsSliderCall || ActivityModel.Instance is { isDragObject: true }) return;
        CancelCall(KillCloseAnimation);
        (finger, heldSince) = (pointer, World.Clock.Now);
        AudioManager.Instance.PlayButtonClickSound();
        ActivityView.Instance?.PutOffHint();
        Show(true);
        HandObj.AnchoredPosition = Vector2.Zero;
        HandObj.AnimateAnchoredX(HandObj.Parent!.Size.X, HandSeconds).Ease(Ease.SineInOut).Loop();
    }

    /// <summary>Whoever only tapped it would see nothing: the hand shows once how it is done.</summary>
    public void OnPointerUp(PointerData pointer)
    {
        if (Arrive(OnTheHouse)) return;
        bool wasTapped = IsSliderCall && slidermenu.Value < Begun && World.Clock.Now - heldSince < HandSeconds;
        if (!wasTapped)
        {
            KillCloseAnimation();
            return;
        }
        IsSliderCall = false;
        Darken(false);
        CallAfter((float)(heldSince + HandSeconds - World.Clock.Now), KillCloseAnimation);
    }

    /// <summary>A thumb that has lain on it since the board before moves nothing.</summary>
    public void OnCloseSlider(float value)
    {
        if (IsSliderCall) HandObj.Active = value < Begun;
        else slidermenu.Value = 0;
    }

    /// <summary>The cross returns to its place.</summary>
    public void KillCloseAnimation()
    {
        Show(false);
        HandObj.KillAnimations();
        slidermenu.Value = 0;
    }

    protected override void OnFrame()
    {
        slidermenu.Interactable = InputController.canInput;
        Arrive(1);
    }

    protected override void OnEnabled() => World.Pointers.Pressing.Hear(HandlePress);

    protected override void OnDisabled() => KillCloseAnimation();

    protected override void OnPaused(bool paused) => KillCloseAnimation();

    /// <summary>The cross lies on the house, and so does the finger: a wild swipe over the board takes the cross along, too.</summary>
    bool Arrive(float enough)
    {
        if (!IsSliderCall || slidermenu.Value < enough || MathF.Abs(Object.FromCanvas(finger!.CanvasPosition).Y) > Object.Size.Y) return false;
        KillCloseAnimation();
        GameplayUI.Instance!.Leave.GoHome();
        return true;
    }

    /// <summary>A thumb that only holds the tablet at this corner gives way to whoever plays.</summary>
    void HandlePress(PointerData pointer)
    {
        if (IsSliderCall) World.Pointers.LetGoResting();
    }

    void Show(bool held)
    {
        IsSliderCall = HandObj.Active = Track.Active = held;
        Darken(held);
    }

    /// <summary>
    /// Everything else is out of reach at once, but it grows dark softly, and only when the cross is held: who hammers on it would see the whole screen flash.
    /// It grows light softly, too, and is within reach again meanwhile.
    /// </summary>
    void Darken(bool held)
    {
        var dark = BlackBackground.Need<Group>();
        dark.KillAnimations();
        dark.TakesTouches = held;
        if (held) BlackBackground.Active = true;
        var change = dark.AnimateOpacity(held ? 1 : 0, DarkSeconds);
        if (held) change.Delay(DarkAfter);
        else change.OnComplete(() => BlackBackground.Active = false);
    }
}
