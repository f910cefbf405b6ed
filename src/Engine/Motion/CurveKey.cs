namespace Pemko.Engine.Motion;

/// <summary>A point of a curve; the ease says how the value gets here from the key before.</summary>
public readonly record struct CurveKey(float Time, float Value, Ease Ease = Ease.SineInOut);
