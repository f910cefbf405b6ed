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

    /// <summary>A board asked for it before its pack had come.</summary>
    [Fact]
    public void A_picture_that_was_missing_comes_with_its_pack()
    {
        using var world = new World(seed: 1);
        Assert.Null(world.Pictures.Find("late/star"));
        File.WriteAllText(Path.Combine(root.CreateSubdirectory("Texture/late").FullName, "star.svg"), """<svg xmlns="http://www.w3.org/2000/svg" width="9" height="9"><circle r="4"/></svg>""");
        world.Resources.Add(root.FullName);
        Assert.NotNull(world.Pictures.Find("late/star"));
    }

    string Folder(string name, params string[] files)
    {
        var folder = root.CreateSubdirectory(name).FullName;
        foreach (var file in files) File.WriteAllText(Path.Combine(folder, file), name);
        return folder;
    }
}
