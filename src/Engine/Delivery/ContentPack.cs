using Pemko.Engine.Resources;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Delivery;

/// <summary>A pack that was delivered: files that are laid out like the built-in ones.</summary>
public sealed class ContentPack
{
    readonly FileSet files;
    readonly Log log;

    internal ContentPack(string place, Log log)
    {
        (Place, files, this.log) = (place, FileSet.At(place, log), log);
        Names = [.. files.Names.Order(StringComparer.Ordinal)];
        Size = Names.Sum(files.LengthOf);
    }

    public string Name => FileSet.NameOf(Place);

    /// <summary>A folder or a file; see <see cref="FileSet"/>.</summary>
    public string Place { get; }

    /// <summary>"Json/cow_layout.json": all files, always in the same order.</summary>
    public IReadOnlyList<string> Names { get; }

    /// <summary>In bytes.</summary>
    public long Size { get; }

    /// <summary>None, and a line in the log, when the file can't be read.</summary>
    public byte[]? Read(string name)
    {
        try
        {
            using var file = files.Open(Names.First(known => known == name));
            var content = new byte[file.Length];
            file.ReadExactly(content);
            return content;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or InvalidOperationException)
        {
            log.Error($"\"{name}\" of the pack {Name} can't be read: {error.Message}");
            return null;
        }
    }
}
