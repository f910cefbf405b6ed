/*
 * Ties a toggle to the look of one activity: whoever fills the list calls Show once, and from then
 * on Follow repaints the tile and the name at each change.
 */
namespace Pemko.Game.Parents.Panel.Activities;

/// <summary>An activity that parents can switch off; it looks paler then.</summary>
public sealed class ActivitySwitch : Component
{
    const float Pale = .5f;

    static readonly Color on = Color.Parse("#2f4858"), off = Color.Parse("#5f7c8c");

    public Toggle Toggle { get; set; } = null!;
    public Label Name { get; set; } = null!;

    /// <summary>Holds the picture.</summary>
    public Group Tile { get; set; } = null!;

    public SceneObject NewTag { get; set; } = null!;

    public int Mode { get; private set; }

    public void Show(int mode, bool isOn, bool isNew)
    {
        Mode = mode;
        Toggle.IsOn = isOn;
        NewTag.Active = isNew;
        // Called directly, since Changed is heard only while this component is enabled and the
        // look must fit before that, too.
        Follow(isOn);
    }

    protected override void OnEnabled() => Toggle.Changed += Follow;

    protected override void OnDisabled() => Toggle.Changed -= Follow;

    void Follow(bool isOn) => (Tile.Opacity, Name.Tint) = isOn ? (1, on) : (Pale, off);
}
