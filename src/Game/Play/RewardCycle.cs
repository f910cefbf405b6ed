using Pemko.Game.Localisation;
using Pemko.Game.Shell;

namespace Pemko.Game.Play;

/// <summary>
/// After every second activity comes something special: a reward or a fun activity, eighteen in a round. The place in it is remembered from day to day.
/// </summary>
public sealed class RewardCycle : Component
{
    const string Place = "IsSpecialScreen", FunIsNext = "FunActivity", Completed = "CompletedActivityCount";
    const int Last = 17;

    /// <summary>The rewards in the order of this round.</summary>
    public List<string> ScreenName { get; } =
    [
        "CollectGiftScreen", "PemkoSpecialScreen", "PemkoBalloonPopScreen", "StampCollection", "PemkoSpecialScreen",
        "CollectSticker", "PemkoSpecialScreen", "GoodJob", "PemkoSpecialScreen", "FindPemkoGiftScreen",
    ];

    /// <summary>The reward that comes next.</summary>
    public string NextScreenName { get; private set; } = "";

    /// <summary>Activities completed since the last special thing. Who solves one a day gets something special every other day.</summary>
    public int CompletedActivityCount { get => World.Preferences.GetInt(Completed); set => World.Preferences.SetInt(Completed, value); }

    /// <summary>A round that began on another day goes on in a new order, so that each reward has the same chance to come.</summary>
    protected override void OnCreated()
    {
        if (World.Preferences.GetInt(Place) > 0) ScreenName.Shuffle();
    }

    /// <returns>true: an activity is next, perhaps a fun one; false: the reward <see cref="NextScreenName"/></returns>
    public bool isNextStartGamePlay()
    {
        if (CompletedActivityCount < 2) return true;        // more: the child went home before it got what was due
        CompletedActivityCount = 0;
        int place = World.Preferences.GetInt(Place);
        if (place is < 0 or > Last) return true;
        if (place == 0) ScreenName.Shuffle();
        World.Preferences.SetInt(Place, place == Last ? 0 : place + 1);
        bool isFun = place < Last && place % 2 == 1;
        if (isFun) World.Preferences.SetInt(FunIsNext, 1);
        else NextScreenName = RewardAt(place);
        return isFun;
    }

    /// <summary>Whether a fun activity is due; it is due once.</summary>
    internal bool TakeFunActivity()
    {
        bool due = World.Preferences.GetInt(FunIsNext) == 1;
        if (due) World.Preferences.SetInt(FunIsNext, 0);
        return due;
    }

    string RewardAt(int place)
    {
        var name = ScreenName[place == Last ? ^1 : place / 2];
        return name == "PemkoBalloonPopScreen" && !LocaleManager.InEnglish ? "PemkoSpecialScreen" : name;
    }
}
