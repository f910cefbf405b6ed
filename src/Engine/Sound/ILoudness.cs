namespace Pemko.Engine.Sound;

/// <summary>Something that mouths can move to.</summary>
public interface ILoudness
{
    /// <summary>Right now, from 0 (silence) to 1.</summary>
    float Loudness { get; }
}
