namespace Pemko.Engine.Motion;

/// <summary>How a value gets from its start to its end. The first one counts wherever none is named.</summary>
public enum Ease
{
    QuadOut, Linear,
    SineIn, SineOut, SineInOut,
    QuadIn, QuadInOut,
    CubicIn, CubicOut, CubicInOut,
    QuartIn, QuartOut, QuartInOut,
    ExpoIn, ExpoOut, ExpoInOut,
    BackIn, BackOut, BackInOut,
    BounceIn, BounceOut, BounceInOut,
    ElasticIn, ElasticOut, ElasticInOut,

    /// <summary>Goes a little too far and comes home, as soft things do.</summary>
    Settle,

    /// <summary>Stays at the start and jumps at the end.</summary>
    Hold,
}
