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

    /// <summary>The template of the one whose turn it is, below "Prefabs/UIScreens". None: there is none.</summary>
    public static string? Next => Turn().Template;

    /// <summary>The next call gives the one after it.</summary>
    public static string? TakeNext()
    {
        var (template, next) = Turn();
        if (template != null) World.Current.Preferences.SetInt(Place, next);
        return template;
    }

    static (string? Template, int Next) Turn()
    {
        int place = World.Current.Preferences.GetInt(Place);
        foreach (var _ in turns)
        {
            var turn = turns[place >= 0 && place < turns.Length ? place : 0];
            if (StackManager.IsBuilt(turn.Template)) return turn;
            place = turn.Next;
        }
        return default;
    }
}
