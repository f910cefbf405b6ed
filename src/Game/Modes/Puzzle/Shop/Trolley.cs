namespace Pemko.Game.Modes.Puzzle.Shop;

/// <summary>Whatever moves the trolley turns its wheels.</summary>
public sealed class Trolley : Component
{
    const float Radius = 15;

    float lastX;

    public List<SceneObject> Wheels { get; set; } = [];

    /// <summary>It stays where it is on the screen, and the ground passes below it.</summary>
    internal void Roll(float way, float seconds)
    {
        foreach (var wheel in Wheels) wheel.AnimateRotation(wheel.Rotation - Degrees(way), seconds).Ease(Ease.Linear);
    }

    protected override void OnEnabled() => lastX = Object.AnchoredPosition.X;

    protected override void OnFrame()
    {
        float way = Object.AnchoredPosition.X - lastX;
        lastX += way;
        if (way == 0) return;
        foreach (var wheel in Wheels) wheel.Rotation -= Degrees(way);
    }

    static float Degrees(float way) => way / Radius * 180 / MathF.PI;
}
