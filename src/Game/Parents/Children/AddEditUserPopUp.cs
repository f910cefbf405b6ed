using Pemko.Game.Family;
using Pemko.Game.Shell;

namespace Pemko.Game.Parents.Children;

/// <summary>The children of the family: who plays, and the ways to add, rename and delete one.</summary>
public sealed class AddEditUserPopUp : LiveInstance<AddEditUserPopUp>
{
    /// <summary>More names than this are no family.</summary>
    const int Most = 20;

    /// <summary>Holds the rows.</summary>
    public SceneObject OptionSelection { get; set; } = null!;

    public SceneObject? Addbtn { get; set; }

    /// <summary>Points at the pencil of the first child until it has a name: what was won before is its own.</summary>
    public SceneObject? HintImage { get; set; }

    /// <summary>Whose pencil or bin was pressed.</summary>
    public ChildRow? selectChild { get; private set; }

    static MultiUserController Family => MultiUserController.Instance;

    IEnumerable<ChildRow> Rows => OptionSelection.GetInChildren<ChildRow>().Where(row => !row.Object.IsLeaving);

    public void OnAddBtnClick(SceneObject button)
    {
        if (!this.AnswerPress(button, () => StackManager.Instance.SpawnUIScreen("AddUserDetails"))) return;
        World.Preferences.SetInt("DoesAddBtnClickedOnce", 1);
        DestroyHelp();
    }

    public void DestroyHelp()
    {
        if (HintImage.Exists()) HintImage.Active = false;
    }

    protected override void OnEnabled() => MultiUserController.onCurrentChildChange.Hear(ShowFamily);

    protected override void OnStarted()
    {
        if (HintImage.Exists()) HintImage.Active = !Family.IsNamed;
        ShowFamily();
    }

    /// <summary>Who plays stands on top when the page opens, and so does who is new. Otherwise everybody keeps their place.</summary>
    void ShowFamily()
    {
        var names = Family.LoadCreatedUserDataFromAddUser();
        foreach (var row in Rows.Where(row => !names.Contains(row.Child)).ToArray()) row.Object.Destroy();
        var known = Rows.Select(row => row.Child).ToHashSet();
        var newcomers = names.Where(name => !known.Contains(name)).Reverse().OrderBy(name => name == Family.CurrentActiveChildName).ToList();
        foreach (var name in newcomers) MakeRow(name);
        if (newcomers.Count > 0) OptionSelection.GetInParents<ScrollView>()!.VerticalPosition = 1;
        foreach (var row in Rows) row.Show(row.Child, isLast: names.Count == 1);
        if (Addbtn.Exists()) Addbtn.Active = names.Count < Most;
    }

    void MakeRow(string name)
    {
        var made = World.Templates.Create("Prefabs/Parents/ChildRow", OptionSelection);
        made.Name = name;
        made.MakeFirst();
        var row = made.Need<ChildRow>();
        row.Toggle.Switched += on => Choose(row, on);
        made.Need("btn_EditStudentName").Need<Button>().Clicked += () => Open("EditUserDetails", row, "btn_EditStudentName");
        row.btn_DeleteStudent.Clicked += () => Open("DeleteUserFromGame", row, "btn_DeleteStudent");
    }

    void Open(string screen, ChildRow row, string button) => this.AnswerPress(row.Object.Need(button), () =>
    {
        selectChild = row;
        DestroyHelp();
        StackManager.Instance.SpawnUIScreen(screen);
    });

    /// <summary>Somebody always plays: who does can't be switched off.</summary>
    void Choose(ChildRow row, bool on)
    {
        AudioManager.Instance.PlayButtonClickSound();
        if (on) Family.SetCurrentActiveChild(row.Child, true);
        else ShowFamily();
    }
}
