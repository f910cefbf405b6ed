using Pemko.Game.Catalogue;
using Pemko.Game.Family;
using Pemko.Game.ModeHost;
using Pemko.Game.Play;

namespace Pemko.Game.Parents.Panel.Activities;

/// <summary>What the child who plays now is offered.</summary>
static class OfferedActivities
{
    /// <summary>All that could be played here: their boards and pictures have arrived, and letters are taught in this language.</summary>
    public static IEnumerable<ModeRow> All => ModeTable.Offered.Where(mode =>
        mode.IsThere && CSVDataReader.Instance.isimagebundledownloaded(mode.Id) && (CSVDataReader.TeachesLetters || !mode.Has(ModeTraits.TeachesLetters)));

    /// <summary>What parents chose counts more than what new children usually begin with.</summary>
    public static void Switch(IReadOnlyList<int> modes, bool on)
    {
        if (modes.Count == 0) return;
        using var together = World.Current.Storage.Together();
        foreach (int mode in modes) FamilySwitch.Activity(mode).IsOn = on;
        MultiUserController.Instance.TellOfModes();
        CSVDataReader.Instance.AddEnableModeIdInlist(false);
        GameplayUI.Instance?.Get<NextMode>()?.EndWelcome();
    }
}
