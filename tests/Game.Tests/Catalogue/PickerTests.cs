using Pemko.Engine.Testing;
using Pemko.Game.Catalogue;

namespace Pemko.Game.Tests.Catalogue;

/// <summary>Boards chosen from the game's own catalogue, once all picture packs have arrived.</summary>
public sealed class PickerTests : IDisposable
{
    readonly StagePlayer stage = Stage.Start();

    public PickerTests()
    {
        stage.World.Preferences.SetInt("launchCount", 3);
        stage.Until(() => Catalogue.downloadImageBundleList.Count == 5);
    }

    static CSVDataReader Catalogue => CSVDataReader.Instance;

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_board_gets_as_many_pictures_as_it_needs()
    {
        foreach (var (mode, layoutCount, expected) in ((int, int, int)[])[(2, 6, 1), (5, 8, 2), (6, 6, 6), (12, 4, 5), (15, 4, 4), (16, 0, 6), (22, 0, 4)])
            for (int board = 0; board < 30; board++)
            {
                var ids = Catalogue.GetImageId_new(mode, layoutCount);
                Assert.Equal((mode, expected), (mode, ids.Distinct().Count()));
                Assert.All(ids, id => Assert.True(Catalogue.CheckForImage(id), id));
            }
    }

    [Fact]
    public void The_first_letters_are_neighbours_and_each_has_a_picture()
    {
        var letters = Catalogue.GetAlphabetId_new(1);
        Assert.Equal(["A", "B", "C", "D"], letters);
        Assert.Equal("ABCD", string.Concat(Catalogue.GetAlphabetImageId(1, letters, true).Select(picture => picture.ImageId[0])));
    }
}
