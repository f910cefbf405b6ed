using System.Numerics;

namespace Pemko.Game.Modes.Puzzle.Shop;

/// <summary>Blocks that run past the child, each with one thing. Behind the wall a block jumps back to the beginning and gets the next thing.</summary>
public sealed class Belt : Component
{
    /// <summary>Seconds from one end to the other.</summary>
    const float objMoveTotalTime = 25;

    const float Nudge = 6;

    Vector2 arrowPlace;
    float nudged;

    public bool isLtoR { get; set; }

    public bool IsPaused { get; set; }

    /// <summary>Half the length of all blocks.</summary>
    public float posRight { get; set; } = 426;

    /// <summary>Points the way, and nudges it once a second while the belt runs.</summary>
    public SceneObject Arrow { get; set; } = null!;

    /// <summary>A block begins anew.</summary>
    internal event Action<SceneObject>? Restarted;

    protected override void OnStarted() => arrowPlace = Arrow.AnchoredPosition;

    protected override void OnFrame()
    {
        if (IsPaused) return;
        float direction = isLtoR ? 1 : -1, way = direction * (float)World.Clock.Delta * 2 * posRight / objMoveTotalTime;
        nudged += (float)World.Clock.Delta;
        Arrow.AnchoredPosition = arrowPlace + new Vector2(direction * Nudge * MathF.Abs(MathF.Sin(nudged * MathF.PI)), 0);
        foreach (var block in Object.Children)
        {
            float x = block.AnchoredPosition.X + way;
            bool isOver = Math.Abs(x) > posRight && x > 0 == isLtoR;
            block.AnchoredPosition = new(isOver ? x - MathF.CopySign(2 * posRight, x) : x, 0);
            if (isOver) Restarted?.Invoke(block);
        }
    }
}
