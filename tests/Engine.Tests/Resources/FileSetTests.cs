using System.IO.Compression;
using Pemko.Engine.Delivery;
using Pemko.Engine.Resources;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Tests.Resources;

/// <summary>Packs as a published game has them, made here of a folder of the source tree.</summary>
public sealed class FileSetTests : IDisposable
{
    static readonly string folder = ContentFolder.Find("Resources/Texture/ui")!;

    readonly DirectoryInfo root = Directory.CreateTempSubdirectory();
    readonly World world = new();
    readonly string pack;

    public FileSetTests() => ZipFile.CreateFromDirectory(folder, pack = Path.Combine(root.FullName, "ui.pack"), CompressionLevel.NoCompression, includeBaseDirectory: false);

    public void Dispose()
    {
        world.Dispose();
        root.Delete(recursive: true);
    }

    [Fact]
    public void Many_threads_find_in_a_pack_what_its_folder_held()
    {
        var (plain, packed) = (FileSet.At(folder, world.Log), FileSet.At(pack, world.Log));
        string[] names = [.. plain.Names.Order()];
        Assert.Equal(names, packed.Names.Order());
        Parallel.ForEach(Enumerable.Repeat(names, 20).SelectMany(all => all), name => Assert.Equal(Read(plain, name), Read(packed, name)));
    }

    /// <summary>It would be noted as taken in, and never be looked at again when the family has a whole one.</summary>
    [Fact]
    public void A_pack_that_was_cut_short_does_not_arrive()
    {
        var whole = File.ReadAllBytes(pack);
        foreach (int length in (int[])[0, 9, whole.Length / 2, whole.Length - 1]) File.WriteAllBytes(Path.Combine(root.FullName, $"{length}.pack"), whole[..length]);
        var store = new PackStore(world, root.FullName);
        Assert.Equal(["ui"], store.Names.Where(name => store.Open(name) != null));
        Assert.Equal(4, world.Log.Errors);
    }

    static byte[] Read(FileSet files, string name)
    {
        using var file = files.Open(name);
        var content = new byte[files.LengthOf(name)];
        file.ReadExactly(content);
        return content;
    }
}
