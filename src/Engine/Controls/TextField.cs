using System.Text;
using Pemko.Engine.Input;
using Pemko.Engine.Scene;
using Pemko.Engine.Text;

namespace Pemko.Engine.Controls;

/// <summary>
/// A text that can be written while the field is selected. Writing ends with the enter key or with a press elsewhere, and is told before that press reaches
/// anything, so a send button finds the whole text.
/// </summary>
public sealed partial class TextField : Selectable, IPointerClick, IDrag, IWheel
{
    readonly EditedText edited = new();
    string composed = "";
    bool waits;

    /// <summary>Lies alone in an object with a mask; it grows with its text and slides so that the place to write at can be seen.</summary>
    public Label? Label { get; set; }

    /// <summary>Stretched over the label's object.</summary>
    public TextCursor? Cursor { get; set; }

    /// <summary>Shown while nothing is typed.</summary>
    public SceneObject? Placeholder { get; set; }

    /// <summary>Shown while somebody writes.</summary>
    public SceneObject? Frame { get; set; }

    /// <summary>For letters: the enter key begins a new line, and the arrows go up and down in the text.</summary>
    public bool HasLines { get; set; }

    /// <summary>0: as long as one likes.</summary>
    public int MaxLength { get; set; }

    /// <summary>Asked for each typed sign; the others are dropped.</summary>
    public Func<Rune, bool>? Accepts { get; set; }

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

    /// <summary>Told with the text at the end of writing.</summary>
    public event Action<string>? Ended;

    /// <summary>The enter key ended it: whoever wrote is done and wants to go on.</summary>
    public event Action? Entered;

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

    private protected override void OnSubmit() => Begin();

    private protected override void OnSelected(bool selected)
    {
        if (selected) Begin();
        else Finish();
    }

    internal override bool Types(in InputEvent input)
    {
        if (!IsEditing) return false;
        if (input.Kind == InputKind.Composition) Compose(input.Text);
        else if (input.Kind == InputKind.Text) Write(input.Text);
        else if (input.Key == Key.Enter && !HasLines)
        {
            if (!input.Repeat) Enter();         // held down since a button opened this field
        }
        else if (composed == "" && !Edit(input.Key)) return false;
        Text = edited.Text;
        Show();
        return true;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (Label.Exists()) Label.AsTyped = true;
        edited.Set(Text);
        Show();
    }

    /// <summary>A field that was selected while its popup still slid in begins as soon as it is in view.</summary>
    protected override void OnFrame()
    {
        if (waits) Begin();
    }

    protected override void OnResized() => Show();

    protected override void OnFocus(bool focused)
    {
        if (!focused) KeepComposed();
    }

    void Begin()
    {
        waits = !IsEditing && !IsUsable;
        if (!IsEditing && !waits) IsEditing = true;
        Show();
    }

    void Finish()
    {
        waits = false;
        if (!IsEditing) return;
        KeepComposed();
        IsEditing = false;
        Show();
        Ended?.Invoke(Text);
    }

    /// <summary>What an input method hasn't settled yet counts as it stands in the field.</summary>
    void KeepComposed()
    {
        if (composed == "") return;
        Write(composed);
        Text = edited.Text;
    }

    void Enter()
    {
        Finish();
        Entered?.Invoke();
    }

    void Compose(string text)
    {
        if (text != "" && edited.MarkedLength > 0) edited.Write("");
        composed = text;
    }

    void Write(string typed)
    {
        composed = "";
        typed = typed.ReplaceLineEndings("\n");
        if (!HasLines) typed = typed.Replace('\n', ' ');
        typed = string.Concat(typed.EnumerateRunes().Where(sign => (sign.Value == '\n' || !Rune.IsControl(sign)) && Accepts?.Invoke(sign) != false));
        edited.Write(typed, MaxLength > 0 ? MaxLength : int.MaxValue);
    }
}
