using System.Buffers.Binary;
using System.Text;
using Microsoft.Win32.SafeHandles;
using Pemko.Engine.Device;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Resources;

/// <summary>
/// Files that lie together, by name ("Texture/ui/play.svg"): in a folder, or in a pack, which is that folder in one file. Only what was found there has a name,
/// so no name leads outside. Any number of threads may read at once.
/// </summary>
public abstract class FileSet
{
    /// <summary>A pack is a ZIP file in which nothing is compressed. Called .zip, it would stay as large when the whole game is zipped.</summary>
    public const string PackEnding = ".pack";

    /// <param name="place">A folder or a pack. One that is damaged holds nothing, and the log tells why.</param>
    public static FileSet At(string place, Log log) => Directory.Exists(place) ? new Folder(place) : new Pack(place, log);

    /// <summary>"sound_en", be it a folder or a pack.</summary>
    public static string NameOf(string place) => new DirectoryInfo(place).Name.Replace(PackEnding, "");

    public abstract IEnumerable<string> Names { get; }

    /// <summary>In bytes.</summary>
    public abstract long LengthOf(string name);

    public abstract Stream Open(string name);

    sealed class Folder(string path) : FileSet
    {
        static readonly EnumerationOptions everything = new() { RecurseSubdirectories = true, AttributesToSkip = FileAttributes.Hidden | FileAttributes.ReparsePoint };

        public override IEnumerable<string> Names => Directory.EnumerateFiles(path, "*", everything).Select(file => Path.GetRelativePath(path, file).Replace('\\', '/'));

        public override long LengthOf(string name) => new FileInfo(Path.Combine(path, name)).Length;

        public override Stream Open(string name) => File.OpenRead(Path.Combine(path, name));
    }

    sealed class Pack : FileSet
    {
        const int EndSize = 22, EntrySize = 46, HeaderSize = 30;

        readonly string path;
        readonly SafeFileHandle pack = new();
        readonly Dictionary<string, (long Header, long Length)> files = [];

        public Pack(string path, Log log)
        {
            this.path = path;
            try
            {
                pack = File.OpenHandle(path);
                ReadTable();
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException or InvalidDataException or ArgumentException)
            {
                files.Clear();
                log.ErrorOnce($"{Path.GetFileName(path)} can't be read: {WholeFiles.Reason(error)}");
            }
        }

        public override IEnumerable<string> Names => files.Keys;

        public override long LengthOf(string name) => files[name].Length;

        /// <summary>A file begins behind its own header, which may be longer than the table says.</summary>
        public override Stream Open(string name)
        {
            var (at, length) = files[name];
            var header = Read(at, HeaderSize);
            return new PackedFile(pack, path, at + HeaderSize + UInt16(header, 26) + UInt16(header, 28), length);
        }

        /// <summary>It lies at the end, and tells the name, the length and the place of each file. What is hidden has no name in a folder either.</summary>
        void ReadTable()
        {
            long end = RandomAccess.GetLength(pack) - EndSize;
            var last = Read(Math.Max(0, end), EndSize);
            var (size, start) = (UInt32(last, 12), UInt32(last, 16));
            if (start + size != end) throw new InvalidDataException("it is damaged, or not all of it is there");
            for (ReadOnlySpan<byte> entry = Read(start, size); entry.Length > 0;)
            {
                if (UInt16(entry, 10) != 0) throw new InvalidDataException("it is compressed, and \"zip -0\" makes one that is not");
                int nameLength = UInt16(entry, 28);
                var name = Encoding.UTF8.GetString(entry.Slice(EntrySize, nameLength));
                bool isFolder = name.EndsWith('/'), isHidden = name.StartsWith('.') || name.Contains("/.");
                if (!isFolder && !isHidden) files[name] = (UInt32(entry, 42), UInt32(entry, 24));
                entry = entry[(EntrySize + nameLength + UInt16(entry, 30) + UInt16(entry, 32))..];
            }
        }

        byte[] Read(long start, long length)
        {
            var bytes = new byte[length];
            new PackedFile(pack, path, start, length).ReadExactly(bytes);
            return bytes;
        }

        static int UInt16(ReadOnlySpan<byte> bytes, int at) => BinaryPrimitives.ReadUInt16LittleEndian(bytes[at..]);

        static long UInt32(ReadOnlySpan<byte> bytes, int at) => BinaryPrimitives.ReadUInt32LittleEndian(bytes[at..]);
    }
}
