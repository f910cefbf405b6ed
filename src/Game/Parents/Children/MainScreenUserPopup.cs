using System.Numerics;
using Pemko.Game.Family;
using Pemko.Game.Localisation;
using Pemko.Game.Parents.Gate;
using Pemko.Game.Shell;

namespace Pemko.Game.Parents.Children;

/// <summary>
/// The home screen's badge: whose things these are, and who else could play. It shows as soon as parents have named several children. Choosing another child is
/// for grown-ups, so it leads through their gate.
/// </summary>
public sealed class MainScreenUserPopup : Component
{
    const float MostHeight = 312, Room = 99;           // half a row at its end tells that there are more

    /// <summary>On the right, where languages that run to the left have it, a friend looks over the roof beside it.</summary>
    const float SmallScale = .78f;

    /// <summary>Who plays now comes first.</summary>
    List<string> userName = [];

    public SceneObject UserNameLogo { get; set; } = null!;
    public DropDown DropDownBtn { get; set; } = null!;

    /// <summary>Dims the home screen behind the open list.</summary>
    public SceneObject Img_BlackBG { get; set; } = null!;

    /// <summary>Makes room while the badge shows.</summary>
    public SceneObject? Below { get; set; }

    static MultiUserController Family => MultiUserController.Instance;

    public void LoadUserName()
    {
        var now = Family.CurrentActiveChildName;
        userName = [now, .. Family.LoadCreatedUserDataFromAddUser().Where(name => name != now)];
        (DropDownBtn.Options, DropDownBtn.Value) = ([.. userName.Select(ChildName.Shown)], 0);
        DropDownBtn.Object.Need<ChildFace>().Show(now);
        bool shows = userName.Count > 1 && Family.IsNamed;
        if (shows != UserNameLogo.Active && Below.Exists()) Below.AnchoredPosition -= new Vector2(0, shows ? Room : -Room);
        UserNameLogo.Active = shows;
        Object.Scale = new(ArabicLanguageController.Instance.IsArabicLanguage ? SmallScale : 1);
    }

    protected override void OnEnabled()
    {
        MultiUserController.onCurrentChildChange.Hear(LoadUserName);
        LocaleManager.OnLocaleChangedEvent.Hear(OnLocaleChanged);
        DropDownBtn.Opened += ShowOthers;
        DropDownBtn.Closed += Lighten;
        DropDownBtn.Changed += Choose;
        LoadUserName();
    }

    protected override void OnDisabled()
    {
        DropDownBtn.Close();            // while it is still heard that it does
        DropDownBtn.Opened -= ShowOthers;
        DropDownBtn.Closed -= Lighten;
        DropDownBtn.Changed -= Choose;
    }

    void OnLocaleChanged(Locale language) => LoadUserName();

    void ShowOthers()
    {
        AudioManager.Instance.PlayButtonClickSound();
        Img_BlackBG.Active = true;
        CancelCall(TellClosed);
        StackManager.Instance.EventFireForScreenChange(true);
        var list = DropDownBtn.Object.Need(DropDown.ListName);
        var rows = list.GetInChildren<ChildFace>().ToArray();
        foreach (var (row, name) in rows.Zip(userName)) row.Show(name);
        rows[0].Object.Active = false;
        var room = list.Need("Viewport/Content").Need<VerticalLayout>().Padding;
        float frame = list.Size.Y - list.Need("Viewport").Size.Y + room.Top + room.Bottom;
        list.SizeDelta = list.SizeDelta with { Y = Math.Min(MostHeight, frame + rows.Skip(1).Sum(row => row.Object.Size.Y)) };
    }

    void Lighten()
    {
        Img_BlackBG.Active = false;
        CallAfter(.4f, TellClosed);
    }

    void TellClosed() => StackManager.Instance.EventFireForScreenChange(false);

    void Choose(int number)
    {
        if (number == 0) return;
        World.Preferences.SetText("SelectChildName", userName[number]);
        DropDownBtn.Value = 0;
        GateTargets.Ask(NEXTOPEN_PARENTSHARESCREEN.otherScreen);
    }
}
