using Pemko.Game.Shell;

namespace Pemko.Game.Garden;

/// <summary>All sounds of the garden, by the names of its table. Friends who are out of view are not heard.</summary>
public sealed class AudioControlNewCC : LiveInstance<AudioControlNewCC>
{
    readonly Dictionary<string[], List<string>> drawn = [];
    Dictionary<string, GardenSound> table = [];
    int tunes;

    public SoundSource Effects { get; set; } = null!;

    /// <summary>The garden's own tune.</summary>
    public SoundSource Music { get; set; } = null!;

    /// <param name="friend">Who says it, if it is said.</param>
    public void Play(string key, CharacterDragControl? friend = null)
    {
        if (!table.TryGetValue(key, out var sound)) return;       // a moment without a sound
        if ((friend?.IsZuli == true ? sound.Zuli : sound.Pemko) is { } said) friend?.Speak(Draw(said));
        else if (sound.Garden != null && friend?.IsInView != false) Effects.PlayOneShot(Draw(sound.Garden));
    }

    /// <summary>The name of a sound that a template gives to a toy. Unlike moments of a clip, it must have one.</summary>
    public string Known(string key)
    {
        if (key != "" && !table.ContainsKey(key)) World.Mixer.ReportMissing(SoundGroup.Effects, key, "GardenSounds.json doesn't have it");
        return key;
    }

    /// <summary>Sounds over and over where a friend plays, until the result is disposed: an engine, hoofs.</summary>
    public IDisposable Loop(CharacterDragControl friend, string key) => new Sounding(this, friend, key, isTune: false);

    /// <summary>Sounds once where a friend plays, or without a name nothing does. The garden's own tune waits until the result is disposed.</summary>
    public IDisposable Tune(CharacterDragControl friend, string key = "") => new Sounding(this, friend, key, isTune: true);

    public void StartBackgroundAudioClip()
    {
        if (tunes == 0 && !Music.IsPlaying) Music.Play();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        table = World.Resources.Json<Dictionary<string, GardenSound>>("DataFiles/GardenSounds") ?? [];
    }

    SoundClip? Draw(string[] clips)
    {
        if (!drawn.TryGetValue(clips, out var left)) drawn[clips] = left = [];
        string name = clips is [var only] ? only : World.Random.Take(left, clips);
        var clip = World.Sounds.Find(name);
        if (clip == null) World.Mixer.ReportMissing(SoundGroup.Effects, name);
        return clip;
    }

    sealed class Sounding : IDisposable
    {
        readonly AudioControlNewCC garden;
        readonly SoundSource source;
        readonly bool isTune;

        internal Sounding(AudioControlNewCC garden, CharacterDragControl friend, string key, bool isTune)
        {
            (this.garden, this.isTune) = (garden, isTune);
            source = friend.Object.Add<SoundSource>();
            (source.Loop, source.Volume) = (!isTune, friend.Voice.Volume);
            if (garden.table.TryGetValue(garden.Known(key), out var sound) && sound.Garden != null) source.Clip = garden.Draw(sound.Garden);
            source.Play();
            if (isTune && garden.tunes++ == 0) garden.Music.Stop();
        }

        public void Dispose()
        {
            if (source.IsDestroyed) return;
            source.Destroy();
            if (isTune && --garden.tunes == 0 && garden.IsRunning) garden.Music.Play();
        }
    }
}
