namespace Pemko.Engine.Device;

/// <summary>
/// The game's own files, by names such as "children/Mia.xml". Each is written whole and keeps its previous version, which takes its place when
/// the newest one turns out damaged. Names that lead out of the folder are refused.
/// </summary>
public interface IStorage
{
    /// <summary>The newest good version, or null when there is none.</summary>
    byte[]? Read(string name);

    /// <summary>Hands the content over: don't change the bytes afterwards.</summary>
    void Write(string name, byte[] content);

    /// <summary>What is written and deleted until the result is disposed of comes into the folder as one: all of it or nothing.</summary>
    IDisposable Together();

    /// <summary>Puts a damaged newest version out of the way without losing it; <see cref="Read"/> then gives the one before.</summary>
    void SetAside(string name);

    /// <summary>Removes every version.</summary>
    void Delete(string name);

    /// <summary>Names of all files in a folder and below it, in order.</summary>
    IReadOnlyList<string> List(string folder = "");

    /// <summary>Returns when everything written so far is safe, or can't be.</summary>
    void Flush();
}
