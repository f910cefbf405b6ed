namespace Pemko.Engine.Time;

/// <summary>What a routine waits for. Even a wait of 0 seconds costs one frame.</summary>
public readonly struct Wait
{
    internal enum Kind { Seconds, RealSeconds, Condition, Routine, EndOfFrame }

    internal Kind Reason { get; private init; }
    internal double Length { get; private init; }
    internal Func<bool>? Condition { get; private init; }
    internal Routine? Other { get; private init; }

    /// <summary>Goes on in the next frame.</summary>
    public static Wait Frame => default;

    /// <summary>Goes on after this frame has been drawn.</summary>
    public static Wait EndOfFrame => new() { Reason = Kind.EndOfFrame };

    public static Wait Seconds(double seconds) => new() { Length = seconds };

    public static Wait RealSeconds(double seconds) => new() { Reason = Kind.RealSeconds, Length = seconds };

    public static Wait Until(Func<bool> condition) => new() { Reason = Kind.Condition, Condition = condition };

    public static Wait For(Routine other) => new() { Reason = Kind.Routine, Other = other };
}
