namespace Pemko.Game.Rewards;

/// <summary>Passes what happens in the clip of one thing on to the whole screen: <c>[0.3, "OnHitAnimationEvent", "Entry"]</c> in the clip.</summary>
public sealed class AnimationEventManager : Component
{
    static readonly PerRun<Action<string>?> listeners = new(() => null);

    /// <summary>Listen while you are enabled, and only to the words that you know.</summary>
    public static event Action<string> OnAnimationEventFire
    {
        add => listeners.Value += value;
        remove => listeners.Value -= value;
    }

    public void OnHitAnimationEvent(string text) => listeners.Value?.Invoke(text);
}
