namespace Pemko.Engine.Testing;

/// <summary>A wall clock that the game's own time moves on.</summary>
sealed class StageClock(DateTimeOffset start) : TimeProvider
{
    internal Func<double> Seconds { private get; set; } = () => 0;

    public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;

    public override DateTimeOffset GetUtcNow() => start.AddSeconds(Seconds());
}
