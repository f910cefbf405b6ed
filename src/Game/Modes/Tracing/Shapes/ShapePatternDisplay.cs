using System.Numerics;

namespace Pemko.Game.Modes.Tracing.Shapes;

/// <summary>The panel above the grid with the three forms to be found, and a mark for each target.</summary>
public sealed class ShapePatternDisplay : Component
{
    const float FlipSeconds = .18f, Between = .05f;

    int currentCheckMarkIndex;

    public List<Picture> patternImages { get; set; } = [];
    public List<SceneObject> checkMarkImages { get; set; } = [];

    /// <summary>The first target: its forms turn up one after the other.</summary>
    public IEnumerator<Wait> ShowPattern(IReadOnlyList<CellController> pattern, Action shown)
    {
        for (int i = 0; i < pattern.Count; i++)
        {
            TurnUp(patternImages[i], pattern[i]);
            shown();
            yield return Wait.Seconds(Between);
        }
    }

    /// <summary>The old forms turn away together, and behind them are the new ones.</summary>
    public void ChangePattern(IReadOnlyList<CellController> pattern)
    {
        foreach (var (image, next) in patternImages.Zip(pattern))
        {
            image.Object.KillAnimations();
            image.Object.AnimateScaleX(0, FlipSeconds).Ease(Ease.QuadIn).OnComplete(() => TurnUp(image, next));
        }
    }

    static void TurnUp(Picture image, CellController form)
    {
        (image.Sprite, image.Object.Active, image.Object.Scale) = (form.defaultShapeImage.Sprite, true, new(0, 1));
        image.Object.AnimateScaleX(1, FlipSeconds * 2).Ease(Ease.BackOut);
    }

    /// <summary>A form of the target was taken, or let go of.</summary>
    public void Nod(int index) => patternImages[index].Object.PunchScale(new(.14f), .35f, 4);

    public void ResetCheckmarks()
    {
        currentCheckMarkIndex = 0;
        foreach (var mark in checkMarkImages) mark.Active = false;
    }

    public void ActivateNextCheckMark()
    {
        var mark = checkMarkImages[currentCheckMarkIndex++];
        (mark.Active, mark.Scale) = (true, Vector2.Zero);
        mark.AnimateScale(1, .45f).Ease(Ease.BackOut);
    }
}
