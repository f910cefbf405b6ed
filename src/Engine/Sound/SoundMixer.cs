using Pemko.Engine.Scene;

namespace Pemko.Engine.Sound;

/// <summary>Everything that sounds: volumes of the groups, head room, and a list of what was asked for.</summary>
public sealed class SoundMixer
{
    const int RequestsKept = 1000;

    readonly World world;
    readonly ISoundOutput output;
    readonly float[] volumes = [1, 1, 1, 1];
    readonly List<SoundSource> sources = [];
    readonly Queue<SoundRequest> requests = new();
    readonly HeadRoom headRoom = new();
    readonly RoomForVoices roomForVoices = new();

    /// <summary>What began in this frame. Ten balloons that burst together are one bang; ten times the same bang would only crackle.</summary>
    readonly List<PlayingSound> begun = [];

    public SoundMixer(World world)
    {
        this.world = world;
        output = world.Service<ISoundOutput>();
        world.AddStep(FramePhase.FrameEnd, Update);
    }

    /// <summary>Volume of a group, from 0 to 1; it may be animated.</summary>
    public float this[SoundGroup group]
    {
        get => volumes[(int)group];
        set => volumes[(int)group] = value;
    }

    /// <summary>The family's switches, so that whoever plays a sound needs not ask. What is off doesn't begin, and what sounds of it falls silent.</summary>
    public bool SoundOn { get; set; } = true;

    /// <summary>The tunes: clips of sources in the group Music. What sounds once over a tune is a sound.</summary>
    public bool MusicOn { get; set; } = true;

    /// <summary>A voice can be heard.</summary>
    public bool IsSpeaking => sources.Exists(source => source.Speaks);

    /// <summary>What was asked to sound since the last call.</summary>
    public SoundRequest[] TakeRequests()
    {
        var taken = requests.ToArray();
        requests.Clear();
        return taken;
    }

    /// <summary>For whoever looks a clip up by name and finds none: silence, and one line in the log.</summary>
    public void ReportMissing(SoundGroup group, string clip, string cause = "there is no such sound")
    {
        Note(new(world.Clock.Now, group, clip, false));
        world.Log.ErrorOnce($"\"{clip}\" stays silent: {cause}");
    }

    internal double Now => world.Clock.RealNow;

    internal PlayingSound? Play(SoundClip clip, SoundGroup group, SoundSwitch obeys, float volume, float share, bool loop, double from)
    {
        if (clip.Length <= 0)
        {
            ReportMissing(group, clip.Name, clip.Fault ?? "it is empty");
            return null;
        }
        if (!IsOn(obeys)) return null;
        Note(new(world.Clock.Now, group, clip.Name, true));
        volume *= share * this[group];
        bool sounds = begun.Exists(other => other.Clip == clip && !other.IsStopped && other.Heard >= volume);
        var sound = new PlayingSound(clip, sounds ? SilentOutput.Channel : output.Play(clip, from, loop, volume), Now - from, volume, loop) { Volume = share, Obeys = obeys };
        begun.Add(sound);
        return sound;
    }

    internal void Add(SoundSource source) => sources.Add(source);

    internal void Remove(SoundSource source) => sources.Remove(source);

    internal bool IsOn(SoundSwitch which) => which switch { SoundSwitch.Music => MusicOn, SoundSwitch.Sound => SoundOn, _ => true };

    void Note(SoundRequest request)
    {
        if (requests.Count == RequestsKept) requests.Dequeue();
        requests.Enqueue(request);
    }

    void Update()
    {
        begun.Clear();
        float power = 0;
        roomForVoices.Next(IsSpeaking);
        foreach (var source in sources) power += source.Update(this[source.Group], roomForVoices);
        output.Volume = headRoom.Next(MathF.Sqrt(power));
    }
}
