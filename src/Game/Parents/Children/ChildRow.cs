using Pemko.Game.Family;

namespace Pemko.Game.Parents.Children;

/// <summary>A child on the parents' list. Its object is called like the child.</summary>
public sealed class ChildRow : Component
{
    static readonly Color playing = Color.Parse("#3d8fb5"), waiting = Color.Parse("#2f4858");

    public Toggle Toggle { get; set; } = null!;
    public Label Text { get; set; } = null!;

    /// <summary>Says that this one plays now.</summary>
    public SceneObject? Playing { get; set; }

    public Button btn_DeleteStudent { get; set; } = null!;

    public string Child => Object.Name;

    public void Show(string child, bool isLast)
    {
        bool plays = child == MultiUserController.Instance.CurrentActiveChildName;
        Object.Name = child;
        (Text.Text, Text.Tint) = (ChildName.Shown(child), plays ? playing : waiting);
        if (Playing.Exists()) Playing.Active = plays;
        Toggle.IsOn = plays;
        btn_DeleteStudent.Interactable = !isLast;
        Object.Need<ChildFace>().Show(child);
    }
}
