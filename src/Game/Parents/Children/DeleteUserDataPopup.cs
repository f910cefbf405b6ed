using Pemko.Game.Family;
using Pemko.Game.Localisation;
using Pemko.Game.Shell;

namespace Pemko.Game.Parents.Children;

/// <summary>Asks once more before everything that a child has collected is gone.</summary>
public sealed class DeleteUserDataPopup : Component
{
    /// <summary>In many languages the question begins with the name, and a text runs as its first letter does.</summary>
    const char RunsAsTheSentence = '\u200e';

    string child = "";

    public Label? ObjText { get; set; }

    public void OnYesBtnClick(SceneObject button) => this.AnswerPress(button, Delete);

    protected override void OnStarted()
    {
        child = AddEditUserPopUp.Instance?.selectChild?.Child ?? "";
        ObjText?.setFormattedTextWithID("txtDeleteProfileConfirm", new("###", RunsAsTheSentence + ChildName.Shown(child)));
    }

    void Delete()
    {
        var family = MultiUserController.Instance;
        if (child != "" && family.CheckUsersCount() > 1) family.OnDeleteXml(child);
        StackManager.Instance.CloseScreenOf(Object);
    }
}
