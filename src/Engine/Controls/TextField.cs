using System.Numerics;
using Pemko.Engine.Input;
using Pemko.Engine.Scene;
using Pemko.Engine.Text;

namespace Pemko.Engine.Controls;

/// <summary>
/// One line that can be typed into while it is selected. Editing ends with the enter key or with a press elsewhere, and is told before that press reaches
/// anything, so a send button finds the whole text.
/// </summary>
public sealed class TextField : Selectable, IPointerClick
{
    const double BlinkSeconds = .5;

    readonly EditedText edited = new();
    double shownSince;

    public Label? Label { get; set; }

    /// <summary>Shown while nothing is typed.</summary>
    public SceneObject? Placeholder { get; set; }

    /// <summary>A thin upright picture on the label's object; it blinks where the next letter will stand.</summary>
    public SceneObject? Caret { get; set; }

    /// <summary>A picture on the label's object that is stretched behind the marked letters.</summary>
    public SceneObject? Marking { get; set; }

    /// <summary>0: as long as one likes.</summary>
    public int MaxLength { get; set; }

    /// <summary>Asked for each typed character; the others are dropped.</summary>
    public Func<char, bool>? Accepts { get; set; }

    public bool IsEditing
    {
        get;
        private set
        {
            field = value;
            World.Device.TakesText = value;
        }
    }

    /// <summary>Told with the new text, whoever changed it.</summary>
    public event Action<string>? Changed;

    /// <summary>Told with the text at the end of editing.</summary>
    public event Action<string>? Ended;

    public string Text
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (edited.Text != value) edited.Set(value);
            Show();
            if (IsCreated) Changed?.Invoke(value);
        }
    } = "";

    public override void OnPointerDown(PointerData pointer)
    {
        base.OnPointerDown(pointer);
        if (!Interactable || !Label.Exists()) return;
        edited.MoveTo(PlaceAt(Label.Object.FromCanvas(pointer.CanvasPosition).X), marks: false);
        Show();
    }

    public void OnPointerClick(PointerData pointer)
    {
        if (Interactable) Begin();
    }

    private protected override void OnSubmit() => Begin();

    private protected override void OnSelected(bool selected)
    {
        if (selected) Begin();
        else Finish();
    }

    internal override bool Types(in InputEvent input)
    {
        if (!IsEditing) return false;
        if (input.Kind == InputKind.Text) Write(input.Text);
        else if (input.Key == Key.Enter) Finish();
        else if (!Edit(input.Key)) return false;
        Text = edited.Text;
        Show();
        return true;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        edited.Set(Text);
        Show();
    }

    protected override void OnFrame()
    {
        if (IsEditing && Caret.Exists()) Caret.Active = (World.Clock.RealNow - shownSince) % (2 * BlinkSeconds) < BlinkSeconds;
    }

    void Begin()
    {
        if (!IsEditing && IsUsable) IsEditing = true;
        Show();
    }

    void Finish()
    {
        if (!IsEditing) return;
        IsEditing = false;
        Show();
        Ended?.Invoke(Text);
    }

    void Write(string typed)
    {
        if (Accepts != null) typed = string.Concat(typed.Where(Accepts));
        typed = string.Concat(typed.Where(c => !char.IsControl(c)));
        int room = MaxLength > 0 ? Math.Max(0, MaxLength - edited.Text.Length + edited.MarkedLength) : int.MaxValue;
        if (typed.Length <= room) edited.Write(typed);
    }

    bool Edit(Key key)
    {
        var keys = World.Keyboard;
        bool marks = keys.IsHeld(Key.Shift);
        switch (key)
        {
            case Key.Left: edited.Step(IsRightToLeft, marks); break;
            case Key.Right: edited.Step(!IsRightToLeft, marks); break;
            case Key.Home: edited.MoveTo(0, marks); break;
            case Key.End: edited.MoveTo(edited.Text.Length, marks); break;
            case Key.Backspace: edited.Delete(forward: false); break;
            case Key.Delete: edited.Delete(forward: true); break;
            case Key.A when keys.IsHeld(Key.Control): edited.MarkAll(); break;
            default: return false;
        }
        return true;
    }

    bool IsRightToLeft => Text != "" && Label.Exists() && Label.CaretAt(Text.Length).X < Label.CaretAt(0).X;

    int PlaceAt(float x) => edited.Places().MinBy(place => MathF.Abs(Label!.CaretAt(place).X - x));

    void Show()
    {
        if (Placeholder.Exists()) Placeholder.Active = Text == "";
        if (!Label.Exists()) return;
        Label.Text = Text;
        if (!IsRunning) return;
        shownSince = World.Clock.RealNow;
        if (Caret.Exists()) ShowCaret(Caret, Label);
        if (Marking.Exists()) ShowMarking(Marking, Label);
    }

    void ShowCaret(SceneObject caret, Label label)
    {
        caret.Active = IsEditing;
        caret.LocalPosition = new(label.CaretAt(edited.Place).X, caret.LocalPosition.Y);
    }

    void ShowMarking(SceneObject marking, Label label)
    {
        marking.Active = IsEditing && edited.MarkedLength > 0;
        float from = label.CaretAt(edited.Place).X, to = label.CaretAt(edited.Anchor).X;
        marking.Size = new(MathF.Abs(to - from), marking.Size.Y);
        marking.LocalPosition = new Vector2(MathF.Min(from, to) + marking.Pivot.X * marking.Size.X, marking.LocalPosition.Y);
    }
}
