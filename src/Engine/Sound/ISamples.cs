namespace Pemko.Engine.Sound;

/// <summary>The samples of a clip, read piece by piece from its beginning.</summary>
public interface ISamples : IDisposable
{
    /// <summary>Samples a second, for each channel.</summary>
    int Rate { get; }

    int Channels { get; }

    /// <summary>Fills the buffer, the channels taking turns, and returns how many samples it wrote; 0 at the end.</summary>
    int Read(Span<float> into);
}
