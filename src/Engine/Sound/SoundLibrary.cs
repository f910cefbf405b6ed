using System.Collections.Concurrent;
using Pemko.Engine.Resources;
using Pemko.Engine.Resources.Preparing;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Sound;

/// <summary>All clips by name ("effects/click-soft"), each read when it is first heard.</summary>
public sealed class SoundLibrary
{
    internal const string Folder = "Sounds/";

    readonly ResourceLibrary files;
    readonly ConcurrentDictionary<string, SoundClip> clips = new(StringComparer.OrdinalIgnoreCase);         // templates are read on other threads

    readonly Backstage backstage;

    internal SoundLibrary(World world) => (files, backstage) = (world.Resources, world.Service<Backstage>());

    /// <summary>None when there is no such clip; whoever asks for it decides whether that is a fault.</summary>
    public SoundClip? Find(string name)
    {
        if (clips.TryGetValue(name, out var clip) || !files.Has(Folder + name)) return clip;
        return clips.GetOrAdd(name, _ => new(name, () => files.Open(Folder + name) ?? throw new FileNotFoundException("its file can't be read")) { Backstage = backstage });
    }
}
