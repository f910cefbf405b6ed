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
            Assert.Contains($",{clip.Length:F2},", line, StringComparison.Ordinal);
            listed.Add(name);
        }
        Assert.Equal(listed, Directory.EnumerateFiles(folder, "*.ogg", SearchOption.AllDirectories)
            .Select(file => Path.GetRelativePath(folder, file).Replace('\\', '/')).Order(StringComparer.Ordinal));
    }

    /// <summary>A child who can't read has nothing but the voice.</summary>
    [Fact]
    public void Under_a_voice_every_tune_lies_nine_decibels_lower()
    {
        var voices = Directory.GetFiles(Path.Combine(ContentFolder.Find("Packs")!, "sound_en"), "*.opus", SearchOption.AllDirectories);
        var softest = voices.Order(StringComparer.Ordinal).Where((_, i) => i % 25 == 0).Min(Loudness);
        var loudest = Directory.GetFiles(Path.Combine(ContentFolder.Find("Resources")!, "Sounds", "music")).Max(Loudness) + 20 * Math.Log10(RoomForVoices.Low);
        Assert.InRange(softest - loudest, 9, 40);
    }

    /// <summary>In decibels, over the tenths of its first seconds in which something is heard; a voice comes out of both loudspeakers.</summary>
    static double Loudness(string file)
    {
        using var sound = new SoundClip(file, () => File.OpenRead(file)).Open();
        var tenth = new float[sound.Rate / 10 * sound.Channels];
        var powers = new List<double>();
        while (powers.Count < 150 && sound.Read(tenth) is > 0 and var count) powers.Add(tenth.Take(count).Sum(sample => (double)sample * sample) / count);
        return 10 * Math.Log10(powers.Where(power => power > powers.Max() / 20).Average());
    }
}
