namespace Pemko.Game.Play;

/// <summary>A landscape behind the activities, from the sky to the ground under Pemko's feet.</summary>
public sealed class bg_Pattern : Component
{
    float way;

    public List<LandscapeLayer> Layers { get; set; } = [];

    public float Way
    {
        get => way;
        set
        {
            way = value;
            foreach (var layer in Layers) layer.Way = value;
        }
    }
}
