using Pemko.Game.Shell;

namespace Pemko.Game.Play;

/// <summary>Balloons, fireworks and pop-it boards take turns. One whose template isn't there is passed over.</summary>
public static class FunActivities
{
    const string Place = "funmodeindex";

    /// <summary>Stored places from older versions lead to the same things.</summary>
    static readonly (string Template, int Next)[] turns =
    [
        ("RegularBalloonMainPanel", 1), ("FireWorkMode", 2), ("SmileyBalloonMainPanel", 4), ("AnimalBalloonMainPanel", 6), ("AnimalBalloonMainPanel", 6),
        ("FunMode/Main-Board", 0), ("FunMode/Main-Board", 0),
    ];

    public static bool IsAnyThere => turns.Any(turn => StackManager.IsBuilt(turn.Template));

    /// <summary>The template of the one whose turn it is, below "Prefabs/UIScreens"; the next call gives the next one. None: there is none.</summary>
    public static string? TakeNext()
    {
        int place = World.Current.Preferences.GetInt(Place);
        foreach (var _ in turns)
        {
            var (template, next) = turns[place >= 0 && place < turns.Length ? place : 0];
            place = next;
            if (!StackManager.IsBuilt(template)) continue;
            World.Current.Preferences.SetInt(Place, next);
            return template;
        }
        return null;
    }
}
