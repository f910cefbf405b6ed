namespace Pemko.Game.Shell;

/// <summary>Marks a screen that lies in the scene from the start, mostly hidden. Its name is its screen name.</summary>
public sealed class PrespawedScreen : Component
{
    /// <summary>A full screen hides the one below it when it opens; an overlay does not.</summary>
    public bool isScreen { get; set; } = true;

    public SceneObject screenObject => Object;

    public string screenName => Object.Name;
}
