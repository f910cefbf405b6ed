using System.Numerics;
using Pemko.Engine.Resources.Data;

namespace Pemko.Workshop.Mockups;

/// <summary>A composed picture: its pieces from back to front, placed from the upper left of the stage, y downwards.</summary>
sealed record MockupFile
{
    public required MockupItem[] Items { get; init; }
    public float Width { get; init; } = 1136;
    public float Height { get; init; } = 640;

    /// <summary>Of films, which are no screens.</summary>
    public DataNode? Title { get; init; }
    public DataNode? Length { get; init; }
    public DataNode? Say { get; init; }
    public DataNode? Move { get; init; }
    public DataNode? Camera { get; init; }
    public string? Voice { get; init; }
    public float Speaks { get; init; }

    internal static MockupFile Read(string file) => DataFile.Read(file, File.ReadAllText(file)).As<MockupFile>();
}

/// <summary>A piece. Its letters are those of the files.</summary>
sealed record MockupItem
{
    /// <summary>svg, png, nine, text, box, path, rig, effect or scene.</summary>
    public required string T { get; init; }
    public string? Name { get; init; }
    public string? F { get; init; }
    public float X { get; init; }
    public float Y { get; init; }

    /// <summary>The point of the piece that lies at X, Y, in parts of its size.</summary>
    public float Ax { get; init; }
    public float Ay { get; init; }

    public float S { get; init; } = 1;
    public float R { get; init; }
    public float O { get; init; } = 1;
    public int Flip { get; init; }
    public string? Pin { get; init; }

    /// <summary>Left, top, width, height and corner of the rectangle inside which it shows.</summary>
    public float[]? Mask { get; init; }

    // pictures
    public Vector2? Fit { get; init; }
    public string? Tint { get; init; }
    public string? Mul { get; init; }
    public string? Matrix { get; init; }

    // panels and boxes
    public float W { get; init; }
    public float H { get; init; }
    public float[]? B { get; init; }
    public float Rad { get; init; }
    public string? Fill { get; init; }

    // texts
    public string? Text { get; init; }
    public float Size { get; init; }
    public string? Align { get; init; }
    public string? Font { get; init; }
    public float? Wrap { get; init; }
    public float Max { get; init; } = 400;
    public float? Lead { get; init; }
    public int Lines { get; init; } = 1;

    // characters
    public string? Dir { get; init; }
    public DataNode? Pose { get; init; }
    public DataNode? Show { get; init; }
    public DataNode? Play { get; init; }
    public (string Name, float Time)? Motion { get; init; }

    // drawn shapes, effects and films
    public string? D { get; init; }
    public string? Stroke { get; init; }
    public float Sw { get; init; }
    public float Time { get; init; }
    public int Seed { get; init; }
    public DataNode? Tracks { get; init; }
}
