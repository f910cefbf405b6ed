using Pemko.Game.Family;
using Pemko.Game.Home;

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

    protected override IReadOnlyDictionary<string, FamilySwitch> Lines => lines;

    protected override bool OnMeansOff => true;

    protected override void OnSwitched()
    {
        MultiUserController.Instance.onMoreAppOptionClicked();
        MainScreen.Instance?.UpdateOurstoryHidebutton();
        MainScreen.Instance?.onPemkoRoom();
    }
}
