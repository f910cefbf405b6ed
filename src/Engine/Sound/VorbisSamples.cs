using NVorbis;

namespace Pemko.Engine.Sound;

sealed class VorbisSamples : ISamples
{
    readonly VorbisReader reader;

    /// <param name="from">Seconds into the sound.</param>
    public VorbisSamples(Stream file, double from = 0)
    {
        reader = new(file, closeOnDispose: true);
        if (from > 0) reader.SeekTo((long)(from * Rate));
    }

    public int Rate => reader.SampleRate;
    public int Channels => reader.Channels;

    public int Read(Span<float> into) => reader.ReadSamples(into[..(into.Length / Channels * Channels)]);

    public void Dispose() => reader.Dispose();
}
