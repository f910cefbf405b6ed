using Pemko.Game.Catalogue;

namespace Pemko.Game.Tests.Catalogue;

/// <summary>Boards chosen from the game's own catalogue.</summary>
public class PickerTests : IDisposable
{
    readonly Engine.Testing.StagePlayer stage = Stage.Start();

    CSVDataReader Catalogue => CSVDataReader.Instance!;

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(2, 6, 1)]
    [InlineData(5, 8, 2)]
    [InlineData(6, 6, 6)]
    [InlineData(12, 4, 5)]
    [InlineData(15, 4, 4)]
    [InlineData(16, 0, 6)]
    [InlineData(22, 0, 4)]
    public void A_board_gets_as_many_pictures_as_it_needs(int mode, int layoutCount, int expected)
    {
        for (int board = 0; board < 100; board++)
        {
            var ids = Catalogue.GetImageId_new(mode, layoutCount);
            Assert.Equal(expected, ids.Distinct().Count());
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
