using Pemko.Game.Catalogue;

namespace Pemko.Game.ModeHost;

public sealed partial class ActivityModel
{
    const int RowLength = 6;

    /// <summary>Six numbers or letters in a row, for the child to find the missing ones. After Z comes A.</summary>
    public List<string> GetModeAlphabetAndNumberValue(bool isNumeric)
    {
        var first = Catalogue.GetAlphabetAndNumberId_new(8, isNumeric).Trim();
        if (isNumeric) return Catalogue.numberList.Contains(first, NameComparer.Instance) ? NumbersFrom(int.Parse(first)) : [];
        var letters = Catalogue.alphabetList;
        int start = letters.FindIndex(letter => NameComparer.IsSame(letter, first));
        if (start < 0) return [];
        bool capitals = World.Random.Next(2) == 1 || World.Preferences.GetInt("IsFirstTime_Mode8") == 0;
        World.Preferences.SetInt("IsFirstTime_Mode8", 1);
        return [.. Enumerable.Range(start, RowLength).Select(i => letters[i % letters.Count]).Select(letter => capitals ? letter.ToUpperInvariant() : letter.ToLowerInvariant())];
    }

    static List<string> NumbersFrom(int first) => [.. Enumerable.Range(first, RowLength).Select(number => number.ToString())];
}
