using Pemko.Game.Shell;

namespace Pemko.Game.Garden;

public sealed partial class CharacterDragControl
{
    /// <summary>So far beyond the edge nothing of him is seen.</summary>
    const float OutOfView = 100;

    /// <summary>At the right edge, and at the left one: he is over there. Pressed, it shows him.</summary>
    public SceneObject ArrowLeft { get; set; } = null!;
    public SceneObject ArrowRight { get; set; } = null!;

    /// <summary>Above the front of the garden, wherever he stands: one friend's arrow never hides the other's.</summary>
    public float ArrowHeight { get; set; } = 100;

    public bool IsInView => !ArrowLeft.Active && !ArrowRight.Active;

    public void ArrowButtonClicked()
    {
        AudioManager.Instance.PlayButtonClickSound();
        Garden.ShowPlace(Place.X);
    }

    void ShowArrows()
    {
        bool isHere = IsCarried || CurrentStatus == Status.Intro;
        float x = Place.X - Garden.ViewStart;
        Point(ArrowLeft, !isHere && x > Garden.ViewWidth + OutOfView);
        Point(ArrowRight, !isHere && x < -OutOfView);
        Voice.Volume = IsInView ? 1 : 0;
    }

    void Point(SceneObject arrow, bool yes)
    {
        if (arrow.Active == yes) return;
        arrow.Active = yes;
        if (yes) arrow.AnchoredPosition = arrow.AnchoredPosition with { Y = Garden.Grounds[^1].Y + ArrowHeight };
    }
}
