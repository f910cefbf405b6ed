namespace Pemko.Game.Modes.Tracing.Shapes;

/// <summary>
/// The hand passes over the three forms: after a while, and at once when the finger has missed three times. It comes whatever the family says of hints, since
/// nothing else leads on from here.
/// </summary>
public sealed partial class Mode48
{
    const float ToNewChild = 3, ToOthers = 10, AtOnce = .5f;
    const int Misses = 3;

    int wrongMatchCount;
    Routine? help;

    public SceneObject Hand { get; set; } = null!;

    void OnMissed()
    {
        Host.MarkHelped();
        bool isLost = ++wrongMatchCount % Misses == 0;
        if (Drag.Target != null) StartHelp(isLost ? AtOnce : ToOthers);
    }

    void StartHelp() => StartHelp(Host.WasHelped ? ToOthers : ToNewChild);

    void StartHelp(float after)
    {
        CancelCall(StartHandhelp);
        CallAfter(after, StartHandhelp);
    }

    void StartHandhelp() => help = StartRoutine(ShowRun());

    void StopHandhelp()
    {
        CancelCall(StartHandhelp);
        StopRoutine(help);
        Host.callMotivationSoundifidle();
        Hand.KillAnimations();
        if (Hand.Active)
            foreach (var cell in currentPattern) cell.PlayAnimation("ForceIdle");
        Hand.Active = false;
    }

    IEnumerator<Wait> ShowRun()
    {
        while (true)
        {
            Hand.Position = currentPattern[0].Object.Position;
            Hand.Active = true;
            Hand.AnimateOpacity(1, .2f);
            yield return Wait.Seconds(.3);
            foreach (var cell in currentPattern)
            {
                Hand.AnimatePosition(cell.Object.Position, .5f).Ease(Ease.SineInOut);
                yield return Wait.Seconds(.5);
                cell.PlayAnimation("Select");
            }
            yield return Wait.Seconds(.8);
            Hand.AnimateOpacity(0, .3f);
            foreach (var cell in currentPattern) cell.PlayAnimation("Deselect");
            yield return Wait.Seconds(1);
        }
    }
}
