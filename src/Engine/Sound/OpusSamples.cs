using Concentus;

namespace Pemko.Engine.Sound;

sealed class OpusSamples : ISamples
{
    public const int FullRate = 48000;
    const int LongestPacket = FullRate * 120 / 1000;

    readonly OggPages pages;
    readonly IOpusDecoder decoder;
    readonly float[] decoded;
    int at, end;
    long skip, left;

    static OpusSamples() => OpusCodecFactory.AttemptToUseNativeLibrary = false;

    public OpusSamples(Stream file, ClipFormat format)
    {
        pages = new(file);
        Channels = format.Channels;
        (skip, left) = ((long)format.Skip * Channels, format.Samples * Channels);
        decoder = OpusCodecFactory.CreateDecoder(FullRate, Channels);
        decoded = new float[LongestPacket * Channels];
        pages.Next();       // who sings
        pages.Next();       // and what
    }

    public int Rate => FullRate;
    public int Channels { get; }

    public int Read(Span<float> into)
    {
        int written = 0;
        while (written < into.Length && left > 0 && (at < end || Decode()))
        {
            int count = (int)Math.Min(Math.Min(into.Length - written, end - at), left);
            decoded.AsSpan(at, count).CopyTo(into[written..]);
            at += count;
            written += count;
            left -= count;
        }
        return written;
    }

    public void Dispose()
    {
        pages.Dispose();
        decoder.Dispose();
    }

    /// <summary>The first samples only warm the decoder up; they are not part of the sound.</summary>
    bool Decode()
    {
        do
        {
            var packet = pages.Next();
            if (packet.IsEmpty) return false;
            end = decoder.Decode(packet, decoded, LongestPacket, false) * Channels;
            at = (int)Math.Min(skip, end);
            skip -= at;
        }
        while (at == end);
        return true;
    }
}
