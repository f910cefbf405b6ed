using Pemko.Engine.Testing;
using Pemko.Game.Catalogue;
using Pemko.Game.Family;
using Pemko.Game.Localisation;
using Pemko.Game.ModeHost;
using Pemko.Game.Packs;

namespace Pemko.Game.Tests.Catalogue;

public sealed class OfferedModesTests : IDisposable
{
    readonly StagePlayer stage = Stage.Start();

    static CSVDataReader Catalogue => CSVDataReader.Instance;

    static List<int> Offered => Catalogue.ListOfEnableModeId;

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Letters_are_offered_where_the_game_has_them()
    {
        Assert.Equal([1, 3, 24], Offered.Intersect([1, 3, 24]));
        LocaleManager.Instance.ChangeLocale("FR");
        Assert.Empty(Offered.Intersect([1, 3, 24]));
        LocaleManager.Instance.ChangeLocale("HI");
        Assert.Equal([1, 3, 24], Offered.Intersect([1, 3, 24]));
    }

    [Fact]
    public void A_family_that_left_only_letters_has_more_to_play_in_a_language_without_them()
    {
        var all = Offered.Except([1, 3, 24]).Order().ToList();
        foreach (var id in Catalogue.modeIdList.Except([1, 3, 8, 24])) FamilySwitch.Activity(id).IsOn = false;
        LocaleManager.Instance.ChangeLocale("DE");
        Assert.Equal(all, Offered.Order());
        LocaleManager.Instance.ChangeLocale("EN");
        Assert.Equal([1, 3, 8, 24], Offered.Order());
    }

    [Fact]
    public void The_stored_order_stays_and_what_an_update_brings_comes_behind()
    {
        var before = Offered.ToList();
        stage.World.Preferences.SetText("ModeSequnceList", "7,,many,-1,999,9,5");
        MultiUserController.Instance.SetCurrentChildValue("isMode9", "1", true, false);
        Catalogue.AddEnableModeIdInlist(true);
        Assert.Equal([7, 5, .. before.Except([5, 7, 9])], Offered);
    }

    [Fact]
    public void Grown_ups_can_tell_all_modes_apart() => Assert.Equal(ModeTable.Offered.Count(), ModeTable.Offered.DistinctBy(row => (row.Name, row.Icon)).Count());

    [Fact]
    public void A_pack_brings_its_modes_once_and_what_a_family_hides_stays_hidden()
    {
        stage.World.Preferences.SetInt("launchCount", 3);
        MultiUserController.Instance.OnAddNewUser("Mia", true);
        MultiUserController.Instance.SetCurrentChildValue("isMode22", "1", true, false);
        MultiUserController.Instance.SetCurrentActiveChild("Child 1", true);
        Assert.DoesNotContain(22, Offered);
        stage.Until(() => Offered.Contains(22));
        MultiUserController.Instance.SetCurrentChildValue("isMode22", "1", true, false);
        Catalogue.AddEnableModeIdInlist(false);
        Catalogue.AddDownloadedBundleToList("imagebundle2", 7);
        Assert.DoesNotContain(22, Offered);
        MultiUserController.Instance.SetCurrentActiveChild("Mia", true);
        Assert.Contains(22, Offered);
    }

    [Fact]
    public void Another_child_meets_the_pictures_of_packs_that_came_before()
    {
        stage.Until(() => Catalogue.HasPicturePack("imagebundle1"));
        MultiUserController.Instance.OnAddNewUser("Mia", true);
        stage.World.Preferences.SetInt("launchCount", 3);
        DownLoadAssetDeliveryBundle.Instance.CheckForDownloadModeBundles();
        stage.Until(() => Catalogue.HasPicturePack("imagebundle2"));
        MultiUserController.Instance.SetCurrentActiveChild("Child 1", true);
        Assert.Equal(4, Catalogue.GetImageId_new(22, 0).Count);
    }
}
