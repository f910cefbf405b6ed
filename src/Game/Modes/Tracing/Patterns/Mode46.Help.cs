namespace Pemko.Game.Modes.Tracing.Patterns;

/// <summary>A hand draws the pattern on the right. It has a line of its own, so nothing of it counts as the child's.</summary>
public sealed partial class Mode46
{
    const float HandSeconds = 1.15f, Rest = .35f;

    public SceneObject _handHelp { get; set; } = null!;
    public Curve HelpLine { get; set; } = null!;

    IEnumerator<Wait> Demonstrate()
    {
        var grid = _gridOfUserPattern;
        _handHelp.Position = grid[_currentSelectedPath[0]].Object.Position;
        yield return Wait.Seconds(Rest);
        for (int i = 1; i < _currentSelectedPath.Length; i++)
        {
            var (from, to) = (grid[_currentSelectedPath[i - 1]], grid[_currentSelectedPath[i]]);
            from.PlayAnimation("Balloon_Normal_Scale");
            grid.Grow(HelpLine, from, to, HandSeconds);
            _handHelp.AnimatePosition(to.Object.Position, HandSeconds).Ease(Ease.Linear);
            yield return Wait.Seconds(HandSeconds);
            Reach(to, i);
            yield return Wait.Seconds(Rest);
        }
    }
}
