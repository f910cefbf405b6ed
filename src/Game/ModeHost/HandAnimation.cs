using System.Numerics;
using Pemko.Game.DragDrop;

namespace Pemko.Game.ModeHost;

/// <summary>
/// The hint hand shows how the first open question is answered, again and again until the child acts: it taps a card, carries a picture of a piece to its
/// place, or draws the line. Its finger tip is the middle of its object.
/// </summary>
public sealed class HandAnimation : Component
{
    const float Pressed = .86f, PressSeconds = .15f, GlideSeconds = 1, Faint = .7f;

    SceneObject start = null!;
    SceneObject? end, copy;
    Ribbon? line;

    public Picture hand_click { get; set; } = null!;

    /// <summary>Grows from the finger tip when the hand presses.</summary>
    public Picture Ring { get; set; } = null!;

    public SoundClip? Clip { get; set; }

    public void Show(HelpObjectDetails question)
    {
        if (!question.StartObject.Exists()) return;
        ActivityView.Instance!.Play(Clip);
        Show(question.StartObject, question.EndObject);
    }

    /// <param name="end">where the start is to be carried; none: it is to be tapped</param>
    public void Show(SceneObject start, SceneObject? end)
    {
        (this.start, this.end) = (start, end);
        Object.Active = false;
        Object.Active = true;
        StartRoutine(Repeat());
    }

    /// <summary>The line hangs on the finger tip.</summary>
    protected override void OnFrame() => line?.Follow(Object.CanvasPosition);

    protected override void OnEnabled() => World.View.Changed.Hear(BeginAnew);

    protected override void OnDisabled()
    {
        Object.KillAnimations();
        hand_click.KillAnimations();
        hand_click.Object.KillAnimations();
        EndDemonstration();
    }

    /// <summary>In a window of another size everything stands elsewhere.</summary>
    void BeginAnew() => Show(start, end);

    IEnumerator<Wait> Repeat()
    {
        while (start.Exists())
        {
            Object.CanvasPosition = start.CanvasMiddle;
            (hand_click.Opacity, hand_click.Object.Scale, Ring.Opacity) = (0, Vector2.One, 0);
            hand_click.AnimateOpacity(1, .5f);
            yield return Wait.Seconds(.8);
            var pass = end == null ? Tap() : start.Get<LineBlock>() is { } block ? DrawLine(block, end) : Carry(start, end);
            yield return Wait.For(StartRoutine(pass));
            EndDemonstration();
        }
    }

    IEnumerator<Wait> Tap()
    {
        for (int i = 0; i < 2; i++)
        {
            Press(true);
            yield return Wait.Seconds(PressSeconds + .1);
            Press(false);
            yield return Wait.Seconds(.45);
        }
        hand_click.AnimateOpacity(0, .3f).Delay(.3f);
        yield return Wait.Seconds(.6);
    }

    IEnumerator<Wait> DrawLine(LineBlock from, SceneObject to)
    {
        Press(true);
        yield return Wait.Seconds(.3);
        line = from.Object.GetInParents<LineBoard>()!.Line;
        line.Begin(from.Peg.CanvasPosition, LineBoard.ColourOf(from.Object));
        yield return Glide(to.CanvasMiddle);
        yield return Wait.Seconds(.55);
        yield return Leave();
    }

    IEnumerator<Wait> Carry(SceneObject piece, SceneObject target)
    {
        Press(true);
        yield return Wait.Seconds(.1);
        copy = piece.CopyLook(Object);
        copy.MakeFirst();
        copy.Need<Group>().Opacity = Faint;
        yield return Wait.Seconds(.2);
        var place = target.Get<DropZone>()?.Place ?? target;
        copy.AnimateScale(new Vector2(place.ToCanvas.M11, place.ToCanvas.M22), GlideSeconds).Ease(Ease.SineInOut);
        yield return Glide(place.CanvasMiddle);
        yield return Wait.Seconds(.55);
        copy.AnimateOpacity(0, .5f);
        yield return Leave();
    }

    Wait Glide(Vector2 to)
    {
        Object.AnimateCanvasPosition(to, GlideSeconds).Ease(Ease.SineInOut);
        return Wait.Seconds(GlideSeconds);
    }

    /// <summary>Lets go and fades, and rests before it begins again.</summary>
    Wait Leave()
    {
        Press(false);
        line?.Vanish(toEnd: true);
        line = null;
        hand_click.AnimateOpacity(0, .3f).Delay(.4f);
        return Wait.Seconds(1.6);
    }

    void Press(bool down)
    {
        hand_click.Object.AnimateScale(down ? Pressed : 1, PressSeconds);
        if (!down) return;
        (Ring.Object.Scale, Ring.Opacity) = (new(.3f), .9f);
        Ring.Object.AnimateScale(1.25f, .45f);
        Ring.AnimateOpacity(0, .45f).Ease(Ease.QuadIn);
    }

    void EndDemonstration()
    {
        copy?.Destroy();
        line?.Vanish();
        (copy, line) = (null, null);
    }
}
