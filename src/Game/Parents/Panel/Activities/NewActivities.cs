using Pemko.Game.Packs;

namespace Pemko.Game.Parents.Panel.Activities;

/// <summary>Activities that an update brought wear a mark until parents have seen it once.</summary>
static class NewActivities
{
    /// <summary>Loses its mark only when a child has played it; the activity itself says so.</summary>
    const int UntilPlayed = 46;

    /// <summary>Stored the other way round: 0 hides its mark.</summary>
    const int Reversed = 43;

    /// <summary>The store can open the game by a link that shows an activity once more.</summary>
    static readonly Dictionary<int, string> words = new() { [49] = "chocolateday" };

    static Preferences Stored => World.Current.Preferences;

    /// <summary>Tells whether the mark shows, and takes it for seen.</summary>
    public static bool TakeMark(int mode)
    {
        var (key, hides) = ($"isHideNewTag_{mode}", mode == Reversed ? 0 : 1);
        bool isNew = Stored.Has(key) && Stored.GetInt(key) != hides || TakeWord(mode);
        if (isNew && mode != UntilPlayed) Stored.SetInt(key, hides);
        return isNew;
    }

    static bool TakeWord(int mode)
    {
        if (!words.TryGetValue(mode, out var word) || StoreEventManager.Instance.myEventName != word) return false;
        StoreEventManager.Instance.myEventName = "";
        return true;
    }
}
