using Pemko.Game.Family;

namespace Pemko.Game.Parents.Children;

/// <summary>Another name for a child, who keeps all that belongs to it.</summary>
public sealed class EditUserDetails : NamePopup
{
    ChildRow? row;
    string before = "";

    /// <summary>The child's own name counts, too, when only its letters change their size.</summary>
    protected override bool IsTaken => Name != before.Trim() && Family.IsStudentAddAlready(Name);

    protected override void Accept()
    {
        if (Name == before.Trim() || row == null) return;
        row.Object.Name = Name;
        Family.OnEditUserDetails(Name, before);
    }

    protected override void OnStarted()
    {
        row = AddEditUserPopUp.Instance?.selectChild;
        before = row?.Child ?? Family.CurrentActiveChildName;
        nameField.Text = before == MultiUserController.DefaultChildName ? "" : before;
        base.OnStarted();
    }
}
