using System.Buffers.Binary;

namespace Pemko.Engine.Sound;

/// <summary>What the first bytes of a sound file tell: music and effects are Vorbis, speech is Opus, which is far smaller for short lines.</summary>
readonly record struct ClipFormat(bool IsOpus, int Rate, int Channels, int Skip, long Samples)
{
    const int LongestSeconds = 3600;

    public double Seconds => Samples / (double)Rate;

    /// <summary>Reads only the beginning and the end of the file.</summary>
    public static ClipFormat Read(Stream file)
    {
        long samples = OggPages.LastPosition(file);
        file.Position = 0;
        var head = new OggPages(file).Next();
        if (head.StartsWith("\x1vorbis"u8))
            return Checked(new(false, BinaryPrimitives.ReadInt32LittleEndian(head[12..]), head[11], 0, samples));
        if (!head.StartsWith("OpusHead"u8)) throw new InvalidDataException("neither Vorbis nor Opus");
        int skip = BinaryPrimitives.ReadUInt16LittleEndian(head[10..]);
        return Checked(new(true, OpusSamples.FullRate, head[9], skip, samples - skip));
    }

    /// <summary>Room is taken by these numbers before the rest of a file is read.</summary>
    static ClipFormat Checked(in ClipFormat format) => format is { Rate: > 0, Channels: 1 or 2, Seconds: >= 0 and < LongestSeconds }
        ? format : throw new InvalidDataException("its beginning or its end is damaged");
}
