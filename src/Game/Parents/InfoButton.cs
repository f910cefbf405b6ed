/*
 * Shows one explanatory bubble for a line and takes it away again. A press opens it through
 * Explain or closes it if it is there; a press elsewhere, a move of the button or disabling also
 * ends in Close. All of them share the bubble field, and null means closed.
 */
using System.Numerics;
using Pemko.Game.Localisation;
using Pemko.Game.Shell;

namespace Pemko.Game.Parents;

/// <summary>Explains a line in a bubble above it, until the next press or until the line moves.</summary>
public sealed class InfoButton : AnswersButton
{
    const float Gap = 30, FromEdge = 12;

    SceneObject? bubble;
    Vector2 place;

    public string txtID { get; set; } = "";

    protected override void OnEnabled()
    {
        base.OnEnabled();
        World.Pointers.Pressing.Hear(Close);
    }

    protected override void OnFrame()
    {
        if (bubble.Exists() && place != Object.CanvasMiddle) Close(null);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Close(null);
    }

    protected override void Press()
    {
        if (bubble.Exists()) Close(null);
        else this.AnswerPress(Object, Explain, after: .1f, rest: .3f);
    }

    void Explain()
    {
        place = Object.CanvasMiddle;
        bubble = World.Templates.Create("Prefabs/Parents/Bubble", Object.GetInParents<Layer>()?.Object);
        bubble.Find("Text")?.Get<Label>()?.setTextWithID(txtID);
        // Keeps the bubble 12 inside both edges, with zero as the middle. On a canvas 800 wide a
        // bubble of 300 has room 238, so a button at 300 puts it at 238 and the tail moves 62
        // right to keep pointing at the button. A bubble wider than the canvas less 24 makes
        // Math.Clamp throw.
        float room = (World.View.CanvasSize.X - bubble.Size.X) / 2 - FromEdge, x = Math.Clamp(place.X, -room, room);
        bubble.CanvasPosition = new(x, place.Y + Gap);
        bubble.Need("Tail").AnchoredPosition += new Vector2(place.X - x, 0);
        bubble.Scale = new(.8f);
        bubble.AnimateScale(1, .2f).Ease(Ease.BackOut);
    }

    /// <summary>A press on the button itself is answered when the finger lifts.</summary>
    void Close(PointerData? pointer)
    {
        // Closing here would let Press find no bubble and open it again. A null pointer passes
        // this test and closes.
        if (pointer?.Hit?.GetInParents<InfoButton>() == this) return;
        if (bubble.Exists()) bubble.Destroy();
        bubble = null;
    }
}
