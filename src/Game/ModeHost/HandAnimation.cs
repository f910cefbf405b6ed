using Pemko.Game.DragDrop;

namespace Pemko.Game.ModeHost;

/// <summary>The hint hand: shows how the first open question is answered, again and again until the child acts.</summary>
public sealed class HandAnimation : Component
{
    public Picture hand_click { get; set; } = null!;

    public void Show(HelpObjectDetails question)
    {
        Object.Active = true;
        StopRoutines();
        if (question.StartObject is { } start) StartRoutine(Tap(start));
    }

    IEnumerator<Wait> Tap(SceneObject piece)
    {
        Object.CanvasPosition = piece.CanvasMiddle;
        while (piece.Exists())
        {
            hand_click.Object.AnimateScale(.85f, .2f);
            yield return Wait.Seconds(.35);
            hand_click.Object.AnimateScale(1, .3f);
            yield return Wait.Seconds(.9);
        }
    }
}
