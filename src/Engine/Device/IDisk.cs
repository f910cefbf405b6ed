namespace Pemko.Engine.Device;

/// <summary>The few things that a <see cref="FolderStorage"/> does with a disk, by names below its folder. Each of them may fail.</summary>
public interface IDisk
{
    bool Has(string file);

    byte[] Read(string file);

    /// <summary>Returns when the content would outlast a power cut.</summary>
    void Write(string file, byte[] content);

    void Move(string file, string to);

    /// <summary>A file that isn't there is no fault.</summary>
    void Delete(string file);

    /// <summary>All files, also those in folders.</summary>
    IEnumerable<string> Files();
}
