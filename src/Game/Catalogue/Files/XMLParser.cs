using System.Text;
using System.Xml;
using System.Xml.Linq;

namespace Pemko.Game.Catalogue.Files;

/// <summary>
/// The one way to the game's XML files: those that are built in, and those in the family's folder, which may be enciphered as a whole. A file that was
/// stored plain is read all the same; a damaged one is set aside and counts as missing, or as what it was before.
/// </summary>
public static class XMLParser
{
    public enum FileLocation { ApplicationResource = 1, PersistantResource = 2 }

    public enum PersistantDirectory { CommonLevels, SpecialLevels, Episodelevels, None }

    static readonly XmlReaderSettings safe = new() { DtdProcessing = DtdProcessing.Prohibit, XmlResolver = null };

    static World World => World.Current;

    static IStorage Storage => World.Storage;

    /// <param name="directoryName">A folder of the family's files, stored under its enciphered name; "None" for the files beside them.</param>
    public static XDocument? ParseXML(string path, FileLocation location, bool isEncrypted, string directoryName = nameof(PersistantDirectory.None)) => location switch
    {
        FileLocation.PersistantResource => Storage.Load(InDirectory(directoryName, path), bytes => Read(bytes, isEncrypted), World.Log, "an XML file"),
        FileLocation.ApplicationResource => BuiltIn(path),
        _ => null,
    };

    /// <summary>None, and a line in the log, when the file is missing or damaged.</summary>
    internal static XDocument? BuiltIn(string path)
    {
        if (World.Resources.Text(path) is not { } text) return null;
        try { return Parse(text); }
        catch (XmlException error)
        {
            World.Log.ErrorOnce($"\"{path}\" is damaged: {error.Message}");
            return null;
        }
    }

    /// <summary>Always true for what is built in.</summary>
    public static bool fileExists(string path, FileLocation location) => location == FileLocation.ApplicationResource || Storage.Read(path) != null;

    public static bool FileExistsInDirectory(string fileName, string directoryName, bool doEncrypt) =>
        Storage.Read((doEncrypt ? DataEncryptor.GetEncryptedString(directoryName) : directoryName) + "/" + fileName) != null;

    /// <summary>Begins a file of the family with what is built in.</summary>
    public static XDocument? CreateXMl(XDocument? ignored, string fileName, string resourcePath)
    {
        if (BuiltIn(resourcePath) is not { } template) return null;
        SaveXML(template, fileName, true);
        return template;
    }

    public static void SaveXML(XDocument document, string fileName, bool doEncrypt) => Storage.Write(fileName, Write(document, doEncrypt));

    public static void SaveXMLToPath(XDocument document, string fileName, string directoryName, bool doEncrypt) =>
        Storage.Write(InDirectory(directoryName, fileName), Write(document, doEncrypt));

    public static void deleteFile(string path, FileLocation location)
    {
        if (location == FileLocation.PersistantResource) Storage.Delete(path);
    }

    /// <summary>Throws when it is damaged.</summary>
    internal static XDocument Read(byte[] content, bool isEncrypted)
    {
        var text = Encoding.UTF8.GetString(content).TrimStart('\uFEFF');
        return Parse(isEncrypted ? DataEncryptor.Decrypt(text) : text);
    }

    internal static byte[] Write(XDocument document, bool doEncrypt)
    {
        var text = document.ToString();
        return Encoding.UTF8.GetBytes(doEncrypt ? DataEncryptor.Encrypt(text) : text);
    }

    /// <summary>Nothing that a file names outside of itself is fetched.</summary>
    static XDocument Parse(string text)
    {
        using var reader = XmlReader.Create(new StringReader(text), safe);
        return XDocument.Load(reader);
    }

    static string InDirectory(string directoryName, string path) =>
        directoryName == nameof(PersistantDirectory.None) ? path : DataEncryptor.GetEncryptedString(directoryName) + "/" + path;
}
