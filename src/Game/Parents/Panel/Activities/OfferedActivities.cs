using Pemko.Game.Catalogue;
using Pemko.Game.Family;
using Pemko.Game.ModeHost;
using Pemko.Game.Play;

namespace Pemko.Game.Parents.Panel.Activities;

/// <summary>What the child who plays now is offered.</summary>
static class OfferedActivities
{
    static MultiUserController Child => MultiUserController.Instance;

    /// <summary>All that could be played here: their boards and pictures have arrived, and letters are taught in this language.</summary>
    public static IEnumerable<ModeRow> All => ModeTable.Offered.Where(mode =>
        mode.IsThere && CSVDataReader.Instance.isimagebundledownloaded(mode.Id) && (CSVDataReader.TeachesLetters || !mode.Has(ModeTraits.TeachesLetters)));

    public static bool IsOn(int mode) => Child.GetCurrentChildValueInt(Key(mode)) == 0;

    /// <summary>What parents chose counts more than what new children usually begin with.</summary>
    public static void Switch(IReadOnlyList<int> modes, bool on)
    {
        if (modes.Count == 0) return;
        using var together = World.Current.Storage.Together();
        string value = on ? "0" : "1";
        foreach (int mode in modes) Child.SetCurrentChildValue(Key(mode), value, isSaveFile: false, addifnot: !on);
        Child.SetCurrentChildModeValue(Key(modes[^1]), value, isSaveFile: true, addifnot: false, Ismodevalue: false);
        CSVDataReader.Instance.AddEnableModeIdInlist(false);
        GameplayUI.Instance?.Get<NextMode>()?.EndWelcome();
    }

    static string Key(int mode) => $"isMode{mode}";
}
