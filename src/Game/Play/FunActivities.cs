namespace Pemko.Game.Play;

/// <summary>Balloons, fireworks and pop-it boards take turns.</summary>
public static class FunActivities
{
    const string Place = "funmodeindex";

    /// <summary>Stored places from older versions lead to the same things.</summary>
    static readonly (string Template, int Next)[] turns =
    [
        ("RegularBalloonMainPanel", 1), ("FireWorkMode", 2), ("SmileyBalloonMainPanel", 4), ("AnimalBalloonMainPanel", 6), ("AnimalBalloonMainPanel", 6),
        ("FunMode/Main-Board", 0), ("FunMode/Main-Board", 0),
    ];

    /// <summary>The template of the one whose turn it is, below "Prefabs/UIScreens".</summary>
    public static string Next => Turn().Template;

    /// <summary>The next call gives the one after it.</summary>
    public static string TakeNext()
    {
        var (template, next) = Turn();
        World.Current.Preferences.SetInt(Place, next);
        return template;
    }

    static (string Template, int Next) Turn()
    {
        int place = World.Current.Preferences.GetInt(Place);
        return turns[place >= 0 && place < turns.Length ? place : 0];
    }
}
