using NVorbis;

namespace Pemko.Engine.Sound;

sealed class VorbisSamples(Stream file) : ISamples
{
    readonly VorbisReader reader = new(file, closeOnDispose: true);

    public int Rate => reader.SampleRate;
    public int Channels => reader.Channels;

    public int Read(Span<float> into) => reader.ReadSamples(into[..(into.Length / Channels * Channels)]);

    public void Dispose() => reader.Dispose();
}
