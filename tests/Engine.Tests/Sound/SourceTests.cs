using Pemko.Engine.Scene;
using Pemko.Engine.Sound;
using Pemko.Engine.Time;

namespace Pemko.Engine.Tests.Sound;

public sealed class SourceTests : IDisposable
{
    readonly World world;
    readonly Speaker speaker = new();
    readonly SoundSource source;
    readonly SoundClip clip = ClipTests.Half(), other = ClipTests.Half("opus");
    readonly List<string> log = [];

    public SourceTests()
    {
        world = new(log: log.Add);
        world.Provide<ISoundOutput>(speaker);
        source = new SceneObject("lion", world.Root).Add<SoundSource>();
    }

    public void Dispose() => world.Dispose();

    void Wait(double seconds)
    {
        for (int frame = 0; frame < Math.Round(seconds * 60); frame++) world.Step();
    }

    [Fact]
    public void A_clip_ends_exactly_when_its_length_is_over()
    {
        var heard = new List<bool>();
        IEnumerator<Wait> Listen()
        {
            source.Clip = clip;
            source.Play();
            yield return Engine.Time.Wait.Seconds(clip.Length - 0.05f);
            heard.Add(source.IsPlaying);
            yield return Engine.Time.Wait.Seconds(0.05f);
            heard.Add(source.IsPlaying);
        }
        source.StartRoutine(Listen());
        Wait(1.1);
        Assert.Equal([true, false], heard);
    }

    [Fact]
    public void Pausing_stops_the_clips_time_and_loops_go_round()
    {
        source.Clip = clip;
        source.Loop = true;
        source.Play();
        Wait(2.25);
        Assert.Equal(0.25, source.Position, 1e-3);
        source.Pause();
        Wait(3);
        Assert.False(source.IsPlaying);
        source.Resume();
        Wait(0.25);
        Assert.Equal(0.5, source.Position, 1e-3);
        source.Loop = false;        // the present pass is the last
        Wait(0.4);
        Assert.True(source.IsPlaying);
        Wait(0.15);
        Assert.False(source.IsPlaying);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_looks_for_a_place_in_a_clip_hears_it_only_there(bool paused)
    {
        source.Clip = clip;
        source.Play();
        Wait(0.1);
        if (paused) source.Pause();
        for (int i = 1; i <= 10; i++)
        {
            source.Position = i * 0.05;
            Wait(1 / 60.0);
        }
        Assert.True(Assert.Single(speaker.Channels).Stopped);
        if (paused) source.Resume();
        Wait(0.25);
        Assert.Equal([true, false], speaker.Channels.Select(c => c.Stopped));
        Assert.InRange(source.Position, 0.74, 0.78);
    }

    [Fact]
    public void One_shots_overlap_and_outlast_a_restart_but_not_the_object()
    {
        source.PlayOneShot(clip);
        source.PlayOneShot(other);
        Wait(0.1);
        source.Clip = clip;
        source.Play();
        source.Clip = null;
        source.Play();
        Assert.Equal([false, false, true], speaker.Channels.Select(c => c.Stopped));
        Assert.True(source.IsPlaying);
        source.Object.Active = false;
        Assert.False(source.IsPlaying);
        Assert.All(speaker.Channels, c => Assert.True(c.Stopped));
        source.PlayOneShot(clip);
        Assert.Equal(3, speaker.Channels.Count);
        source.Clip = clip;
        source.PlaysWhenShown = true;
        source.Object.Active = true;
        Assert.True(source.IsPlaying);
    }

    [Fact]
    public void Volumes_multiply_and_reach_what_sounds_already()
    {
        var mixer = world.Mixer;
        source.Group = SoundGroup.Voice;
        source.Volume = 0.5f;
        source.PlayOneShot(clip, 0.5f);
        Assert.Equal(0.25f, speaker.Channels[0].Volume);
        mixer[SoundGroup.Voice] = 0.4f;
        mixer[SoundGroup.Music] = 0;
        Wait(0.1);
        Assert.Equal(0.1f, speaker.Channels[0].Volume, 1e-5);
    }

    [Fact]
    public void Tunes_and_noises_make_room_for_whoever_speaks_and_come_back()
    {
        var (voice, noise) = (new SceneObject("voice", world.Root).Add<SoundSource>(), new SceneObject("noise", world.Root).Add<SoundSource>());
        voice.Group = SoundGroup.Voice;
        (source.Group, source.Clip, source.Loop) = (SoundGroup.Music, clip, true);
        source.Play();
        Wait(0.2);
        voice.PlayOneShot(other);
        Wait(0.3);
        Assert.InRange(speaker.Channels[0].Volume, 0.1f, 0.3f);
        Assert.Equal(1, speaker.Channels[1].Volume);
        noise.PlayOneShot(clip);
        Wait(0.1);
        Assert.InRange(speaker.Channels[2].Volume, 0.4f, 0.6f);
        Wait(3);
        Assert.Equal(1, speaker.Channels[0].Volume);
        noise.PlayOneShot(clip);            // a balloon's snap, and at once the word for it
        voice.PlayOneShot(other);
        Wait(1 / 60.0);
        Assert.Equal(.5f, speaker.Channels[3].Volume);
    }

    [Fact]
    public void Every_request_is_noted_and_a_missing_clip_is_one_line_in_the_log()
    {
        var mixer = world.Mixer;
        source.Clip = new("Sounds/gone", () => throw new FileNotFoundException("no such file"));
        source.Play();
        source.Play();
        mixer.ReportMissing(SoundGroup.Voice, "Find the");
        source.PlayOneShot(clip);
        Assert.Equal([("Sounds/gone", false), ("Sounds/gone", false), ("Find the", false), ("half", true)], mixer.TakeRequests().Select(r => (r.Clip, r.Found)));
        Assert.Empty(mixer.TakeRequests());
        Assert.Equal(2, log.Count);
        Assert.Contains("no such file", log[0], StringComparison.Ordinal);
    }

    [Fact]
    public void Many_sounds_at_once_leave_head_room_and_the_volume_comes_back()
    {
        Wait(0.1);
        float usual = speaker.Volume;
        for (int i = 0; i < 12; i++)
        {
            var one = ClipTests.Half();
            one.LoudnessAt(0);      // measured, as after the first time it was heard
            source.PlayOneShot(one);
        }
        Wait(0.75);
        Assert.InRange(speaker.Volume * 0.5f * MathF.Sqrt(12), 0.8f, 1);
        Wait(2);
        Assert.Equal(usual, speaker.Volume);
    }

    [Fact]
    public void The_same_clip_is_heard_once_a_frame_unless_the_first_was_stopped()
    {
        source.PlayOneShot(clip);
        source.PlayOneShot(clip);
        Assert.Single(speaker.Channels);
        source.Stop();
        source.PlayOneShot(clip);
        Assert.Equal(2, speaker.Channels.Count);
        Wait(0.1);
        source.PlayOneShot(clip);
        Assert.Equal(3, speaker.Channels.Count);
    }

    [Fact]
    public void A_silent_twin_doesnt_keep_a_clip_from_being_heard()
    {
        source.PlayOneShot(clip, 0);
        source.PlayOneShot(clip);
        Assert.Equal([0, 1], speaker.Channels.Select(c => c.Volume));
    }

    [Fact]
    public void What_the_family_switched_off_doesnt_begin_and_falls_silent()
    {
        source.Group = SoundGroup.Music;
        source.Clip = other;
        source.Play();
        source.PlayOneShot(clip);
        world.Mixer.SoundOn = false;
        Wait(0.1);
        source.PlayOneShot(clip);
        Assert.Equal([1, 0], speaker.Channels.Select(c => c.Volume));
        source.PlayOneShot(clip, evenIfOff: true);
        Assert.Equal(1, speaker.Channels[2].Volume);

        world.Mixer.MusicOn = false;
        source.Play();
        Assert.False(source.Position > 0);
        Assert.Equal(3, speaker.Channels.Count);
    }

    sealed class Speaker : ISoundOutput
    {
        public float Volume { get; set; }
        public List<Channel> Channels { get; } = [];

        public ISoundChannel Play(SoundClip clip, double from, bool loop, float volume)
        {
            Channels.Add(new() { Volume = volume, Loop = loop });
            return Channels[^1];
        }
    }

    sealed class Channel : ISoundChannel
    {
        public float Volume { get; set; }
        public bool Loop { get; set; }
        public bool Paused { get; set; }
        public bool Stopped { get; private set; }

        public void Stop() => Stopped = true;
    }
}
