namespace Pemko.Game.Modes.Train;

/// <summary>The little train: whatever moves it turns its wheels, lets the wagons jolt over the rails and the steam blow.</summary>
public sealed class Tracks : Component
{
    const float RodRadius = 9, Jolt = 1.6f, JoltEvery = 23, PuffSeconds = 2.4f, FullSpeed = 500;

    float lastX, angle, speed;
    float[] places = [], puffs = [];
    List<SceneObject> turning = [];

    /// <summary>Those of the engine; the wagons have theirs.</summary>
    public List<SceneObject> Wheels { get; set; } = [];

    /// <summary>Joins two wheels of the engine, and circles with them.</summary>
    public SceneObject Rod { get; set; } = null!;

    /// <summary>Engine and wagons.</summary>
    public List<SceneObject> Cars { get; set; } = [];

    /// <summary>Each rises from the chimney, where it lies in the template.</summary>
    public List<SceneObject> Steam { get; set; } = [];

    public SoundSource Noise { get; set; } = null!;

    protected override void OnEnabled()
    {
        lastX = Object.AnchoredPosition.X;
        turning = [.. Wheels, .. Object.GetInChildren<Wagon>(includeHidden: true).SelectMany(wagon => wagon.Wheels)];
        puffs = [.. Steam.Select((_, i) => (float)i / Steam.Count)];
        places = [.. Steam.Select(puff => puff.AnchoredPosition.X), Rod.AnchoredPosition.X, Rod.AnchoredPosition.Y, Steam[0].AnchoredPosition.Y];
    }

    protected override void OnFrame()
    {
        float way = Object.AnchoredPosition.X - lastX, delta = (float)World.Clock.Delta;
        lastX += way;
        if (delta <= 0) return;
        speed = Math.Clamp(MathF.Abs(way) / delta / FullSpeed, 0, 1);
        Noise.Volume = speed;
        Roll(way);
        for (int i = 0; i < Cars.Count; i++) Cars[i].AnchoredPosition = Cars[i].AnchoredPosition with { Y = speed * Jolt * MathF.Sin(lastX / JoltEvery + i * 1.9f) };
        for (int i = 0; i < Steam.Count; i++) Blow(i, delta);
    }

    void Roll(float way)
    {
        foreach (var wheel in turning) wheel.Rotation -= way / (wheel.Size.Y / 2) * 180 / MathF.PI;
        angle -= way / (Wheels[0].Size.Y / 2);
        Rod.AnchoredPosition = new(places[^3] + RodRadius * MathF.Cos(angle), places[^2] + RodRadius * MathF.Sin(angle));
    }

    /// <summary>While the train stands, it breathes; driving, it puffs, and the steam stays behind.</summary>
    void Blow(int i, float delta)
    {
        puffs[i] = (puffs[i] + delta / PuffSeconds * (1 + speed)) % 1;
        float age = puffs[i];
        Steam[i].AnchoredPosition = new(places[i] + age * (26 + speed * 190), places[^1] + age * 96);
        Steam[i].Scale = new(.25f + age * .95f);
        Steam[i].Need<Picture>().Opacity = MathF.Min(1, age * 8) * (1 - age * age);
    }
}
