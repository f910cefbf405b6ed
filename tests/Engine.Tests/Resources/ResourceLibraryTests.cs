using Pemko.Engine.Resources;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Tests.Resources;

public sealed class ResourceLibraryTests : IDisposable
{
    readonly DirectoryInfo root = Directory.CreateTempSubdirectory();

    public void Dispose() => root.Delete(recursive: true);

    [Fact]
    public void A_pack_adds_files_but_takes_the_place_of_none()
    {
        var library = new ResourceLibrary(new Log(_ => { }));
        library.Add(Folder("game", "Table.csv", "Card.scene"));
        library.Add(Folder("pack", "Table.json", "Card.scene", "New.scene"), replaces: false);
        Assert.Equal(("game", "game", "pack"), (library.Text("Table"), library.Text("Card.scene"), library.Text("New.scene")));
    }

    string Folder(string name, params string[] files)
    {
        var folder = root.CreateSubdirectory(name).FullName;
        foreach (var file in files) File.WriteAllText(Path.Combine(folder, file), name);
        return folder;
    }
}
