using Pemko.Game.Family;
using Pemko.Game.Shell;

namespace Pemko.Game.Parents.Children;

/// <summary>Asks for the name of a child, which nobody else in the family may have.</summary>
public abstract class NamePopup : Component
{
    public TextField nameField { get; set; } = null!;

    public Button btn_Confirm { get; set; } = null!;

    /// <summary>What may be typed, and for a moment that the name is taken.</summary>
    public SceneObject? Rule { get; set; }
    public SceneObject? AlreadyAddText { get; set; }

    protected static MultiUserController Family => MultiUserController.Instance;

    protected string Name => ChildName.Clean(nameField.Text);

    protected abstract bool IsTaken { get; }

    protected abstract void Accept();

    protected virtual void OnTaken() { }

    /// <summary>
    /// The enter key has ended the writing: it goes on when there is no name yet, or when the last press still rests. Who presses the button has left the field.
    /// </summary>
    public void OnADDBtnClick()
    {
        if ((Name == "" || !this.AnswerPress(btn_Confirm.Object, Confirm, rest: IsTaken ? .5f : 1)) && nameField.IsSelected) nameField.Submit();
    }

    protected override void OnEnabled()
    {
        nameField.MaxLength = ChildName.Longest;
        nameField.Accepts = sign => ChildName.Accepts(sign) && World.Fonts.Draws(sign);
        nameField.Changed += OnStartField;
        nameField.Entered += OnADDBtnClick;
        World.Pointers.Pressing.Hear(HandlePress);
        OnStartField(nameField.Text);
    }

    /// <summary>Who opens this page wants to type: the field needs no press first.</summary>
    protected override void OnStarted() => nameField.Select();

    protected override void OnDisabled()
    {
        nameField.Changed -= OnStartField;
        nameField.Entered -= OnADDBtnClick;
    }

    /// <summary>The pale button leads back to the name that is missing.</summary>
    void HandlePress(PointerData pointer)
    {
        if (!btn_Confirm.Interactable && pointer.Hit?.GetInParents<Button>() == btn_Confirm) nameField.Select();
    }

    void OnStartField(string text) => btn_Confirm.Interactable = Name != "";

    void Confirm()
    {
        if (IsTaken) StartRoutine(Refuse());
        else
        {
            Family.IsNamed = true;
            Accept();
            StackManager.Instance.CloseScreenOf(Object);
        }
    }

    /// <summary>The next name can be typed at once, also when the enter key had ended the writing.</summary>
    IEnumerator<Wait> Refuse()
    {
        OnTaken();
        nameField.Select();
        nameField.Submit();
        ShowRefusal(true);
        yield return Wait.Seconds(1);
        ShowRefusal(false);
    }

    void ShowRefusal(bool refused)
    {
        if (AlreadyAddText.Exists()) AlreadyAddText.Active = refused;
        if (Rule.Exists()) Rule.Active = !refused;
    }
}
