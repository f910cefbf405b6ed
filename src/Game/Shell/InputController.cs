using System.Runtime.CompilerServices;

namespace Pemko.Game.Shell;

/// <summary>
/// The input gate. Every handler of a tap, a drag or a key asks <see cref="canInput"/> first. Whoever only wants a moment of rest closes it for some
/// seconds: they are real ones, so it opens even while the game's time stands still, and the latest request decides. Whoever changes the screen holds it
/// (<see cref="Hold"/>), and then nobody else can open it.
/// </summary>
public sealed class InputController : Singleton<InputController>
{
    static readonly PerRun<double> opensAt = new(() => 0);
    static readonly PerRun<Holds> holders = new(() => new());

    /// <summary>Between two answers of the back key: a child that hammers on it would make windows flicker.</summary>
    const double BackKeyRest = .6;

    double restsUntil;

    public static bool canInput => !IsHeld && World.Current.Clock.RealNow >= opensAt.Value;

    /// <summary>The screen changes.</summary>
    internal static bool IsHeld => holders.Value.Any;

    /// <summary>A first-run help owns the screen: the back key is ignored.</summary>
    public bool IsIntialHelpEnable { get; set; }

    /// <summary>The back key was accepted. False: it does not pass a closed gate, as close buttons do.</summary>
    public static Signal<Action<bool>> OnBackButtonPressedEvent { get; } = new();

    /// <summary>
    /// Keeps the gate closed until the result is disposed. Take it at the beginning of the routine that changes the screen, and the gate opens however the
    /// change ends, even when its object goes in the middle of it: <c>using var rest = InputController.Instance.Hold();</c>
    /// </summary>
    /// <param name="who">Filled in by itself; the stage shows it when a gate stays closed: <c>print InputController.holders</c></param>
    public IDisposable Hold([CallerMemberName] string who = "") => holders.Value.Take(who);

    public void DisableInput() => opensAt.Value = double.PositiveInfinity;

    public void EnableInput() => opensAt.Value = 0;

    /// <summary>Closes the gate for some seconds of real time, whatever was asked before.</summary>
    public void DisableInputForDelay(float delay) => opensAt.Value = World.Clock.RealNow + delay;

    public void DisableInputForDelayKeyBoard(float delay) => DisableInputForDelay(delay);

    protected override void OnCreated() => DisableInput();

    protected override void OnFrame()
    {
        if (!World.Keyboard.WasPressed(Key.Escape) || World.Clock.RealNow < restsUntil || !AcceptsBackKey()) return;
        if (!StackManager.IsSpecialScreen(StackManager.Instance.PeekScreen())) restsUntil = World.Clock.RealNow + BackKeyRest;      // in play two quick ones lead home
        OnBackButtonPressedEvent.Tell(hear => hear(false));
    }

    bool AcceptsBackKey()
    {
        var top = ScreenTraits.Of(StackManager.Instance.PeekScreen());
        return canInput && !IsIntialHelpEnable && top is { IgnoresBackKey: false, IsReward: false };
    }
}
