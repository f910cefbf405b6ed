using Pemko.Game.Shell;

namespace Pemko.Game.Play;

/// <summary>
/// The change from one screen of play to another, or to and from the home screen. There is only ever one: whatever is pressed meanwhile has no effect, and
/// touches and keys rest until the new screen stands.
/// </summary>
public sealed class Change : Component
{
    public bool IsUnderWay { get; private set; }

    /// <returns>false: another change is on its way, and this one doesn't happen</returns>
    public bool Begin(IEnumerator<Wait> steps)
    {
        if (IsUnderWay) return false;
        StartRoutine(Run(steps));
        return true;
    }

    IEnumerator<Wait> Run(IEnumerator<Wait> steps)
    {
        using var rest = InputController.Instance.Hold();
        IsUnderWay = true;
        yield return Wait.For(StartRoutine(steps));
        yield return Wait.For(StartRoutine(Get<Transition>()!.Settle()));
        IsUnderWay = false;
    }
}
