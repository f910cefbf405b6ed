namespace Pemko.Game.Parents.Children;

/// <summary>A new child, who plays from now on.</summary>
public sealed class AddUserPopupScript : NamePopup
{
    protected override bool IsTaken => Family.IsStudentAddAlready(Name);

    protected override void Accept()
    {
        Family.iSAddChildFromSet = true;
        Family.OnAddNewUser(Name, true);
    }

    protected override void OnTaken() => nameField.Text = "";
}
