namespace Pemko.Game.Shell;

/// <summary>One of several <see cref="Tabs"/>.</summary>
public sealed class Tab : Component
{
    const float FadeSeconds = .15f;

    static readonly Color chosenInk = Color.White;

    Color ink;

    /// <summary>The template of what it shows.</summary>
    public string Page { get; set; } = "";

    /// <summary>The colour of what spreads under a finger on its page.</summary>
    public Color Ring { get; set; } = Color.White;

    /// <summary>Seen while it is chosen.</summary>
    public SceneObject? Chosen { get; set; }

    public Picture? Icon { get; set; }
    public Label? Text { get; set; }

    /// <summary>What it shows, since it was first chosen.</summary>
    public SceneObject? Content { get; private set; }

    protected override void OnCreated()
    {
        ink = Text?.Tint ?? chosenInk;
        if (!World.Resources.Has($"{Page}.scene")) Object.Active = false;
    }

    internal void Show(bool chosen, SceneObject holder)
    {
        if (Chosen.Exists()) Chosen.Active = chosen;
        if (Icon.Exists()) Icon.Silhouette = chosen ? chosenInk : ink;
        if (Text.Exists()) Text.Tint = chosen ? chosenInk : ink;
        if (chosen && !Content.Exists())
        {
            Content = World.Templates.Create(Page, holder);
            Content.GetOrAdd<Group>().Opacity = 0;         // for a moment it is as in languages that run to the right
            Content.AnimateOpacity(1, FadeSeconds);
        }
        if (!Content.Exists()) return;
        Content.Active = chosen;
        Object.Need<Button>().Down = chosen ? Content.GetInChildren<Selectable>().FirstOrDefault() : null;
    }
}
