using System.IO.Compression;
using Pemko.Engine.Delivery;
using Pemko.Engine.Resources;
using Pemko.Engine.Scene;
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

        Assert.Equal(2, CurrentBundleInMemory.CreatePseudoAssetBundle(At("bundle"), [At("sound_en/pop.wav"), At("missing"), At("preferences.json")]));
        Assert.Equal(["pop.wav", "preferences.json"], CurrentBundleInMemory.Read(At("bundle")).Select(file => file.Name));
    }

    [Fact]
    public void No_pack_writes_outside_its_folder_nor_deletes_itself()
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
        Assert.Throws<IOException>(() => PackCommand.Extract(At("restored/"), folder));
        Assert.True(File.Exists(At("restored/good")));
    }

    string At(string name) => Path.Combine(folder, name);
}
