using System.Numerics;

namespace Pemko.Game.Modes.Tracing.Patterns;

/// <summary>Balloons side by side, and a line that joins some of them.</summary>
public sealed class BalloonGrid : Component
{
    const float BetweenBalloons = .1f;

    /// <summary>How far from its middle a balloon is still meant, as a part of the distance to the next one.</summary>
    const float Reach = .42f;

    /// <summary>Width of a balloon, measured the same way.</summary>
    const float Filled = .86f;

    readonly List<PatternBalloon> balloons = [];
    float distance;

    public PatternBalloon Template { get; set; } = null!;
    public SceneObject Place { get; set; } = null!;
    public Curve Line { get; set; } = null!;

    /// <summary>New balloons, not yet seen.</summary>
    public void Fill(int size, IReadOnlyList<string> pictures)
    {
        foreach (var old in balloons) old.Object.Destroy();
        balloons.Clear();
        Line.Points = [];
        distance = Object.Size.X / (size + .16f);
        for (int x = 0; x < size; x++)
            for (int y = 0; y < size; y++)
            {
                var balloon = Template.Object.Copy(Place).Need<PatternBalloon>();
                balloon.SetBalloonData((x, y), pictures[x * size + y]);
                balloon.Object.AnchoredPosition = new Vector2(x - (size - 1) / 2f, (size - 1) / 2f - y) * distance;
                balloon.Object.Scale = new(distance * Filled / Template.Object.Size.X);
                balloon.Object.Active = true;
                balloons.Add(balloon);
            }
    }

    public IEnumerator<Wait> Enter(Action sound) => Tell("Balloon_Entry_1", sound);

    public IEnumerator<Wait> Leave() => Tell("Balloon_NormalExit", () => { });

    public PatternBalloon this[(int X, int Y) cell] => balloons.Find(balloon => balloon.Cell == cell)!;

    /// <summary>The balloon at a place of this object.</summary>
    public PatternBalloon? At(Vector2 place) => balloons.Find(balloon => Vector2.Distance(balloon.Object.AnchoredPosition, place) < distance * Reach);

    /// <summary>Lets the line grow from its last balloon to another one.</summary>
    public void Grow(Curve line, PatternBalloon from, PatternBalloon to, float seconds)
    {
        var (start, way) = (from.Object.AnchoredPosition, to.Object.AnchoredPosition - from.Object.AnchoredPosition);
        if (line.Points.Count == 0) line.Points.Add(start);
        line.Points.Add(start);
        int end = line.Points.Count - 1;
        Object.Animate(0, 1, seconds, part =>
        {
            if (line.Points.Count > end) line.Points[end] = start + way * part;
        }).Ease(Ease.Linear);
    }

    IEnumerator<Wait> Tell(string trigger, Action sound)
    {
        foreach (var balloon in balloons.ToArray())
        {
            balloon.PlayAnimation(trigger);
            sound();
            yield return Wait.Seconds(BetweenBalloons);
        }
    }
}
