using System.Buffers.Binary;

namespace Pemko.Engine.Sound;

/// <summary>Reads the packets of an Ogg file, the wrapping that all our sounds share.</summary>
sealed class OggPages(Stream file) : IDisposable
{
    const int HeaderSize = 27;

    readonly byte[] header = new byte[HeaderSize];
    readonly byte[] lengths = new byte[255];
    byte[] packet = new byte[1024];
    int segment, segments;

    /// <summary>How far the sound has come at the end of the present page, in samples.</summary>
    public long Position { get; private set; }

    /// <summary>The next packet, valid until the next call; empty at the end.</summary>
    public ReadOnlySpan<byte> Next()
    {
        int size = 0;
        while (true)
        {
            while (segment == segments)         // pages may be empty
                if (!NextPage()) return [];
            int length = lengths[segment++];
            if (packet.Length < size + length) Array.Resize(ref packet, packet.Length * 2);
            file.ReadExactly(packet, size, length);
            size += length;
            if (length < 255) return packet.AsSpan(0, size);
        }
    }

    /// <summary>Where the last page ends: the length of the whole sound.</summary>
    public static long LastPosition(Stream file)
    {
        // A page is at most 65,307 bytes long, so its beginning lies in this last piece.
        var end = new byte[Math.Min(file.Length, 65_307)];
        file.Seek(-end.Length, SeekOrigin.End);
        file.ReadExactly(end);
        int page = end.AsSpan().LastIndexOf("OggS"u8);
        return page < 0 || page + HeaderSize > end.Length ? 0 : BinaryPrimitives.ReadInt64LittleEndian(end.AsSpan(page + 6));
    }

    public void Dispose() => file.Dispose();

    bool NextPage()
    {
        if (file.ReadAtLeast(header, HeaderSize, throwOnEndOfStream: false) < HeaderSize) return false;
        if (!header.AsSpan().StartsWith("OggS"u8)) throw new InvalidDataException("no Ogg page where one should begin");
        Position = BinaryPrimitives.ReadInt64LittleEndian(header.AsSpan(6));
        (segment, segments) = (0, header[26]);
        file.ReadExactly(lengths, 0, segments);
        return true;
    }
}
