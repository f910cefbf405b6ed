using Pemko.Game.Family;
using Pemko.Game.ModeHost;

namespace Pemko.Game.Modes.Tracing.Patterns;

/// <summary>
/// A hand draws the pattern on the right: soon and always to a child who has never done it, later and only if the family likes hints to all others. It has a
/// line of its own, so nothing of it counts as the child's.
/// </summary>
public sealed partial class Mode46
{
    const float FirstWait = 1.5f, HintWait = 15, HandSeconds = 1.15f, Rest = .35f;

    Routine? helpCoroutine;

    public SceneObject _handHelp { get; set; } = null!;
    public Curve HelpLine { get; set; } = null!;

    void OnBegan()
    {
        Host.MarkHelped();
        ActivityView.Instance?.callMotivationSoundifidle();
        CancelHintInvoke();
    }

    void CheckForHandHelp()
    {
        if (!Host.WasHelped) StartHelp(FirstWait);
    }

    void ShowHintAfterDelay()
    {
        CancelCall(CallHint);
        CallAfter(HintWait, CallHint);
    }

    void CallHint()
    {
        if (Host.WasHelped && FamilySwitch.Hints.IsOn) StartHelp(.5f);
    }

    void CancelHintInvoke()
    {
        CancelCall(CallHint);
        StopRoutine(helpCoroutine);
        _handHelp.KillAnimations();
        _handHelp.Active = false;
        HelpLine.Points = [];
    }

    void StartHelp(float delay)
    {
        StopRoutine(helpCoroutine);
        helpCoroutine = StartRoutine(PlayHandAnimation(delay));
    }

    IEnumerator<Wait> PlayHandAnimation(float delay)
    {
        var grid = _gridOfUserPattern;
        while (true)
        {
            yield return Wait.Seconds(delay);
            _handHelp.Position = grid[_currentSelectedPath[0]].Object.Position;
            _handHelp.Active = true;
            _handHelp.AnimateOpacity(1, .2f);
            yield return Wait.Seconds(Rest);
            for (int i = 1; i < _currentSelectedPath.Length; i++)
            {
                var (from, to) = (grid[_currentSelectedPath[i - 1]], grid[_currentSelectedPath[i]]);
                from.PlayAnimation("Balloon_Normal_Scale");
                grid.Grow(HelpLine, from, to, HandSeconds);
                _handHelp.AnimatePosition(to.Object.Position, HandSeconds).Ease(Ease.Linear);
                yield return Wait.Seconds(HandSeconds + Rest);
            }
            _handHelp.AnimateOpacity(0, .3f);
            yield return Wait.Seconds(.6);
            HelpLine.Points = [];
        }
    }
}
