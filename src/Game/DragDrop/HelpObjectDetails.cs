using Pemko.Game.Family;

namespace Pemko.Game.DragDrop;

/// <summary>
/// One open question of an activity: what to move, and where to. The hint hand shows the first one. For the report card each question counts once when it
/// is first touched, and then as right or as wrong, whichever came first.
/// </summary>
public sealed class HelpObjectDetails
{
    /// <summary>The piece to drag, to draw a line from, or to tap.</summary>
    public SceneObject? StartObject { get; set; }

    /// <summary>Where it belongs. None: it is tapped.</summary>
    public SceneObject? EndObject { get; set; }

    /// <summary>What a voice says when it is answered: the name of a clip of the voice pack.</summary>
    public string? Word { get; set; }

    /// <summary>The child has touched it.</summary>
    public bool IsPointerDown { get; private set; }

    /// <summary>It was answered wrong once; a right answer doesn't count any more.</summary>
    public bool IsWrongClick { get; private set; }

    /// <summary>The hint is a tapping hand on the piece.</summary>
    public bool isTapHelp { get; set; }

    /// <summary>Off where nothing can be wrong: the report card leaves it out.</summary>
    public bool IsCounted { get; set; } = true;

    public void CountTouch()
    {
        if (IsPointerDown || !IsCounted) return;
        IsPointerDown = true;
        ReportCardController.Instance?.UpdateTotalQuestionCount();
    }

    public void CountWrong()
    {
        if (IsWrongClick || !IsCounted) return;
        IsWrongClick = true;
        ReportCardController.Instance?.UpdateTotalWrongCount();
    }

    public void CountRight()
    {
        if (!IsWrongClick && IsCounted) ReportCardController.Instance?.UpdateTotalCorrectCount();
    }
}
