using System.Text;
using Pemko.Engine.Device;

namespace Pemko.Engine.Tests.Device;

public sealed class StorageTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("pemko-").FullName;
    readonly List<string> complaints = [];

    public void Dispose() => Directory.Delete(folder, recursive: true);

    IStorage Open(bool onDisk) => onDisk ? new FolderStorage(folder, complaints.Add) : new MemoryStorage();

    static byte[] Bytes(string text) => Encoding.UTF8.GetBytes(text);

    static string? Text(byte[]? content) => content == null ? null : Encoding.UTF8.GetString(content);

    [Theory, InlineData(true), InlineData(false)]
    public void A_damaged_version_gives_way_to_the_one_before(bool onDisk)
    {
        var storage = Open(onDisk);
        Assert.Null(storage.Read("children/Mia.xml"));
        foreach (string content in new[] { "old", "good", "damaged" }) storage.Write("children/Mia.xml", Bytes(content));
        Assert.Equal("damaged", Text(storage.Read("children/Mia.xml")));
        storage.SetAside("children/Mia.xml");
        Assert.Equal("good", Text(storage.Read("children/Mia.xml")));
        storage.SetAside("children/Mia.xml");
        Assert.Null(storage.Read("children/Mia.xml"));
        storage.Write("children/Mia.xml", Bytes("new"));
        Assert.Equal("new", Text(storage.Read("children/Mia.xml")));
        Assert.Empty(complaints);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Deleted_files_stay_away(bool onDisk)
    {
        var storage = Open(onDisk);
        foreach (string name in new[] { "b.txt", "b.txt", "a/2", "a/1", "ab/3" }) storage.Write(name, Bytes(name));
        storage.SetAside("b.txt");
        Assert.Equal(["a/1", "a/2", "ab/3", "b.txt"], storage.List());
        Assert.Equal(["a/1", "a/2"], storage.List("a"));
        storage.Delete("b.txt");
        storage.Delete("never/there");
        Assert.Null(storage.Read("b.txt"));
        Assert.Equal(["a/1", "a/2", "ab/3"], storage.List());
        if (onDisk) Assert.Empty(Directory.GetFiles(folder));
    }

    [Theory]
    [InlineData("../secret"), InlineData("a/../../secret"), InlineData("/etc/passwd"), InlineData(""), InlineData("a//b"), InlineData("C:\\secret"), InlineData("a/. ./b")]
    public void Names_never_lead_out_of_the_folder(string name)
    {
        foreach (var storage in new[] { Open(true), Open(false) })
        {
            Assert.Throws<ArgumentException>(() => storage.Read(name));
            Assert.Throws<ArgumentException>(() => storage.Write(name, []));
            Assert.Throws<ArgumentException>(() => storage.Delete(name));
        }
    }

    [Fact]
    public void A_power_cut_at_any_moment_leaves_a_whole_version()
    {
        var storage = Open(true);
        storage.Write("garden", Bytes("first"));
        storage.Flush();
        File.WriteAllText(Path.Combine(folder, "garden.unfinished"), "fir");
        Assert.Equal("first", Text(storage.Read("garden")));
        File.Move(Path.Combine(folder, "garden"), Path.Combine(folder, "garden.previous"));
        Assert.Equal("first", Text(storage.Read("garden")));
        Assert.Equal(["garden"], storage.List());
    }

    [Fact]
    public void An_unreachable_folder_is_told_and_never_fails_the_game()
    {
        string file = Path.Combine(folder, "file");
        File.WriteAllText(file, "");
        using var storage = new FolderStorage(Path.Combine(file, "below"), complaints.Add);
        storage.Write("a", Bytes("a"));
        Assert.Null(storage.Read("a"));
        storage.Delete("a");
        Assert.Empty(storage.List());
        Assert.Contains("\"a\"", Assert.Single(complaints), StringComparison.Ordinal);
    }
}
