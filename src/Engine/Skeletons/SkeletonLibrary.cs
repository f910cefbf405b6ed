using Pemko.Engine.Resources.Data;
using Pemko.Engine.Resources.Preparing;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Skeletons;

/// <summary>All rigs by name, read once and shared by every skeleton that shows one.</summary>
public sealed class SkeletonLibrary : IDisposable
{
    const string Common = "common";

    readonly World world;
    readonly Func<string, Stream?> open;
    readonly ReadAhead<Rig?> reading;
    readonly Dictionary<string, Rig?> rigs = [];
    readonly Dictionary<Rig, RigArt> art = [];
    Motions? motions;
    RigFile common = new();

    /// <param name="open">Opens a file by its path below the skeletons' folder ("pemko/rig.json"); none when there is no such file.</param>
    public SkeletonLibrary(World world, Func<string, Stream?> open)
    {
        (this.world, this.open, reading) = (world, open, new(world.Service<Backstage>(), Read));
        world.AddStep(FramePhase.FrameEnd, () => { foreach (var one in art.Values) one.EndFrame(); });
    }

    internal SkeletonLibrary(World world) : this(world, name => world.Resources.TryOpen("Skeletons/" + name)) { }

    /// <summary>None, and a line in the log, when the rig is missing or damaged.</summary>
    public Rig? Find(string name)
    {
        if (rigs.TryGetValue(name, out var rig)) return rig;
        try { rig = reading.Take(name); }
        catch (Exception e) when (e is FormatException or KeyNotFoundException or ArgumentException) { world.Log.ErrorOnce($"The rig \"{name}\" is damaged: {e.Message}"); }
        if (rig == null) world.Log.ErrorOnce($"There is no rig \"{name}\"");
        return rigs[name] = rig;
    }

    /// <summary>Begins to read a rig, and tells whether that is done.</summary>
    internal bool IsRead(string name) => rigs.ContainsKey(name) || reading.Begin(name).IsCompleted;

    internal FigurePainter Painter { get; } = new();

    /// <summary>Blinking never takes a number from the game's own random source, so that a seed repeats a game whoever looks at it.</summary>
    internal Random Chance { get; } = new(1);

    internal RigArt ArtOf(Rig rig) => art.TryGetValue(rig, out var found) ? found : art[rig] = new(rig, open, world);

    Rig? Read(string name)
    {
        if (Data(name + "/rig.json")?.As<RigFile>() is not { } own) return null;
        lock (open)
            if (motions == null) (motions, common) = (new(Data), Data(Common + "/skeleton.json")?.As<RigFile>() ?? new());
        var parts = new RigParts();
        parts.Add(own, name);
        if (parts.Bones.Any(b => b.Role == BoneRole.Thigh)) parts.Add(common, Common);
        else parts.TakeHabits(common);
        foreach (string more in new[] { "faces", "clothes" })
            if (Data($"{name}/{more}.json")?.As<RigFile>() is { } file) parts.Add(file, name);
        return new(parts, motions);
    }

    DataNode? Data(string file)
    {
        using var stream = open(file);
        return stream == null ? null : DataFile.Read("Skeletons/" + file, stream);
    }

    public void Dispose()
    {
        foreach (var one in art.Values) one.Dispose();
        art.Clear();
        Painter.Dispose();
    }
}
