using System.Numerics;

namespace Pemko.Game.Modes.Making.IceCream;

/// <summary>Syrup runs down the scoop, cream heaps up on it, while the bottle swings to and fro.</summary>
public sealed class PourStep : ToolStep
{
    const float Swings = 2.5f;

    /// <summary>What comes out of the opening.</summary>
    public Picture Stream { get; set; } = null!;

    /// <summary>Their pictures, without the number.</summary>
    public string StreamOf { get; set; } = "";
    public string Material { get; set; } = "";

    /// <summary>Where the opening begins and ends, and how far it swings.</summary>
    public Vector2 From { get; set; }
    public Vector2 To { get; set; }
    public float Width { get; set; }

    public float Seconds { get; set; } = 1.5f;

    /// <summary>Shows as much as has run.</summary>
    RunningMask Running => Target!.Need<RunningMask>("Running");

    protected override Vector2 Opening(float done) =>
        Vector2.Lerp(From, To, done) + new Vector2(MathF.Sin(done * Swings * MathF.Tau) * Width * (Running.Rises ? 1 - .8f * done : 1), 0);

    protected override IEnumerator<Wait> Give(SceneObject tool)
    {
        string kind = KindOf(tool);
        var (running, stream) = (Running, Stream.Object);
        (Stream.Sprite, running.Object.Need<Picture>("imgTarget").Sprite, running.Amount) = (StreamOf + kind, Material + kind, 0);
        (stream.Active, stream.Scale) = (true, new(1, 0));
        stream.AnimateScaleY(1, .12f);
        Host.Play(Clip);
        Object.Animate(0, 1, Seconds, done =>
        {
            stream.AnchoredPosition = Opening(done);
            tool.AnchoredPosition = PlaceOf(Opening(done));
            running.Amount = running.Rises ? done : done * .75f;
        }).Ease(Ease.Linear);
        yield return Wait.Seconds(Seconds);
        stream.AnimateScaleY(0, .12f).OnComplete(() => stream.Active = false);
        Board.Wobble(.5f);
        running.Animate(run => run.Amount, (run, amount) => run.Amount = amount, 1, .8f).Ease(Ease.SineOut);       // the last drops run on
        yield return Wait.Seconds(.25);
        if (running.Rises) Board.Sparkle(running.Object);
    }
}
