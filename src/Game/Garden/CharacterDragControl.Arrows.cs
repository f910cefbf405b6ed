using Pemko.Game.Shell;

namespace Pemko.Game.Garden;

public sealed partial class CharacterDragControl
{
    /// <summary>This far beyond the edge nothing of him is seen.</summary>
    const float OutOfView = 100;

    const float ArrowWay = 20, ArrowSeconds = .5f, FadeSeconds = .25f;

    /// <summary>At the right edge, and at the left one: he is over there. Pressed, it shows him.</summary>
    public SceneObject ArrowLeft { get; set; } = null!;
    public SceneObject ArrowRight { get; set; } = null!;

    /// <summary>Above the front of the garden, wherever he stands: one friend's arrow never hides the other's.</summary>
    public float ArrowHeight { get; set; } = 100;

    public bool IsInView => !ArrowLeft.Active && !ArrowRight.Active;

    public void ArrowButtonClicked()
    {
        if (!InputController.canInput) return;
        AudioManager.Instance.PlayButtonClickSound();
        if (CurrentStatus is >= Status.IdleWalkingLeft and <= Status.HappyIdleWalkingLeft) Do([]);      // he stands still until the child is there
        Garden.ShowPlace(Place.X);
    }

    void ShowArrows()
    {
        bool isHere = IsCarried || CurrentStatus == Status.Intro;
        float x = Place.X - Garden.ViewStart;
        Point(ArrowLeft, !isHere && x > Garden.ViewWidth + OutOfView);
        Point(ArrowRight, !isHere && x < -OutOfView);
        Fade();
    }

    void Point(SceneObject arrow, bool yes)
    {
        if (arrow.Active == yes) return;
        arrow.Active = yes;
        arrow.Need<Picture>().Opacity = 0;
        PlaceArrow(arrow);
    }

    void PlaceArrows()
    {
        PlaceArrow(ArrowLeft);
        PlaceArrow(ArrowRight);
    }

    /// <summary>It goes a little out of the window and back.</summary>
    void PlaceArrow(SceneObject arrow)
    {
        float side = arrow == ArrowRight ? -1 : 1, rest = -side * (arrowRest + NotchAt(arrow));
        arrow.KillAnimations();
        arrow.AnchoredPosition = new(rest, Garden.Grounds[^1].Y + ArrowHeight);
        if (!arrow.Active) return;
        arrow.Need<Picture>().AnimateOpacity(1, .2f);
        arrow.AnimateAnchoredX(rest + side * ArrowWay, ArrowSeconds).Ease(Ease.Linear).PingPong();
    }

    /// <summary>What a notch takes of its edge. A single one is at the left, until the family turns the machine over.</summary>
    float NotchAt(SceneObject arrow)
    {
        var screen = GameUIController.Instance;
        if (!screen.isNotchDevice) return 0;
        if (screen.BothSideNotch) return screen.NotchDifference / 2;
        return arrow == (NewCCOrientationControl.iSLandScapeLeft ? ArrowRight : ArrowLeft) ? screen.NotchDifference : 0;
    }

    /// <summary>Whatever sounds where he is goes when he does.</summary>
    void Fade()
    {
        float volume = Math.Clamp(Voice.Volume + (IsInView ? 1 : -1) * World.Clock.Delta / FadeSeconds, 0, 1);
        for (int i = 0; i < Object.Components.Count; i++)
            if (Object.Components[i] is SoundSource source) source.Volume = volume;
    }
}
