using System.Numerics;
using Pemko.Engine.Drawing;
using Pemko.Engine.Layout;
using Pemko.Engine.Scene;
using Pemko.Engine.Text;

namespace Pemko.Engine.Controls;

/// <summary>What a text field shows of a text that is longer than itself.</summary>
public sealed partial class TextField
{
    const float WheelStep = 60, CaretRoom = 4;

    public void OnWheel(Vector2 notches)
    {
        if (Label.Exists() && HasLines) Slide(Label.Object, new(0, -notches.Y * WheelStep));
    }

    void Show()
    {
        if (Placeholder.Exists()) Placeholder.Active = Text == "" && composed == "";
        if (Frame.Exists()) Frame.Active = IsEditing;
        if (!Label.Exists()) return;
        int at = Math.Min(edited.Place, edited.Text.Length);
        Label.Text = edited.Text.Insert(at, composed);
        Align(Label);
        if (Placeholder?.Get<Label>() is { } hint) Align(hint);
        if (!IsRunning) return;
        if (Label.Object.Parent?.Get<Mask>() != null) ShowPlace(at + composed.Length);
        if (!Cursor.Exists()) return;
        Cursor.Label = Label;
        Cursor.Object.Active = IsEditing;
        Cursor.Show(at + composed.Length, (Math.Min(edited.Place, edited.Anchor), Math.Max(edited.Place, edited.Anchor)), (at, at + composed.Length));
        if (IsEditing) TellWhere(at);
    }

    /// <summary>Each line begins at the side where one begins to read.</summary>
    void Align(Label text) => text.Alignment = (Alignment)((int)text.Alignment / 3 * 3 + (IsRightToLeft ? 2 : 0));

    /// <summary>Gives the text the room it needs and brings the place to write at into view.</summary>
    void ShowPlace(int place)
    {
        var text = Label!.Object;
        var view = text.Parent!.Size;
        var needed = Label.Measure(HasLines ? view.X : 0);
        text.Size = HasLines ? new(view.X, MathF.Max(view.Y, needed.Y)) : new(MathF.Max(view.X, needed.X + 2 * CaretRoom), view.Y);
        Slide(text, Vector2.Zero);
        var caret = Label.CaretAreaAt(place);
        var corner = UpperLeftOf(text);
        float left = corner.X + caret.Left, top = corner.Y + caret.Top, foot = corner.Y + caret.Bottom;
        Slide(text, new(Way(left - CaretRoom, left + CaretRoom, view.X), -Way(top, foot, view.Y)));
    }

    /// <summary>How far a stretch must go to lie between 0 and an end.</summary>
    static float Way(float from, float to, float end) => from < 0 ? -from : to > end ? end - to : 0;

    /// <summary>Never so far that a gap opens beside the text.</summary>
    static void Slide(SceneObject text, Vector2 way)
    {
        var (corner, spare) = (UpperLeftOf(text), text.Size - text.Parent!.Size);
        float x = Math.Clamp(corner.X + way.X, -MathF.Max(0, spare.X), 0), y = Math.Clamp(corner.Y - way.Y, -MathF.Max(0, spare.Y), 0);
        text.AnchoredPosition += new Vector2(x - corner.X, corner.Y - y);
    }

    /// <summary>Of the text, seen from that of its view, downwards.</summary>
    static Vector2 UpperLeftOf(SceneObject text)
    {
        var lowerLeft = text.LocalPosition + text.LowerLeft - text.Parent!.LowerLeft;
        return new(lowerLeft.X, text.Parent.Size.Y - lowerLeft.Y - text.Size.Y);
    }

    void TellWhere(int place)
    {
        var (caret, text) = (Label!.CaretAreaAt(place), Label.Object);
        var upper = new Vector2(caret.Left, text.Size.Y - caret.Top) + text.LowerLeft;
        var lower = new Vector2(caret.Right, text.Size.Y - caret.Bottom) + text.LowerLeft;
        var from = World.View.CanvasToScreen(Vector2.Transform(upper, text.ToCanvas));
        World.Device.ShowWritingPlace(from, World.View.CanvasToScreen(Vector2.Transform(lower, text.ToCanvas)) - from);
    }
}
