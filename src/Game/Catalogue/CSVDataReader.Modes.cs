using System.Globalization;
using Pemko.Game.Catalogue.Tables;
using Pemko.Game.Family;
using Pemko.Game.Localisation;
using Pemko.Game.ModeHost;
using Pemko.Game.Shell;

namespace Pemko.Game.Catalogue;

/// <summary>Which modes are on offer.</summary>
public sealed partial class CSVDataReader
{
    const string Offered = "ModeSequnceList";

    /// <summary>With fewer activities a child would play the same ones again and again.</summary>
    const int Fewest = 4;

    /// <summary>Modes that hide from a child who doesn't know them yet, until their pack arrives.</summary>
    static readonly int[] laterModes = [22, 25, 26, 28, 27, 34, 35, 36, 37, 38];

    /// <summary>Every mode of the game.</summary>
    public List<int> modeIdList { get; } = [.. ModeTable.Offered.Select(row => row.Id)];

    public static bool TeachesLetters => LocaleManager.Has(LanguageTrait.TeachesLetters);

    /// <summary>Letters are on the board, and English words that begin with them.</summary>
    internal static bool ShowsLetters => TeachesLetters && ModeTable.Current.Has(ModeTraits.TeachesLetters);

    /// <summary>The modes on offer to the current child, in order.</summary>
    public List<int> ListOfEnableModeId { get; private set; } = [];

    static MultiUserController Child => MultiUserController.Instance;

    /// <summary>
    /// Builds the list of modes on offer from what the family chose for this child. At the start those that were on offer when the game was closed keep their
    /// order; behind them come those that an update brought, and those of packs as soon as these are there.
    /// </summary>
    public void AddEnableModeIdInlist(bool IsFromOnEnable)
    {
        var chosen = Chosen().FindAll(isimagebundledownloaded);
        ListOfEnableModeId = IsFromOnEnable ? [.. StoredModes().Intersect(chosen).Union(chosen)] : chosen;
        StoreOffered();
    }

    /// <summary>What isn't the number of a mode is left out.</summary>
    List<int> StoredModes() => [.. from text in ConstantData.StringToListConvert(Stored.GetText(Offered), ',')
        let id = int.TryParse(text, NumberStyles.None, null, out int number) ? number : 0
        where modeIdList.Contains(id)
        select id];

    /// <summary>Gives a child the modes that it doesn't know yet.</summary>
    public void addmodeidentry()
    {
        foreach (var id in laterModes)
            if (FamilySwitch.Activity(id) is { IsNew: true } activity) activity.IsOn = id == 37 || PackModes.Of(id) != null && isimagebundledownloaded(id);
    }

    /// <summary>Gives a new child the modes of all packs that have arrived.</summary>
    public void SetBundleStatus()
    {
        foreach (var id in PackModes.All.SelectMany(row => row.Modes).Where(isimagebundledownloaded)) FamilySwitch.Activity(id).IsOn = true;
    }

    /// <summary>A family that left only the letters on, and then plays in a language without them, gets all that this language has.</summary>
    List<int> Chosen()
    {
        var known = modeIdList.FindAll(id => TeachesLetters || !ModeTable.Of(id).Has(ModeTraits.TeachesLetters));
        var chosen = known.FindAll(id => FamilySwitch.Activity(id).IsOn);
        return chosen.Count < Fewest ? known : chosen;
    }

    /// <summary>The first time all children get the pack's modes; after that only those for whom the family didn't hide them.</summary>
    void TurnOn(PackModes row)
    {
        var isNew = Stored.GetInt(row.Flag) == 0;
        Stored.SetInt(row.Flag, 1);
        foreach (var id in row.Modes.Where(isimagebundledownloaded))
        {
            if (isNew) FamilySwitch.Activity(id).TurnOnForAll();
            if (Chosen().Contains(id) && !ListOfEnableModeId.Contains(id)) ListOfEnableModeId.Add(id);
        }
        StoreOffered();
    }

    void StoreOffered() => Stored.SetText(Offered, string.Join(',', ListOfEnableModeId));

    void OfferAnew() => AddEnableModeIdInlist(false);
}
