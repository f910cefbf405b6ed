namespace Pemko.Game.Characters;

/// <summary>What Pemko is about during play.</summary>
public enum AnimationState
{
    /// <summary>Waits, or reacts to an answer.</summary>
    Normal,

    /// <summary>The child has been thinking for long: his next motion encourages it.</summary>
    MotivationSound,

    /// <summary>Dances until something else comes.</summary>
    Complete,

    /// <summary>On the way to the next activity.</summary>
    Transacrion,

    /// <summary>Beside the screen, or on the way in or out.</summary>
    TouchComplete,
}
