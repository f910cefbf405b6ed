using Pemko.Engine.Resources.Data;

namespace Pemko.Engine.Skeletons;

/// <summary>What the file of a clip may say: its own tracks, or another clip or a row of them, and changes.</summary>
sealed record ClipFile
{
    public float Length { get; init; }

    /// <summary>For each joint and slot its keys: [seconds, number or picture, ease].</summary>
    public Dictionary<string, DataNode[]>? Tracks { get; init; }

    public string? Clip { get; init; }
    public DataNode[] Sequence { get; init; } = [];

    public (float From, float To)? Cut { get; init; }
    public bool Mirror { get; init; }
    public int Times { get; init; } = 1;
    public float Speed { get; init; }

    /// <summary>Pictures for the whole clip, by slot, and numbers that are added throughout, by track.</summary>
    public Dictionary<string, string> Show { get; init; } = [];
    public Dictionary<string, float> Add { get; init; } = [];

    public (float Time, string Name)[]? Events { get; init; }
    public (float From, float To)[]? Talk { get; init; }
    public bool? Loop { get; init; }
    public string? After { get; init; }
    public string? Before { get; init; }
    public string? Why { get; init; }
    public string? For { get; init; }

    /// <summary>For whoever places a character that leans into the picture: at which edge it was drawn to stand.</summary>
    public DataNode? Seen { get; init; }
}
