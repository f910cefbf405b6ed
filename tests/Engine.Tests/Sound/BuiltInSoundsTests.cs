using System.Globalization;
using Pemko.Engine.Resources;
using Pemko.Engine.Sound;

namespace Pemko.Engine.Tests.Sound;

public class BuiltInSoundsTests
{
    [Fact]
    public void Every_sound_can_be_played_and_stands_in_the_table_with_its_credits()
    {
        var folder = Path.Combine(ContentFolder.Find("Resources")!, "Sounds");
        var listed = new SortedSet<string>(StringComparer.Ordinal);
        foreach (var line in File.ReadLines(Path.Combine(folder, "sounds.csv")).Skip(1))
        {
            var name = line[..line.IndexOf(',')];
            var clip = new SoundClip(name, () => File.OpenRead(Path.Combine(folder, name)));
            Assert.Contains($",{clip.Length.ToString("F2", CultureInfo.InvariantCulture)},", line, StringComparison.Ordinal);
            listed.Add(name);
        }
        Assert.Equal(listed, Directory.EnumerateFiles(folder, "*.ogg", SearchOption.AllDirectories)
            .Select(file => Path.GetRelativePath(folder, file).Replace('\\', '/')).Order(StringComparer.Ordinal));
    }
}
