namespace Pemko.Engine.Sound;

/// <summary>Something that mouths can move to.</summary>
public interface ILoudness
{
    /// <summary>From 0 (silence) to 1.</summary>
    /// <param name="ahead">Seconds from now.</param>
    float LoudnessIn(float ahead);
}
