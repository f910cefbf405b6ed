using Pemko.Game.Family;
using Pemko.Game.ModeHost;
using Pemko.Game.Shell;
using Pemko.Game.Shell.Keys;

namespace Pemko.Game.Play;

/// <summary>Next, Close and the button that says the instruction again. They slide in and out of the screen.</summary>
public sealed class GameplayControls : Component
{
    const float SlideSeconds = .2f, NextAway = -200, CloseAway = 200, Shown = 0;

    /// <summary>The last to do something was a finger, no mouse or key.</summary>
    bool isTouched;

    public SceneObject NextButton { get; set; } = null!;

    /// <summary>Holds what leads home: a button for mice and keys, and the slider for fingers.</summary>
    public SceneObject CloseButton { get; set; } = null!;
    public SceneObject btn_close { get; set; } = null!;
    public SceneObject GameplayClose { get; set; } = null!;

    /// <summary>It keeps to its corner, where children touch all of the screen.</summary>
    public bool IsNextSmall { set => NextButton.Scale = new(value ? .6f : 1); }

    /// <summary>The right corner is taken: by Next, or it comes in a moment. Friends who look in keep their faces clear of it.</summary>
    public bool IsCornerTaken => NextButton.AnchoredPosition.Y > NextAway || Frame.Screen?.Get<ActivityView>() is { IsLevelCompleted: true };

    static GameplayUI Frame => GameplayUI.Instance!;

    public void EnableNextbutton()
    {
        Slide(NextButton, Shown);
        CallAfter(SlideSeconds * 2, LeadKeysToNext);
    }

    public void DisableNextbutton() => Slide(NextButton, NextAway);

    public void EnableClosebutton() => Slide(CloseButton, Shown);

    public void DisableClosebutton() => Slide(CloseButton, CloseAway);

    public void ButtonAnimation(bool IsDisable, float Delay, bool IsEnableNext)
    {
        if (IsDisable)
        {
            Frame.closegameplay.KillCloseAnimation();
            Slide(NextButton, NextAway);
            Slide(CloseButton, CloseAway);
            return;
        }
        ShowWayHome();
        var screen = Frame.Screen?.Get<IPlayScreen>();
        if ((FamilySwitch.Skipping.IsOn || IsEnableNext) && screen is not { HasNext: false }) Slide(NextButton, Shown, Delay);
        if (screen is not { HasClose: false }) Slide(CloseButton, Shown, Delay);
    }

    public void OnNextButtonClickByButton(SceneObject pressed)
    {
        if (this.AnswerPress(pressed) && Frame.Screen?.Get<IPlayScreen>()?.OnNextButtonClicked() != true) Frame.NextButtonClick();
    }

    public void onAudioButtonClick(SceneObject pressed)
    {
        if (this.AnswerPress(pressed)) Frame.Screen?.Get<IPlayScreen>()?.onAudioButtonClick(pressed);
    }

    protected override void OnEnabled()
    {
        World.Pointers.Pressing.Hear(HandlePress);
        World.Selection.KeyPressed.Hear(HandleKey);
    }

    void HandlePress(PointerData pointer)
    {
        isTouched = pointer.Id != InputEvent.Mouse;
        ShowWayHome();
    }

    void HandleKey(InputEvent input)
    {
        isTouched = false;
        ShowWayHome();
    }

    /// <summary>
    /// Told before a press meets anything, so a small child's first touch finds the cross that must be pushed, even when a grown-up has begun with the mouse.
    /// That one stays for as long as somebody holds it.
    /// </summary>
    void ShowWayHome()
    {
        if (Frame.closegameplay.IsSliderCall) return;
        btn_close.Active = World.Device.HasKeyboard && !isTouched;
        GameplayClose.Active = !btn_close.Active;
    }

    /// <summary>Not in the middle of a reward: a child that pops balloons with keys would end the party.</summary>
    void LeadKeysToNext()
    {
        if (StackManager.IsBackAllowed(Frame.Screen) && World.Selection.Selected != null) return;
        if (NextButton.GetInChildren<Button>().FirstOrDefault() is { } next) Object.Need<ExplicitKeyboardNavigation>().LeadTo(next);        // none: the frame is hidden
    }

    /// <summary>The last word counts: a slide that was asked for earlier doesn't happen any more.</summary>
    static void Slide(SceneObject control, float y, float delay = 0)
    {
        control.KillAnimations();
        control.AnimateAnchoredY(y, SlideSeconds).Delay(delay).Ease(Ease.QuadOut);
    }
}
