using System.Numerics;

namespace Pemko.Game.Modes.Making.Juice;

/// <summary>A glass with two layers of juice, a lid and a straw.</summary>
public sealed class JuiceGlass : Component
{
    /// <summary>From the bottom.</summary>
    public List<Picture> Layers { get; set; } = [];

    /// <summary>What runs into it, and its shade, one for each layer.</summary>
    public List<Picture> Flows { get; set; } = [];
    public List<Picture> Shades { get; set; } = [];

    public SceneObject Straw { get; set; } = null!;
    public SceneObject Lid { get; set; } = null!;

    /// <summary>Full at once.</summary>
    internal void Show(IReadOnlyList<ImageData39> juices)
    {
        for (int i = 0; i < Layers.Count; i++) (Layers[i].Tint, Layers[i].FillAmount) = (juices[i].juiceColor_1, 1);
    }

    internal void Fill(int layer, ImageData39 juice, float seconds)
    {
        (Layers[layer].Tint, Flows[layer].Tint, Shades[layer].Tint) = (juice.juiceColor_1, juice.juiceColor_1, juice.juiceColor_2);
        Layers[layer].AnimateFill(1, seconds).Ease(Ease.Linear);
        var flow = Flows[layer].Object.Parent!;
        (flow.Active, flow.Scale) = (true, new(1, 0));
        flow.AnimateScaleY(1, .15f);
        flow.AnimateScaleX(0, .2f).Delay(seconds).OnComplete(() => flow.Active = false);
    }

    internal void Empty(int layer, float seconds) => Layers[layer].AnimateFill(0, seconds);

    /// <summary>Lid and straw hop onto it.</summary>
    internal void Close()
    {
        foreach (var part in new[] { Straw, Lid })
        {
            part.Active = true;
            var place = part.AnchoredPosition;
            part.AnchoredPosition += new Vector2(0, 90);
            part.AnimateAnchoredPosition(place, .35f).Delay(part == Lid ? 0 : .25f).Ease(Ease.QuadIn);
        }
    }
}
