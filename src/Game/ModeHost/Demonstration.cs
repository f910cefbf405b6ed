using Pemko.Game.Family;

namespace Pemko.Game.ModeHost;

/// <summary>
/// A hint hand of the mode's own, for boards on which nothing is simply tapped or carried. The mode only says how the hand moves; it comes in the times that the
/// row of the mode gives, shows the same again and again, and is gone as soon as the child does something.
/// </summary>
/// <param name="pass">What it shows once.</param>
/// <param name="undo">Takes back what it left on the board.</param>
/// <param name="isOptional">Families who want no hints see it only until the child knows the mode. Else it comes always: nothing else would lead on.</param>
public sealed class Demonstration(Mode mode, SceneObject hand, Func<IEnumerator<Wait>> pass, Action? undo = null, bool isOptional = false)
{
    const float Rest = 1.2f, FadeIn = .2f, FadeOut = .3f, LeastWait = 1.2f;

    Routine? showing;

    static ActivityView Host => ActivityView.Instance!;

    /// <summary>It shows, or will in a while.</summary>
    internal bool IsArmed => showing != null;

    /// <summary>It is to come.</summary>
    /// <param name="after">Seconds; none: as the row says.</param>
    public void Arm(float? after = null)
    {
        Hide();
        float wait = after ?? mode.Row.HintWait(Host.WasHelped, isTap: false);
        bool isWanted = !isOptional || !Host.WasHelped || FamilySwitch.Hints.IsOn;
        if (isWanted && !Host.IsLevelCompleted && float.IsFinite(wait)) showing = mode.StartRoutine(Show(wait));
    }

    /// <summary>The child tried something that wasn't right.</summary>
    public void ArmAfterTry() => Arm((float)Math.Max(LeastWait, Host.WaitAfterTry()));

    /// <summary>Something was right.</summary>
    public void ArmAfterAnswer()
    {
        Host.ForgetTries();
        Arm();
    }

    /// <summary>The child has begun by itself.</summary>
    public void Touched()
    {
        Hide();
        Host.MarkHelped();
        Host.callMotivationSoundifidle();
    }

    public void Hide()
    {
        mode.StopRoutine(showing);
        showing = null;
        if (!hand.Active) return;
        hand.KillAnimations();
        hand.Active = false;
        undo?.Invoke();
    }

    IEnumerator<Wait> Show(float after)
    {
        yield return Wait.Seconds(after);
        yield return Wait.Until(() => World.Current.Pointers.Held.All(finger => finger.IsResting));       // it is for a child that waits
        while (true)
        {
            hand.GetOrAdd<Group>().Opacity = 0;
            hand.Active = true;
            hand.AnimateOpacity(1, FadeIn);
            using (var steps = pass())
                while (steps.MoveNext()) yield return steps.Current;
            hand.AnimateOpacity(0, FadeOut);
            yield return Wait.Seconds(FadeOut);
            undo?.Invoke();
            hand.Active = false;
            yield return Wait.Seconds(Rest);
        }
    }
}
