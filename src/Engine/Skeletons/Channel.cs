namespace Pemko.Engine.Skeletons;

/// <summary>Where the numbers of a pose lie: five for each bone, then those that move the whole body.</summary>
static class Channel
{
    public const int Rotation = 0, X = 1, Y = 2, ScaleX = 3, ScaleY = 4, PerBone = 5;

    /// <summary>Counted from the end of the bones.</summary>
    public const int Turn = 0, Look = 1, Nod = 2, KneeLeft = 3, KneeRight = 4, OfBody = 5;

    static readonly string[] Parts = ["r", "x", "y", "sx", "sy"], Body = ["turn", "look", "nod", "knee-l", "knee-r"];

    public static bool IsScale(string track) => track.EndsWith(".sx", StringComparison.Ordinal) || track.EndsWith(".sy", StringComparison.Ordinal);

    /// <summary>The place of a track such as "head.r" or "turn"; -1 when the rig has no such thing.</summary>
    public static int Find(Rig rig, string track)
    {
        int dot = track.IndexOf('.');
        if (dot < 0) return Array.IndexOf(Body, track) is >= 0 and var body ? rig.Bones.Length * PerBone + body : -1;
        int bone = rig.FindBone(track[..dot]), part = Array.IndexOf(Parts, track[(dot + 1)..]);
        return bone < 0 || part < 0 ? -1 : bone * PerBone + part;
    }
}
