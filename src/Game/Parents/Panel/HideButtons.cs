using Pemko.Game.Family;
using Pemko.Game.Home;
using Pemko.Game.Packs;

namespace Pemko.Game.Parents.Panel;

/// <summary>Buttons of the home screen that the child who plays now doesn't see. A switch that is on hides.</summary>
public sealed class HideButtons : SwitchList
{
    static readonly Dictionary<string, FamilySwitch> lines = new()
    {
        ["IsMoreBtn"] = FamilySwitch.FriendsAndShop,
        ["IsOurStorybtn"] = FamilySwitch.OurStory,
        ["PemkoRoomBtn"] = FamilySwitch.Rooms,
    };

    /// <summary>On Pemko's room, as on the home screen: it isn't here yet, or nobody has been there.</summary>
    public SceneObject DownloadMark { get; set; } = null!;
    public SceneObject NewMark { get; set; } = null!;

    protected override IReadOnlyDictionary<string, FamilySwitch> Lines => lines;

    protected override bool OnMeansOff => true;

    protected override void OnStarted() => (DownloadMark.Active, NewMark.Active) = (!AssetBundleManager.IsRoomThere, MainScreen.IsRoomNew);

    protected override void OnSwitched()
    {
        MultiUserController.Instance.onMoreAppOptionClicked();
        MainScreen.Instance?.UpdateOurstoryHidebutton();
        MainScreen.Instance?.onPemkoRoom();
    }
}
