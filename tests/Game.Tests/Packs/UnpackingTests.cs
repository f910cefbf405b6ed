using Pemko.Engine.Testing;
using Pemko.Game.Catalogue;
using Pemko.Game.Catalogue.Files;
using Pemko.Game.Packs;

namespace Pemko.Game.Tests.Packs;

/// <summary>What lies on the disk when a game ends at a bad moment, and what the next one makes of it.</summary>
public sealed class UnpackingTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData(25)]
    [InlineData(45)]
    [InlineData(52)]
    [InlineData(53)]
    [InlineData(54)]
    public void A_game_that_ends_while_it_unpacks_goes_on_with_it_next_time(int frames)
    {
        using (var first = Start())
            for (int i = 0; i < frames; i++) first.Step();
        UntilPicturesAreThere();
    }

    [Theory]
    [InlineData(30)]
    [InlineData(54)]
    public void A_picture_that_a_power_cut_left_half_written_is_whole_at_once_and_soon_on_the_disk_too(int frames)
    {
        using (var first = Start())
            for (int i = 0; i < frames; i++) first.Step();
        var last = new DirectoryInfo(Path.Combine(folder, "imagebundle1")).GetFiles("*.svg").MaxBy(file => file.LastWriteTimeUtc)!;
        byte[] before = File.ReadAllBytes(last.FullName);
        File.WriteAllBytes(last.FullName, before[..(before.Length / 2)]);
        using (var stage = Start()) Assert.NotNull(stage.World.Pictures.Find("imagebundle1/" + Path.GetFileNameWithoutExtension(last.Name)));
        UntilPicturesAreThere();
        Assert.Equal(before, File.ReadAllBytes(last.FullName));
    }

    [Fact]
    public void A_picture_that_was_lost_brings_its_pack_back()
    {
        UntilPicturesAreThere();
        File.Delete(Path.Combine(folder, "imagebundle1", "Apple.svg"));
        File.WriteAllText(Path.Combine(folder, "imagebundle1", "Pear.svg"), "");
        UntilPicturesAreThere();
        Assert.True(new FileInfo(Path.Combine(folder, "imagebundle1", "Pear.svg")).Length > 0);
    }

    [Fact]
    public void What_packs_no_longer_show_goes_from_the_lists_and_nothing_else()
    {
        UntilPicturesAreThere();
        int before;
        using (var stage = Start())
        {
            var longest = CSVDataReader.Instance.Walk(7)!.ImageidList;
            before = longest.Count;
            longest.AddRange(["Tall Tower_T", "Apple"]);
            CSVDataReader.Instance.SaveProgress();
        }
        using (Start()) Assert.Equal(before, CSVDataReader.Instance.Walk(7)!.ImageidList.Count);
        UntilPicturesAreThere();
    }

    /// <summary>So some file systems leave them after a power cut.</summary>
    [Theory]
    [InlineData("Apple.svg", 0), InlineData("Apple.svg", 1000), InlineData("Json/apple_layout.json", 128), InlineData("Json/apple_layout.json", 101), InlineData("Csv/Long Ruler.csv", 3)]
    public void Files_that_are_full_of_zeros_or_cut_off_are_whole_at_once_and_come_again_at_the_next_start(string name, int whole)
    {
        UntilPicturesAreThere();
        string path = Path.Combine(folder, "imagebundle1", name);
        byte[] before = File.ReadAllBytes(path);
        File.WriteAllBytes(path, whole > 0 ? before[..whole] : new byte[before.Length]);
        using (var stage = Start())
        {
            stage.Allow("Apple");
            stage.Until(() => CSVDataReader.Instance.HasPicturePack("imagebundle1"), 5);
            Assert.NotNull(stage.World.Pictures.Find("imagebundle1/Apple"));
            Assert.StartsWith("{", SpriteGetter.Instance.GetJsonFileFromPersistantPath(14, "Apple", SpriteGetter.Folder, ".json"));
        }
        UntilPicturesAreThere();
        Assert.Equal(before, File.ReadAllBytes(path));
    }

    [Fact]
    public void Nothing_is_written_through_a_link()
    {
        string photo = Path.Combine(folder, "photo"), apple = Path.Combine(folder, "imagebundle1", "Apple.svg");
        File.WriteAllText(photo, "of the family");
        Directory.CreateDirectory(Path.GetDirectoryName(apple)!);
        File.CreateSymbolicLink(apple, photo);
        UntilPicturesAreThere();
        Assert.Equal("of the family", File.ReadAllText(photo));
    }

    [Fact]
    public void The_last_room_on_a_disk_is_kept_for_the_family()
    {
        using var stage = Start();
        stage.Device.FreeStorage = 5 << 20;
        stage.Until(() => CSVDataReader.Instance.HasPicturePack("imagebundle1"), 5);
        Assert.NotNull(stage.World.Pictures.Find("imagebundle1/Apple"));
        Assert.Empty(Directory.GetFiles(Path.Combine(folder, "imagebundle1")));
    }

    [Fact]
    public void A_newer_pack_takes_the_place_of_the_one_that_a_device_has()
    {
        UntilPicturesAreThere();
        using (Start()) XmlDataWriter.Instance.AddDownLoadImageBundleDetailsInXml("imagebundle1", "-1");
        string table = Path.Combine(folder, "LevelCsv", "imagebundle1.csv");
        File.WriteAllText(table, File.ReadAllText(table).Replace(",0", ",1"));       // once all modes showed all pictures
        using (var stage = Start())
        {
            Assert.Equal((false, true), (CSVDataReader.Instance.HasPicturePack("imagebundle1"), CSVDataReader.Instance.Walk(7)!.ImageidList.Contains("Apple")));
            stage.Until(() => CSVDataReader.Instance.HasPicturePack("imagebundle1"), 5);
            Assert.DoesNotContain("Apple", CSVDataReader.Instance.Walk(7)!.ImageidList);
        }
        UntilPicturesAreThere();
    }

    [Theory]
    [InlineData("../outside.svg")]
    [InlineData("imagebundle1/../../outside.svg")]
    [InlineData("/outside.svg")]
    public void Nothing_is_unpacked_outside_the_folder(string name)
    {
        using var stage = Start();
        stage.Allow("can't be called");
        Assert.False(stage.World.UnpackedFiles.Write(name, [1]));
    }

    [Fact]
    public void A_folder_that_is_taken_in_goes_and_nothing_beside_it()
    {
        using var stage = Start();
        var files = stage.World.UnpackedFiles;
        files.Write("Mia.xml", [1]);
        files.Write("zips/new/Cow.svg", [(byte)'<', 2]);
        files.Write("zips/new/imagebundle9.csv", "head\nCow,Farm"u8.ToArray());
        foreach (var (name, folder) in new[] { ("new", "zips"), ("", "") })
        {
            var steps = new SpriteSetter(stage.World).SaveS3Sprite(name, (_, _, _) => { }, "imagebundle1", "LevelCsv", folder);
            while (steps.MoveNext()) { }
        }
        Assert.Equal((true, "head\nCow,Farm"), (SpriteGetter.Instance.isImagePathExist(0, "Cow", "imagebundle1", ".png"), SpriteGetter.Instance.Table("new")));
        Assert.Equal((true, false), (files.Has("Mia.xml"), files.In("zips").Any()));
    }

    [Fact]
    public void Where_there_is_no_room_a_child_plays_all_the_same()
    {
        File.WriteAllText(Path.Combine(folder, "imagebundle1"), "a file in the place of the folder takes no files, as a full disk does");
        using var stage = Start();
        stage.Allow("can't be reached");
        stage.Until(() => CSVDataReader.Instance.HasPicturePack("imagebundle1"), 5);
        Assert.NotNull(stage.World.Pictures.Find(SpriteGetter.Instance.GetSprite(2, "Apple", SpriteGetter.Folder, ".png")!));
        Assert.InRange(stage.World.Log.Errors, 1, 3);       // one for each cause, not for each of a thousand pictures
    }

    StagePlayer Start() => Stage.Start(new() { Data = folder });

    void UntilPicturesAreThere()
    {
        using var stage = Start();
        stage.Until(() => CSVDataReader.Instance.HasPicturePack("imagebundle1"), 5);
        Assert.All(CSVDataReader.Instance.allImagesIdData, picture => Assert.True(CSVDataReader.Instance.CheckForImage(picture.ImageId), picture.ImageId));
        Assert.NotEmpty(CSVDataReader.Instance.GetImageId_new(2, 1));
    }
}
