using System.IO.Compression;
using Pemko.Engine.Delivery;
using Pemko.Engine.Resources;
using Pemko.Engine.Scene;
using Pemko.Workshop;
using Pemko.Workshop.Localisation;
using Pemko.Workshop.Packs;

namespace Pemko.Game.Tests.Packs;

/// <summary>Packs that the workshop takes apart and puts together.</summary>
public sealed class LooseFilesTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("pemko-").FullName;
    readonly World world = new();

    public void Dispose()
    {
        world.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void What_is_taken_apart_can_be_read_again()
    {
        Directory.CreateDirectory(At("from/sound_en"));
        File.Copy(Path.Combine(ContentFolder.Find("Resources")!, "Sounds/effects/balloon-pop-1.ogg"), At("from/sound_en/pop.ogg"));
        File.WriteAllText(At("from/sound_en/star.svg"), """<svg xmlns="http://www.w3.org/2000/svg" width="9" height="9"><path d="M0 0H9V9Z"/></svg>""");
        File.WriteAllText(At("from/sound_en/broken.svg"), "<svg");
        for (int i = 0; i < 58; i++) File.WriteAllBytes(At($"from/sound_en/{i}.bytes"), [1, 2, 3]);
        File.WriteAllText(At("preferences.json"), """{"GameLanguageAfterDownload": "EN"}""");

        var (pack, extracter, ends) = (new PackStore(world, At("from")).Open("sound_en"), new AssetBundleExtracter(), 0);
        int Waits()
        {
            var (steps, waits) = (extracter.ExtractAssetBundleAtPath(pack, folder, _ => ends++), 0);
            while (steps.MoveNext()) waits++;
            return waits;
        }

        Assert.Equal((4, 1, 2), (Waits(), Waits(), ends));      // before the 1st, 31st and 61st file, and in the end
        Assert.True(File.Exists(At("preferences.json")));
        var files = CurrentBundleInMemory.Read(At("sound_en")).ToDictionary(file => file.Name, file => file.Content);
        Assert.Equal((60, "PNG"), (files.Count, System.Text.Encoding.ASCII.GetString(files["star.png"], 1, 3)));
        Assert.Equal([1, 2, 3], files["7.bytes"]);
        Assert.InRange(CurrentBundleInMemory.LoadCurrentBundleAudio(folder)["pop"].Seconds, .1, 3);

        Assert.Equal(2, CurrentBundleInMemory.CreatePseudoAssetBundle(At("bundle"), [At("sound_en/pop.wav"), At("preferences.json")]));
        Assert.Equal(["pop.wav", "preferences.json"], CurrentBundleInMemory.Read(At("bundle")).Select(file => file.Name));
    }

    [Fact]
    public void No_pack_writes_outside_its_folder()
    {
        using (var writer = new BinaryWriter(new GZipStream(File.Create(At("hostile")), CompressionLevel.Fastest)))
        {
            writer.Write(2);
            foreach (var name in (string[])["../evil", "good"])
            {
                writer.Write(name);
                writer.Write(1);
                writer.Write((byte)7);
            }
        }
        PackCommand.Restore(At("hostile"), At("restored"));
        Assert.Equal([At("hostile"), At("restored/good")], Directory.GetFiles(folder, "*", SearchOption.AllDirectories).Order());
    }

    [Fact]
    public void Nothing_is_lost_that_somebody_made()
    {
        foreach (var name in (string[])["pack", "letters"]) Directory.CreateDirectory(At(name));
        string[] own = [At("manifest.json"), At("pack/story.txt"), At("pack/story.bytes"), At("letters/a.bytes"), At("sheet.csv")];
        foreach (var file in own) File.WriteAllText(file, "mine");
        ZipFile.CreateFromDirectory(At("pack"), At("pack.zip"));
        CurrentBundleInMemory.CreatePseudoAssetBundle(At("sheets"), [At("sheet.csv")]);
        File.WriteAllText(At("sheet.csv"), "mine, and more");
        var before = Files();

        Action[] commands =
        [
            () => PackCommand.Extract(At("pack.zip"), folder),
            () => PackCommand.Extract(At("letters"), folder),
            () => PackCommand.Restore(At("sheets"), folder),
            () => CurrentBundleInMemory.CreatePseudoAssetBundle(At("sheet.csv"), [At("manifest.json")]),
            () => CurrentBundleInMemory.CreatePseudoAssetBundle(At("new"), []),
            () => CurrentBundleInMemory.CreatePseudoAssetBundle(At("new"), [At("sheet.csv"), At("misspelt")]),
            () => CurrentBundleInMemory.CreatePseudoAssetBundle(At("new"), [At("sheet.csv"), At("sheet.csv")]),
            () => PseudoAssetBundleCreator.CreateManifest(folder),
            () => TextSheet.Write(At("sheet.csv")),
        ];
        Assert.All(commands, command => Assert.ThrowsAny<IOException>(command));
        var made = new MadeFiles(folder);
        made.Add("pack.zip", "made anew");
        Assert.Equal(before, Files());

        made.Write();
        Assert.Equal(before.Keys, Files().Keys);
    }

    SortedDictionary<string, string> Files() => new(Directory.GetFiles(folder, "*", SearchOption.AllDirectories).ToDictionary(file => file, File.ReadAllText));

    string At(string name) => Path.Combine(folder, name);
}
