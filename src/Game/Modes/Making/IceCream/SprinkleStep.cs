using System.Numerics;
using Pemko.Game.Shell;

namespace Pemko.Game.Modes.Making.IceCream;

/// <summary>Seven sprinkles fall out of the shaker, each where the fewest lie.</summary>
public sealed class SprinkleStep : ToolStep
{
    const int Sprinkles = 7, Forms = 4;
    const float Apart = .2f, FallSeconds = .25f;

    readonly List<int> forms = [];

    public SceneObject SprinkalPanel { get; set; } = null!;

    /// <summary>One sprinkle, copied for each.</summary>
    public SceneObject cloneSprinkal { get; set; } = null!;

    protected override Vector2 Opening(float done) => new(MathF.Sin(done * 2.5f * MathF.Tau) * 34, 268);

    protected override IEnumerator<Wait> Give(SceneObject tool)
    {
        string kind = KindOf(tool);
        tool.Need("Top").Active = false;
        Host.Play(Clip);
        Object.Animate(0, 1, Sprinkles * Apart, done =>
        {
            tool.AnchoredPosition = PlaceOf(Opening(done)) + new Vector2(0, 9 * MathF.Sin(done * Sprinkles * MathF.Tau));
        }).Ease(Ease.Linear);
        for (int i = 0; i < Sprinkles; i++)
        {
            Fall(kind, Opening(i / (float)Sprinkles));
            if (i == Sprinkles / 2) Host.Play(Clip);
            yield return Wait.Seconds(Apart);
        }
        tool.Need("Top").Active = true;
        yield return Wait.Seconds(FallSeconds);
    }

    void Fall(string kind, Vector2 opening)
    {
        if (forms.Count == 0)
        {
            forms.AddRange(Enumerable.Range(1, Forms));
            forms.Shuffle();
        }
        int fewest = SprinkalPanel.Children.Min(place => place.Children.Count);
        var free = SprinkalPanel.Children.Where(place => place.Children.Count == fewest).ToList();
        var place = free[World.Random.Next(free.Count)];
        var sprinkle = cloneSprinkal.Copy(place);
        sprinkle.Need<Picture>().Sprite = $"modebundle_40/sprinkles/Sprinkle_{kind}_{forms[^1]}";
        forms.RemoveAt(forms.Count - 1);
        // A second and third one lie beside the first.
        var beside = fewest == 0 ? Vector2.Zero : new Vector2(World.Random.Next(-11, 12), World.Random.Next(-9, 10));
        (sprinkle.AnchoredPosition, sprinkle.Rotation, sprinkle.Active) = (opening - place.AnchoredPosition, World.Random.Next(360), true);
        sprinkle.AnimateAnchoredPosition(beside, FallSeconds).Ease(Ease.QuadIn).OnComplete(() => sprinkle.PunchScale(new(.5f), .3f, 3));
        sprinkle.AnimateRotation(sprinkle.Rotation + 200, FallSeconds);
    }
}
