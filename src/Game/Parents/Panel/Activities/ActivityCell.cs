using Pemko.Game.ModeHost;

namespace Pemko.Game.Parents.Panel.Activities;

/// <summary>An activity on a page for parents: its picture and its name. Its object is called by the activity's number.</summary>
public sealed class ActivityCell : Component
{
    public Picture Icon { get; set; } = null!;
    public Label Name { get; set; } = null!;

    public static SceneObject Make(string template, ModeRow mode, SceneObject list)
    {
        var made = World.Current.Templates.Create(template, list);
        made.Name = $"{mode.Id}";
        var cell = made.Need<ActivityCell>();
        (cell.Icon.Sprite, cell.Name.Text) = (mode.Icon, mode.Name);
        return made;
    }
}
