using System.Numerics;
using Pemko.Engine.Input;
using Pemko.Engine.Scene;
using Pemko.Engine.Text;

namespace Pemko.Engine.Controls;

/// <summary>How keys, fingers and the mouse move through the text.</summary>
public sealed partial class TextField
{
    const double DoubleClickSeconds = .4;

    double clickedAt = double.NegativeInfinity;

    public override void OnPointerDown(PointerData pointer)
    {
        base.OnPointerDown(pointer);
        if (!Interactable || !Label.Exists()) return;
        int place = PlaceAt(pointer);
        bool again = World.Clock.RealNow - clickedAt < DoubleClickSeconds && place == edited.Place;
        clickedAt = World.Clock.RealNow;
        if (again) edited.MarkWord();
        else edited.MoveTo(place, marks: IsEditing && World.Keyboard.IsHeld(Key.Shift));
        Show();
    }

    public void OnPointerClick(PointerData pointer)
    {
        if (Interactable) Begin();
    }

    public void OnBeginDrag(PointerData pointer) { }

    public void OnDrag(PointerData pointer)
    {
        if (!IsEditing) return;
        edited.MoveTo(PlaceAt(pointer), marks: true);
        Show();
    }

    public void OnEndDrag(PointerData pointer) { }

    bool Edit(Key key)
    {
        var keys = World.Keyboard;
        bool marks = keys.IsHeld(Key.Shift), words = keys.IsHeld(Key.Control);
        switch (key)
        {
            case Key.Left: edited.Step(IsRightToLeft, marks, words); break;
            case Key.Right: edited.Step(!IsRightToLeft, marks, words); break;
            case Key.Up when HasLines: MoveLine(-1, marks); break;
            case Key.Down when HasLines: MoveLine(1, marks); break;
            case Key.Home: edited.MoveTo(words ? 0 : EndOfLine(-1), marks); break;
            case Key.End: edited.MoveTo(words ? edited.Text.Length : EndOfLine(1), marks); break;
            case Key.Backspace: edited.Delete(forward: false, words); break;
            case Key.Delete: edited.Delete(forward: true, words); break;
            case Key.Enter: Write("\n"); break;
            case Key.A when words: edited.MarkAll(); break;
            case Key.C when words: Copy(); break;
            case Key.X when words: Copy(); edited.Write(""); break;
            case Key.V when words: Write(World.Device.CopiedText); break;
            default: return false;
        }
        return true;
    }

    /// <summary>Without marked letters the family keeps what it had copied.</summary>
    void Copy()
    {
        if (edited.MarkedLength > 0) World.Device.CopyText(edited.Marked);
    }

    /// <summary>As the text is laid out; while there is none, as the game's language runs.</summary>
    bool IsRightToLeft => Text == "" ? World.Fonts.RunsToLeft : Bidi.IsRightToLeft(Text, World.Fonts.RunsToLeft);

    /// <summary>To the letter above or below; beyond the first and the last line to the end of the text.</summary>
    void MoveLine(int lines, bool marks)
    {
        if (!Label.Exists()) return;
        var now = Label.CaretAreaAt(edited.Place);
        var wanted = new Vector2(now.Left, now.MidY + lines * now.Height);
        edited.MoveTo(wanted.Y < 0 ? 0 : wanted.Y > Label.Object.Size.Y ? edited.Text.Length : PlaceAt(wanted), marks);
    }

    int EndOfLine(int way)
    {
        if (!Label.Exists() || !HasLines) return way < 0 ? 0 : edited.Text.Length;
        float line = Label.CaretAreaAt(edited.Place).MidY;
        var places = edited.Places().Where(place => MathF.Abs(Label.CaretAreaAt(place).MidY - line) < 1);
        return way < 0 ? places.First() : places.Last();
    }

    int PlaceAt(PointerData pointer)
    {
        var label = Label!.Object;
        var point = label.FromCanvas(pointer.CanvasPosition) - label.LowerLeft;
        return PlaceAt(new Vector2(point.X, label.Size.Y - point.Y));
    }

    /// <summary>The nearest line counts first, then the nearest letter in it.</summary>
    int PlaceAt(Vector2 point) => edited.Places().MinBy(place =>
    {
        var caret = Label!.CaretAreaAt(place);
        return (MathF.Abs(caret.MidY - point.Y), MathF.Abs(caret.Left - point.X));
    });
}
