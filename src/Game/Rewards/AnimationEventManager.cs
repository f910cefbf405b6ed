namespace Pemko.Game.Rewards;

/// <summary>Passes what happens in the clip of one thing on to the whole screen: <c>[0.3, "OnHitAnimationEvent", "Entry"]</c> in the clip.</summary>
public sealed class AnimationEventManager : Component
{
    /// <summary>Listen only to the words that you know.</summary>
    public static Signal<Action<string>> OnAnimationEventFire { get; } = new();

    public void OnHitAnimationEvent(string text) => OnAnimationEventFire.Tell(hear => hear(text));
}
