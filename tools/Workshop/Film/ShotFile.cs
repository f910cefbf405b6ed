using System.Numerics;
using Pemko.Engine.Resources.Data;

namespace Pemko.Workshop.Film;

/// <summary>A drawn shot: its pieces from back to front, placed from the upper left of the stage, y downwards.</summary>
/// <param name="Move">For people: what the camera does.</param>
/// <param name="Speaks">When the voice begins.</param>
sealed record ShotFile(ShotItem[] Items, string Title, string Move, float Length, DataNode Camera, string Voice, float Speaks)
{
    internal static ShotFile Read(string file) => DataFile.Read(file, File.ReadAllText(file)).As<ShotFile>();
}

enum ShotKind { Svg, Nine, Path, Rig }

/// <summary>A piece. Its letters are those of the files.</summary>
sealed record ShotItem
{
    public required ShotKind T { get; init; }
    public float X { get; init; }
    public float Y { get; init; }
    public float S { get; init; } = 1;
    public float R { get; init; }
    public DataNode? Tracks { get; init; }

    /// <summary>Left, top, width, height and corner of the rectangle inside which it shows.</summary>
    public float[]? Mask { get; init; }

    // pictures: the file, the point that lies at X, Y, in parts of the size, and the size if it isn't the file's
    public string? F { get; init; }
    public float Ax { get; init; }
    public float Ay { get; init; }
    public Vector2? Fit { get; init; }
    public float W { get; init; }
    public float H { get; init; }

    // drawn shapes
    public string? D { get; init; }
    public string? Fill { get; init; }
    public string? Stroke { get; init; }
    public float Sw { get; init; }

    // characters
    public string? Dir { get; init; }
    public DataNode? Play { get; init; }
}
