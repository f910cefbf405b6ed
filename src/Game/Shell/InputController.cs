namespace Pemko.Game.Shell;

/// <summary>
/// The input gate. Every handler of a tap, a drag or a key asks <see cref="canInput"/> first. It counts real time, so it opens even while the game's
/// time stands still, and the latest request decides.
/// </summary>
public sealed class InputController : Singleton<InputController>
{
    static readonly PerRun<bool> gate = new(() => true);
    static readonly PerRun<Action<bool>?> backHandlers = new(() => null);

    Routine? reopening;

    public static bool canInput
    {
        get => gate.Value;
        private set => gate.Value = value;
    }

    /// <summary>A first-run help owns the screen: the back key is ignored.</summary>
    public bool IsIntialHelpEnable { get; set; }

    /// <summary>The back key was accepted. False: it does not pass a closed gate, as close buttons do.</summary>
    public static event Action<bool> OnBackButtonPressedEvent
    {
        add => backHandlers.Value += value;
        remove => backHandlers.Value -= value;
    }

    public void DisableInput()
    {
        StopRoutine(reopening);
        canInput = false;
    }

    public void EnableInput()
    {
        StopRoutine(reopening);
        canInput = true;
    }

    /// <summary>Closes the gate for some seconds of real time, whatever was asked before.</summary>
    public void DisableInputForDelay(float delay)
    {
        DisableInput();
        reopening = StartRoutine(EnableInputAfterDelay(delay));
    }

    public void DisableInputForDelayKeyBoard(float delay) => DisableInputForDelay(delay);

    protected override void OnCreated() => canInput = false;

    protected override void OnFrame()
    {
        if (World.Keyboard.WasPressed(Key.Escape) && AcceptsBackKey()) backHandlers.Value?.Invoke(false);
    }

    bool AcceptsBackKey()
    {
        var top = StackManager.Instance.GetPeekScreenName();
        return canInput && !IsIntialHelpEnable && top is not ("PemkoRoom" or "NewActivityCC") && !StackManager.Instance.IsBackAllowed(top);
    }

    IEnumerator<Wait> EnableInputAfterDelay(float delay)
    {
        if (delay > 0) yield return Wait.RealSeconds(delay);
        canInput = true;
    }
}
