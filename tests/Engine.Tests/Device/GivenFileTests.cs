using Pemko.Engine.Device;

namespace Pemko.Engine.Tests.Device;

public sealed class GivenFileTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("pemko-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void Nothing_of_the_family_is_overwritten()
    {
        string pemko = Path.Combine(folder, "Pemko");
        string? Give(params byte[] content) => Path.GetFileName(GivenFile.Store(pemko, "Page.pdf", content));
        Assert.Equal("Page.pdf", Give(1));
        Assert.Equal("Page 2.pdf", Give(2));
        Assert.Equal("Page.pdf", Give(1));
        Directory.CreateDirectory(Path.Combine(pemko, "Page 3.pdf"));
        Assert.Equal("Page 4.pdf", Give(3));
        Assert.Equal([1], File.ReadAllBytes(Path.Combine(pemko, "Page.pdf")));
    }

    [Fact]
    public void What_cant_be_stored_is_told()
    {
        File.WriteAllText(Path.Combine(folder, "Pemko"), "a file in the folder's place");
        Assert.Null(GivenFile.Store(Path.Combine(folder, "Pemko"), "Page.pdf", [1]));
    }

    [Theory]
    [InlineData("../Page.pdf"), InlineData("a/Page.pdf"), InlineData("/tmp/Page.pdf"), InlineData("C:Page.pdf"), InlineData(".pdf"), InlineData(".hidden.pdf"), InlineData("Page.exe"), InlineData("Page.pdf.sh"), InlineData("")]
    public void Only_plain_names_of_pages_pictures_and_films_are_taken(string name)
    {
        Assert.Null(GivenFile.Store(folder, name, [1]));
        Assert.Empty(Directory.EnumerateFileSystemEntries(folder));
    }
}
