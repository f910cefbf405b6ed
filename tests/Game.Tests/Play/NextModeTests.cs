using Pemko.Engine.Testing;
using Pemko.Game.Catalogue;
using Pemko.Game.Family;
using Pemko.Game.ModeHost;
using Pemko.Game.Play;
using Pemko.Game.Shell;

namespace Pemko.Game.Tests.Play;

public sealed class NextModeTests : IDisposable
{
    const int NoSuchBoard = 999;

    readonly StagePlayer stage = Stage.Start();

    static List<int> Offered => CSVDataReader.Instance.ListOfEnableModeId;

    public NextModeTests() => stage.Until(() => CSVDataReader.Instance.HasPicturePack("imagebundle1"));

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_new_child_first_plays_four_easy_ones()
    {
        string IsNew() => MultiUserController.Instance.GetCurrentChildValueString("isFirstGameplayLaunch");
        GameplayUI.Instance!.NextMode.WelcomeNewChild();
        Assert.Equal([2, 14, 15, 16], Draw(4).Order());
        Assert.Equal("1", IsNew());
        Draw(1);
        Assert.Equal("0", IsNew());
    }

    [Fact]
    public void So_does_the_next_new_child_as_far_as_the_family_wants_them()
    {
        GameplayUI.Instance!.NextMode.WelcomeNewChild();
        Draw(5);
        MultiUserController.Instance.OnAddNewUser("Mia", true);
        MultiUserController.Instance.SetCurrentChildValue("isMode15", "1", true, false);
        CSVDataReader.Instance.AddEnableModeIdInlist(false);
        GameplayUI.Instance.NextMode.WelcomeNewChild();
        Assert.Equal([2, 14, 16], Draw(3).Order());
    }

    /// <summary>Where packs come over a slow network. The easy ones have their turn when the pictures are there.</summary>
    [Fact]
    public void Nobody_gets_a_board_whose_pictures_are_still_on_their_way()
    {
        var pictures = CSVDataReader.Instance.allImagesIdData.ToList();
        CSVDataReader.Instance.allImagesIdData.Clear();
        GameplayUI.Instance!.NextMode.WelcomeNewChild();
        Assert.All(Draw(10), id => Assert.Equal(PictureChoice.None, ModeTable.Of(id).Pictures));
        CSVDataReader.Instance.allImagesIdData.AddRange(pictures);
        Assert.Equal([2, 14, 15, 16], Draw(4).Order());
    }

    [Fact]
    public void All_come_once_before_one_comes_again_and_never_twice_running()
    {
        Offer(2, 3, 5, 7, NoSuchBoard);
        var drawn = Draw(80);
        Assert.Equal([2, 3, 5, 7], drawn.Distinct().Order());
        Assert.Equal(4, drawn.Take(4).Distinct().Count());
        Assert.DoesNotContain(drawn.Zip(drawn.Skip(1)), pair => pair.First == pair.Second);
    }

    [Theory]
    [InlineData(50)]
    [InlineData(23)]        // a family that offers half of them
    public void Every_activity_comes_and_two_short_ones_never_in_a_row(int last)
    {
        Offered.RemoveAll(id => id > last);
        var drawn = Draw(500);
        var counts = drawn.CountBy(id => id).ToDictionary();
        Assert.All(Offered.Where(id => ModeTable.Of(id).IsThere && CSVDataReader.Instance.isimagebundledownloaded(id)), id => Assert.InRange(counts.GetValueOrDefault(id), 5, 40));
        Assert.DoesNotContain(drawn.Zip(drawn.Skip(1)), pair => ModeTable.Of(pair.First).IsShort && ModeTable.Of(pair.Second).IsShort);
    }

    [Fact]
    public void The_fixed_order_begins_anew_and_steps_over_what_is_not_there()
    {
        Offer(5, NoSuchBoard, 7, 2);
        stage.World.Preferences.SetInt("ModeSequnce", 1);
        stage.World.Preferences.SetInt("modeid_index", 1);
        Assert.Equal([7, 2, 5, 7], Draw(4));
        Assert.Equal(3, stage.World.Preferences.GetInt("modeid_index"));
    }

    /// <summary>No child sits before an empty board because a pack is missing or the parents hid everything.</summary>
    [Theory]
    [InlineData]
    [InlineData(NoSuchBoard)]
    public void There_is_always_something_to_play(params int[] offered)
    {
        Offer(offered);
        Assert.All(Draw(5), id => Assert.InRange(id, 1, 50));
    }

    static void Offer(params int[] modes)
    {
        Offered.Clear();
        Offered.AddRange(modes);
    }

    static List<int> Draw(int count) => [.. Enumerable.Range(0, count).Select(_ =>
    {
        GameplayUI.Instance!.NextMode.SetModeId();
        return GameUIController.Instance.modeId;
    })];
}
