using Pemko.Game.Catalogue;
using Pemko.Game.Shell;

namespace Pemko.Game.ModeHost;

/// <summary>For those who make activities: two switches in the strip that leafs through the languages. A switch is on while its mark shows.</summary>
public sealed partial class ActivityView
{
    /// <summary>On: activities come in random order. Off: in the order of the list.</summary>
    public void OnModeSequnceButtonClicked(SceneObject Obj)
    {
        bool byChance = Obj.Active = !Obj.Active;
        World.Preferences.SetInt("ModeSequnce", byChance ? 0 : 1);
        if (!byChance) GameUIController.Instance.modeId = 0;
    }

    /// <summary>On: letters come in random order.</summary>
    public void OnAlphabetButtonclick(SceneObject Obj)
    {
        bool byChance = Obj.Active = !Obj.Active;
        World.Preferences.SetInt("alphabetrandom", byChance ? 1 : 0);
        World.Preferences.SetInt("alphabetsequnce", byChance ? 0 : 1);
        if (byChance) CSVDataReader.Instance.ShuffleLetters(Row.Id);
    }
}
