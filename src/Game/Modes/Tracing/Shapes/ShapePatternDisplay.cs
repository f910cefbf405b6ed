using System.Numerics;

namespace Pemko.Game.Modes.Tracing.Shapes;

/// <summary>The panel above the grid with the three forms to be found, and a mark for each target.</summary>
public sealed class ShapePatternDisplay : Component
{
    const float FlipSeconds = .18f, Between = .12f;

    int currentCheckMarkIndex;

    public List<Picture> patternImages { get; set; } = [];
    public List<SceneObject> checkMarkImages { get; set; } = [];

    /// <summary>The old forms turn away, and the new ones turn up.</summary>
    public IEnumerator<Wait> ShowPattern(IReadOnlyList<CellController> pattern, Action<int> shown)
    {
        for (int i = 0; i < pattern.Count; i++)
        {
            var (image, next) = (patternImages[i], pattern[i].defaultShapeImage.Sprite);
            if (image.Object.Active) image.Object.AnimateScaleX(0, FlipSeconds).Ease(Ease.QuadIn);
            yield return Wait.Seconds(image.Object.Active ? FlipSeconds : 0);
            (image.Sprite, image.Object.Active, image.Object.Scale) = (next, true, new(0, 1));
            image.Object.AnimateScaleX(1, FlipSeconds * 2).Ease(Ease.BackOut);
            shown(i);
            yield return Wait.Seconds(Between);
        }
    }

    /// <summary>A form of the target was taken, or let go of.</summary>
    public void Nod(int index) => patternImages[index].Object.PunchScale(new(.14f), .35f, 4);

    public void ActivateNextCheckMark()
    {
        var mark = checkMarkImages[currentCheckMarkIndex++];
        (mark.Active, mark.Scale) = (true, Vector2.Zero);
        mark.AnimateScale(1, .45f).Ease(Ease.BackOut);
    }
}
