namespace Pemko.Game.Shell;

/// <summary>What the shell wants to know of a screen. It stands on the top object of the screen's template; an ordinary popup needs none.</summary>
public sealed class ScreenTraits : Component
{
    static readonly ScreenTraits ordinary = new();

    /// <summary>An activity or a reward: it lies inside the frame of play, which also leads back from it.</summary>
    public bool IsPlay { get; set; }

    /// <summary>A reward of play. Nobody leaves it by the back key.</summary>
    public bool IsReward { get; set; }

    /// <summary>Only its buttons lead out.</summary>
    public bool IgnoresBackKey { get; set; }

    /// <summary>Scrolls sideways and chooses the canvas height itself, also while popups lie over it.</summary>
    public bool HasOwnHeight { get; set; }

    /// <summary>Shows a family around: opening it is not told, and while it is in front the back key has no effect.</summary>
    public bool IsFirstHelp { get; set; }

    /// <summary>The game may speak another language when it has closed, so its closing is told with the status false.</summary>
    public bool IsLanguageChoice { get; set; }

    /// <summary>Closes by itself when the network is back.</summary>
    public bool IsAboutNetwork { get; set; }

    /// <summary>For grown-ups: the highlight frame of the keys takes its calm colour.</summary>
    public bool IsCalm { get; set; }

    /// <summary>Children may look around here: before anything opens outside the game, the gate asks for a grown-up.</summary>
    public bool IsOpenToChildren { get; set; }

    public static ScreenTraits Of(SceneObject? screen) => screen?.Get<ScreenTraits>() ?? ordinary;
}
