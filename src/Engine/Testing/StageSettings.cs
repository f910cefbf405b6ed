using System.Numerics;
using Pemko.Engine.Device;

namespace Pemko.Engine.Testing;

/// <summary>The machine and the family that the stage pretends.</summary>
public sealed record StageSettings
{
    public int Seed { get; init; } = 1;
    public Vector2 Size { get; init; } = new(1280, 800);
    public string Language { get; init; } = "EN";
    public string Country { get; init; } = "US";
    public KeyboardUse Keyboard { get; init; } = KeyboardUse.Off;
    public bool Online { get; init; } = true;

    /// <summary>Begins with the loading screen, as the program does, instead of what comes after it.</summary>
    public bool Boots { get; init; }

    /// <summary>A folder that keeps the game's files between starts; none: they last as long as the stage.</summary>
    public string? Data { get; init; }

    /// <summary>Date and time at the start; they go on with the game.</summary>
    public DateTimeOffset Date { get; init; } = new(2026, 5, 4, 10, 0, 0, TimeSpan.Zero);
}
