using Microsoft.Win32.SafeHandles;

namespace Pemko.Engine.Resources;

/// <summary>A file in a pack, read from where it lies.</summary>
sealed class PackedFile(SafeFileHandle handle, string pack, long start, long length) : Stream
{
    /// <summary>The whole pack's file, for whoever maps it.</summary>
    public string Pack => pack;

    /// <summary>Where in the pack this one begins.</summary>
    public long Start => start;

    public override long Length => length;
    public override long Position { get; set; }
    public override bool CanRead => true;
    public override bool CanSeek => true;
    public override bool CanWrite => false;

    public override int Read(Span<byte> into)
    {
        int count = RandomAccess.Read(handle, into[..(int)Math.Clamp(length - Position, 0, into.Length)], start + Position);
        Position += count;
        return count;
    }

    public override int Read(byte[] buffer, int offset, int count) => Read(buffer.AsSpan(offset, count));

    public override long Seek(long offset, SeekOrigin origin) =>
        Position = offset + origin switch { SeekOrigin.Begin => 0, SeekOrigin.Current => Position, _ => length };

    public override void Flush() { }
    public override void SetLength(long value) => throw new NotSupportedException();
    public override void Write(byte[] buffer, int offset, int count) => throw new NotSupportedException();
}
