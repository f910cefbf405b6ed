using Pemko.Engine.Scene;

namespace Pemko.Engine.StateMachines;

/// <summary>Writes the tracks of one clip at a time into the tree below a state machine.</summary>
sealed class Pose(SceneObject owner)
{
    readonly Dictionary<(string Path, string Property), Channel> channels = [];
    readonly List<(Track Track, Channel Channel)> playing = [];

    public void Take(ClipState state)
    {
        playing.Clear();
        foreach (var track in state.Tracks)
            if (Find(track) is { } channel) playing.Add((track, channel));
            else owner.World.Log.ErrorOnce($"{owner.Path}: \"{state.Name}\" animates {track.Path}.{track.Property}, which is not there");
    }

    public void Show(float time)
    {
        foreach (var (track, channel) in playing)
            if (!channel.IsGone) channel.Write(track, time);
    }

    Channel? Find(Track track)
    {
        var key = (track.Path, track.Property);
        if (channels.TryGetValue(key, out var channel) && !channel.IsGone) return channel;
        var target = track.Path == "" ? owner : owner.Find(track.Path);
        channel = target == null ? null : Channel.Open(target, track.Property);
        if (channel != null) channels[key] = channel;
        return channel;
    }
}
