using Pemko.Engine.Sound;

namespace Pemko.Engine.Tests.Sound;

/// <summary>Both files hold half a second of silence and half a second of a tone.</summary>
public class ClipTests
{
    internal static SoundClip Half(string ending = "ogg") => new("half", () => File.OpenRead(Path.Combine(AppContext.BaseDirectory, "Sound", "half." + ending)));

    [Theory, InlineData("ogg"), InlineData("opus")]
    public void Lengths_are_exact_so_that_loops_have_no_seam(string ending)
    {
        var clip = Half(ending);
        Assert.Equal(1, clip.Length, 1e-4);
        using var samples = clip.Open();
        var all = new float[samples.Rate * 2];
        int count = 0;
        while (samples.Read(all.AsSpan(count, 1000)) is > 0 and var more) count += more;
        Assert.Equal(samples.Rate, count);
        // Cut at the wrong place, the tone would begin early or end before the clip does.
        Assert.All(all[..(count / 2 - 500)], sample => Assert.InRange(sample, -0.05f, 0.05f));
        Assert.InRange(all[(count - 100)..count].Max(), 0.3f, 0.6f);
    }

    [Theory, InlineData("ogg"), InlineData("opus")]
    public void Loudness_follows_the_sound(string ending)
    {
        var clip = Half(ending);
        Assert.InRange(clip.LoudnessAt(0.2), 0, 0.05f);
        Assert.InRange(clip.LoudnessAt(0.8), 0.9f, 1);
    }

    [Theory, InlineData(""), InlineData("no sound at all, but long enough to hold a header of a page"), InlineData("OggS")]
    public void What_is_no_sound_has_no_length(string content)
    {
        var clip = new SoundClip("broken", () => new MemoryStream(System.Text.Encoding.ASCII.GetBytes(content)));
        Assert.Equal(0, clip.Length);
        Assert.Equal(0, clip.LoudnessAt(0));
    }

    [Theory, InlineData("ogg"), InlineData("opus")]
    public void A_damaged_header_is_silence_and_takes_no_room(string ending)
    {
        var whole = File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "Sound", "half." + ending));
        for (int i = 0; i < 60; i++)
        {
            var damaged = (byte[])whole.Clone();
            damaged[i] ^= 0xff;
            damaged[damaged.AsSpan().LastIndexOf("OggS"u8) + 6 + i % 8] ^= 0x7f;       // how long it lasts
            Assert.InRange(new SoundClip("damaged", () => new MemoryStream(damaged)).Length, 0, 3600);
            Assert.InRange(new SoundClip("cut off", () => new MemoryStream(whole[..i])).Length, 0, 0);
        }
    }

    [Fact]
    public void Short_clips_are_decoded_once_until_others_need_the_room()
    {
        int opened = 0;
        SoundClip Counted() => new("half", () => { opened++; return File.OpenRead(Path.Combine(AppContext.BaseDirectory, "Sound", "half.ogg")); });
        var (a, b, c) = (Counted(), Counted(), Counted());
        var cache = new ClipCache(capacity: 2 * 44100);
        void Play(SoundClip clip)
        {
            using var samples = cache.Open(clip);
            Assert.Equal(44100, samples.Read(new float[50000]));
            Assert.Equal(0, samples.Read(new float[10]));
        }
        foreach (var clip in new[] { a, b, a, c }) Play(clip);        // c pushes b out
        int before = opened;
        Play(a);
        Assert.Equal(before, opened);
        Play(b);
        Assert.Equal(before + 1, opened);
    }
}
