namespace Pemko.Engine.Skeletons;

/// <summary>Left becomes right: names that end with -l or -r, and the few that say it in words.</summary>
static class Mirroring
{
    /// <summary>Bones, slots, pictures and tracks: "hand-l.r" becomes "hand-r.r".</summary>
    public static string Other(string name)
    {
        int dot = name.IndexOf('.'), end = dot < 0 ? name.Length : dot;
        if (end < 2 || name[end - 2] != '-' || name[end - 1] is not ('l' or 'r')) return name;
        return name[..(end - 1)] + (name[end - 1] == 'l' ? 'r' : 'l') + name[end..];
    }

    public static string OtherPicture(string name) => name switch
    {
        "eyes-left" => "eyes-right",
        "eyes-right" => "eyes-left",
        "side" => "side-left",
        "side-left" => "side",
        "side-front" => "side-front-left",
        "side-front-left" => "side-front",
        _ => Other(name),
    };

    /// <summary>A tail stays on its side, whoever turns.</summary>
    public static bool Negates(string track) => !track.StartsWith("tail", StringComparison.Ordinal) && Turns(track);

    static bool Turns(string track) => track is "turn" or "look" || track.StartsWith("knee-", StringComparison.Ordinal)
        || track.EndsWith(".r", StringComparison.Ordinal) || track.EndsWith(".x", StringComparison.Ordinal);
}
