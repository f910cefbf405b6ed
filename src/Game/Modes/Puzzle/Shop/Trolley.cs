namespace Pemko.Game.Modes.Puzzle.Shop;

/// <summary>Whatever moves the trolley turns its wheels.</summary>
public sealed class Trolley : Component
{
    const float Radius = 15;

    float lastX;

    public List<SceneObject> Wheels { get; set; } = [];

    protected override void OnEnabled() => lastX = Object.AnchoredPosition.X;

    protected override void OnFrame()
    {
        float way = Object.AnchoredPosition.X - lastX;
        lastX += way;
        foreach (var wheel in Wheels) wheel.Rotation -= way / Radius * 180 / MathF.PI;
    }
}
