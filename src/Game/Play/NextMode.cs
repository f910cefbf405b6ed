using Pemko.Game.Catalogue;
using Pemko.Game.Catalogue.Tables;
using Pemko.Game.Family;
using Pemko.Game.ModeHost;
using Pemko.Game.Packs;
using Pemko.Game.Shell;

namespace Pemko.Game.Play;

/// <summary>Chooses the next activity: at random, first those not played lately, or in the fixed order of the list. What can't be played now is passed over.</summary>
public sealed class NextMode : Component
{
    const string InOrder = "ModeSequnce", Place = "modeid_index", IsNewChild = "isFirstGameplayLaunch";

    /// <summary>What a new child plays first, in any order: fill shapes, match colours, sort colours, find the biggest.</summary>
    static readonly int[] welcome = [14, 15, 16, 2];

    /// <summary>This many activities are remembered as played.</summary>
    public int TotalModeCount { get; set; } = 26;

    public List<int> PlayedModeId { get; } = [1];

    /// <summary>The mode before the present one; 0 after a reward.</summary>
    public int lastModeId { get; private set; } = -1;

    static List<int> First => ConstantData.Instance.lstFirstLaunchFixedModes;

    static int Mode { get => GameUIController.Instance.modeId; set => GameUIController.Instance.modeId = value; }

    /// <param name="afterReward">The step before was a reward.</param>
    public void SetModeId(bool afterReward = false)
    {
        lastModeId = afterReward ? 0 : Mode;
        GameUIController.Instance.funMode = FunMode.None;
        bool inOrder = World.Preferences.GetInt(InOrder) == 1, isFun = Get<RewardCycle>()!.TakeFunActivity();
        if (inOrder) Mode = NextInOrder();
        if (isFun) Mode = ModeTable.Fun;
        else if (!inOrder) Mode = Draw();
    }

    internal void WelcomeNewChild()
    {
        if (First.Count > 0 || MultiUserController.Instance.GetCurrentChildValueInt(IsNewChild) != 1) return;
        First.AddRange(welcome.Intersect(CSVDataReader.Instance.ListOfEnableModeId));
        PlayedModeId.RemoveAll(First.Contains);       // it may have been another child that played them
    }

    internal void EndWelcome()
    {
        First.Clear();
        RememberVisit();
    }

    /// <summary>However play ends, even with the computer switched off: next time the child gets more than the first four.</summary>
    internal void RememberVisit()
    {
        if (MultiUserController.Instance.GetCurrentChildValueInt(IsNewChild) == 1) MultiUserController.Instance.Remember(IsNewChild, "0");
    }

    /// <summary>Its board and its pictures are on this device.</summary>
    static bool IsPlayable(int id) => IsThere(id) && HasPictures(id);

    static bool IsThere(int id) => ModeTable.Of(id).IsThere && CSVDataReader.Instance.isimagebundledownloaded(id);

    /// <summary>Where packs come over a network, the catalogue is empty at first.</summary>
    static bool HasPictures(int id) => ModeTable.Of(id).Pictures == PictureChoice.None || CSVDataReader.Instance.allImagesIdData.Count > 0;

    /// <summary>The list may name nothing that can be played here; a child always gets something.</summary>
    static List<int> Playable()
    {
        var offered = CSVDataReader.Instance.ListOfEnableModeId.FindAll(IsPlayable);
        return offered.Count > 0 ? offered : [.. ModeTable.All.Select(row => row.Id).Where(IsPlayable)];
    }

    int NextInOrder()
    {
        var offered = CSVDataReader.Instance.ListOfEnableModeId;
        int stored = World.Preferences.GetInt(Place), first = stored >= 0 && stored < offered.Count ? stored : 0;
        for (int i = 0; i < offered.Count; i++)
        {
            int place = (first + i) % offered.Count;
            if (!IsPlayable(offered[place])) continue;
            World.Preferences.SetInt(Place, place + 1);
            return offered[place];
        }
        return Draw();
    }

    int Draw()
    {
        FetchMissing();
        var candidates = Playable();
        if (!AudioManager.Instance.SoundStatus && candidates.Count > 1) candidates.RemoveAll(id => ModeTable.Of(id).Has(ModeTraits.AsksForSound));
        if (candidates.Count == 0) return 0;
        int pick = DrawFirst() ?? DrawFresh(candidates);
        if (PlayedModeId is [1] && Mode != 1) PlayedModeId.Clear();         // 1 stood there only so that nobody begins with it
        PlayedModeId.Add(pick);
        return pick;
    }

    /// <summary>A mode on offer whose pack was lost gets it again, if there is room.</summary>
    static void FetchMissing()
    {
        if (!AssetBundleManager.HasRoom(ConstantData.storageReuiredModeBundle)) return;
        foreach (int id in CSVDataReader.Instance.ListOfEnableModeId)
            if (PackModes.Of(id) is { IsPicturePack: false } row && !CSVDataReader.Instance.isimagebundledownloaded(id))
                AssetBundleDownloader.Instance.SetAssetPackInQueueForDownload(new() { Name = row.Pack, isBackgroundDownload = true });
    }

    /// <summary>Those whose pictures are still on their way keep their turn.</summary>
    int? DrawFirst()
    {
        First.RemoveAll(id => PlayedModeId.Contains(id) || !IsThere(id));
        if (First.FindAll(HasPictures) is { Count: > 0 } ready) return World.Random.AnyOf(ready);
        if (First.Count == 0) EndWelcome();
        return null;
    }

    /// <summary>Two short ones don't follow each other; so that none are left over for the end, they come in time.</summary>
    int DrawFresh(List<int> candidates)
    {
        if (candidates.All(PlayedModeId.Contains)) Forget(candidates);
        var fresh = candidates.Except(PlayedModeId).ToLookup(id => ModeTable.Of(id).IsShort);
        if (ModeTable.Current.IsShort && fresh[false].Any()) candidates = [.. fresh[false]];
        else if (fresh[true].Count() > fresh[false].Count()) candidates = [.. fresh[true]];
        while (true)
        {
            int pick = World.Random.AnyOf(candidates);
            if (!PlayedModeId.Contains(pick)) return pick;
            if (PlayedModeId.Count >= TotalModeCount - 1) Forget(candidates);
        }
    }

    /// <summary>All may come again, but not the same one twice running.</summary>
    void Forget(List<int> candidates) => PlayedModeId.RemoveAll(id => id != Mode || candidates.Count == 1);
}
