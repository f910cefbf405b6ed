using Pemko.Engine.Scene;

namespace Pemko.Engine.StateMachines;

/// <summary>Writes the tracks of one clip at a time into the tree below a state machine.</summary>
sealed class ClipWriter(SceneObject owner)
{
    readonly Dictionary<(string Path, string Property), AnimatedProperty> properties = [];
    readonly Dictionary<SceneObject, AnimatedScale> scales = [];
    readonly List<(Track Track, AnimatedProperty Property)> playing = [];

    public void Take(ClipState state)
    {
        playing.Clear();
        foreach (var track in state.Tracks)
            if (Find(track) is { } property) playing.Add((track, property));
            else owner.World.Log.ErrorOnce($"{owner.Path}: \"{state.Name}\" animates {track.Path}.{track.Property}, which is not there");
    }

    public void Show(float time)
    {
        foreach (var (track, property) in playing)
            if (!property.IsGone) property.Write(track, time);
    }

    /// <summary>Puts a copy of the tree to where this one rests, so that the clips begin from there again.</summary>
    public void PutToRest(SceneObject copy)
    {
        foreach (var ((path, _), property) in properties)
            if (!property.IsGone && (path == "" ? copy : copy.Find(path)) is { } target) property.PutToRest(target);
    }

    AnimatedProperty? Find(Track track)
    {
        var key = (track.Path, track.Property);
        if (properties.TryGetValue(key, out var property) && !property.IsGone) return property;
        var target = track.Path == "" ? owner : owner.Find(track.Path);
        property = target == null ? null : AnimatedProperty.Open(target, track.Property, ScaleOf(target));
        if (property != null) properties[key] = property;
        return property;
    }

    AnimatedScale ScaleOf(SceneObject target) => scales.TryGetValue(target, out var scale) ? scale : scales[target] = new(target);
}
