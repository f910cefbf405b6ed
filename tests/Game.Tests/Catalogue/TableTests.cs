using Pemko.Engine.Testing;
using Pemko.Game.Catalogue;

namespace Pemko.Game.Tests.Catalogue;

/// <summary>Tables as packs bring them.</summary>
public sealed class TableTests : IDisposable
{
    const string Zeros = ",0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0";     // modes 3 to 33

    readonly StagePlayer stage = Stage.Start();

    static CSVDataReader Catalogue => CSVDataReader.Instance;

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_later_table_says_more_of_a_picture_but_takes_it_from_no_mode()
    {
        Catalogue.ReadCsvDataAndFillInList($"head\nZebra,Zoo,Blue,1, 1{Zeros},2_1,none, 1 \n\nsomething,else\n", true);
        Catalogue.ReadCsvDataAndFillInList($"head\nZebra,Farm,blue,0,1{Zeros},none,none,3\n", true);
        Assert.Equal("Zebra", Assert.Single(Catalogue.Walk(1)!.ImageidList));
        Assert.Equal("Zebra", Assert.Single(Catalogue.Walk(2)!.ImageidList));
        Assert.Equal(33, Catalogue.Progress!.modedetails.Count);
        Assert.Equal(("Farm", "blue", 3, "1"),
            (Catalogue.Picture("zebra ")!.CategoryName, Catalogue.GetColorName("Zebra"), Catalogue.GetShapeIdS("Zebra"), Catalogue.GetShapeIdS_mode14("Zebra")));
    }

    [Theory]
    [InlineData("Blue", " 1 ", "Aqua", 0)]
    [InlineData("", "none", "None", 0)]
    [InlineData("Red", "3", "Red", 3)]
    public void Empty_fields_mean_nothing_special(string colour, string cut, string expectedColour, int expectedCut)
    {
        Catalogue.ReadCsvDataAndFillInList($"head\nZebra,Zoo,{colour},1,1{Zeros},none,none,{cut}\n", true);
        Assert.Equal((expectedColour, expectedCut), (Catalogue.GetColorName("Zebra"), Catalogue.GetShapeIdS("Zebra")));
    }

    [Fact]
    public void Letters_come_in_order_first_and_all_of_them_in_the_end()
    {
        Catalogue.ReadCsvDataAndFillInList($"head\nZebra,Zoo,none,1,1{Zeros},none,none,none\n", true);
        Assert.Equal("ABCD", string.Concat(Catalogue.GetAlphabetId_new(1)));
        stage.World.Preferences.SetInt("isallalphabetdone_Mode1", 1);
        var boards = Enumerable.Range(0, 7).Select(_ => Catalogue.GetAlphabetId_new(1)).ToList();
        Assert.All(boards, board => Assert.Equal(4, board.Distinct().Count()));
        Assert.Equal(26, boards.SelectMany(board => board).Distinct().Count());
    }

    [Fact]
    public void Rows_of_numbers_go_as_far_as_a_family_chose()
    {
        Catalogue.numberCountLimit = 30;
        Catalogue.UpdateNumberValue();
        Catalogue.ReadCsvDataAndFillInList($"head\nZebra,Zoo,none,1,1{Zeros},none,none,none\n", true);
        var numbers = Catalogue.Progress!.NumberData;
        Catalogue.numberCountLimit = 15;
        Catalogue.UpdateNumberValue();
        Catalogue.Progress.NumberData = numbers;        // of a child who played before
        Assert.All(FirstNumbers(), first => Assert.InRange(first, 1, 10));
        Catalogue.numberCountLimit = 30;
        numbers = Catalogue.Progress.NumberData;
        Catalogue.UpdateNumberValue();
        Catalogue.Progress.NumberData = numbers;
        Assert.Equal(25, FirstNumbers().Distinct().Count());       // at once, not when the old ones are used up
    }

    /// <summary>Four things of one colour, for a board that wants four colours, and one that shows a single thing.</summary>
    [Fact]
    public void A_board_for_which_there_is_too_little_gets_what_there_is()
    {
        var rows = "ABCD".Select(id => $"{id},Zoo,Red,{string.Join(',', Enumerable.Range(1, 33).Select(mode => mode == 15 || mode == 2 && id == 'A' ? 1 : 0))},none,none,none");
        Catalogue.ReadCsvDataAndFillInList("head\n" + string.Join('\n', rows), true);
        foreach (var id in "ABCD") stage.World.UnpackedFiles.Write($"imagebundle1/{id}.svg", [1]);
        for (int board = 0; board < 3; board++) Assert.Equal((1, "A"), (Catalogue.GetImageId_new(15, 4).Count, Catalogue.GetImageId_new(2, 1).SingleOrDefault()));
    }

    static List<int> FirstNumbers() => [.. Enumerable.Range(0, 25).Select(_ => int.Parse(Catalogue.GetAlphabetAndNumberId_new(8, true)))];
}
