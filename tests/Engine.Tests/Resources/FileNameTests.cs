using Pemko.Engine.Resources;

namespace Pemko.Engine.Tests.Resources;

public class FileNameTests
{
    /// <summary>Windows and macOS take "Good job" and "Good Job" for one file, and Windows refuses some signs: a checkout there would lack something.</summary>
    [Fact]
    public void Every_file_finds_a_place_on_every_system()
    {
        var content = Path.GetDirectoryName(ContentFolder.Find("Resources"))!;
        var names = Directory.GetFileSystemEntries(content, "*", SearchOption.AllDirectories).Select(file => Path.GetRelativePath(content, file).Replace('\\', '/')).ToList();
        var alike = names.GroupBy(name => name, StringComparer.OrdinalIgnoreCase).Where(same => same.Count() > 1);
        Assert.Equal("", string.Join("\n", alike.Select(same => string.Join(" and ", same))));
        Assert.DoesNotContain(names, name => name.AsSpan().ContainsAny("\\:*?\"<>|") || name.Split('/').Any(part => part.EndsWith(' ') || part.EndsWith('.')));
    }
}
