using System.Text;
using Pemko.Engine.Delivery;
using Pemko.Game.Catalogue.Files;

namespace Pemko.Game.Packs;

/// <summary>
/// Unpacks picture packs, a few files a frame: each picture gets a file of its own, and beside them lie the tables and layouts that belong to single ones.
/// Pictures are stored backwards, so that no gallery of the device shows them, and layouts enciphered.
/// </summary>
public sealed class SpriteSetter(World world)
{
    public const string PictureFolder = "imagebundle1", TableFolder = "LevelCsv";

    const int FilesAtOnce = 30;

    UnpackedFiles Files => world.UnpackedFiles;

    /// <param name="callBack">Hears whether all pictures were stored, whether any text was, and the pack's table of pictures.</param>
    public IEnumerator<Wait> SaveAssetBundleSprite(ContentPack? bundle, Action<bool, bool, string> callBack)
    {
        if (bundle != null) return Save(bundle.Names, bundle.Read, (file, content) => Store(file, content, PictureFolder, $"{TableFolder}/{file}", tablesArePlain: true), callBack);
        world.Log.Error("bundle is null");
        return Enumerable.Empty<Wait>().GetEnumerator();
    }

    /// <summary>The same for a pack that lies unpacked among the game's files, and goes from there. Its tables are enciphered like the layouts.</summary>
    public IEnumerator<Wait> SaveS3Sprite(string zipName, Action<bool, bool, string> callback, string imagefolderName, string csvFolderName, string zipfolderName)
    {
        string[] files = [.. Files.In($"{zipfolderName}/{zipName}").Order(StringComparer.Ordinal)];
        var steps = Save(files, Files.Read, (file, content) => Store(file, content, imagefolderName, $"{csvFolderName}/{zipName}.csv", tablesArePlain: false), callback);
        while (steps.MoveNext()) yield return steps.Current;
        foreach (var file in files) Files.Delete(file);
    }

    static IEnumerator<Wait> Save(IReadOnlyList<string> names, Func<string, byte[]?> read, Func<string, byte[], bool> store, Action<bool, bool, string> callBack)
    {
        var (allPictures, texts, table) = (true, false, "");
        yield return Wait.EndOfFrame;
        for (int i = 0; i < names.Count; i++)
        {
            var file = Path.GetFileName(names[i]);
            var content = read(names[i]) ?? [];
            var isStored = content.Length > 0 && store(file, content);
            if (IsPicture(file)) allPictures &= isStored;
            else texts |= isStored;
            if (IsTable(file)) table = Encoding.UTF8.GetString(content);
            if ((i + 1) % FilesAtOnce == 0) yield return Wait.EndOfFrame;
        }
        callBack(allPictures, texts, table);
    }

    /// <param name="table">What the table of all pictures is called from now on.</param>
    bool Store(string file, byte[] content, string folder, string table, bool tablesArePlain)
    {
        if (IsTable(file)) return Files.Write(table, tablesArePlain ? content : Enciphered(content));
        if (IsPicture(file)) return Files.Write($"{folder}/{(file.EndsWith(".bytes", StringComparison.Ordinal) ? Path.ChangeExtension(file, ".jpg") : file)}", Backwards(content));
        return Path.GetExtension(file) switch
        {
            ".csv" => Files.Write($"{folder}/Csv/{file}", tablesArePlain ? content : Enciphered(content)),
            ".json" => Files.Write($"{folder}/Json/{file}", Enciphered(content)),
            _ => false,
        };
    }

    static byte[] Enciphered(byte[] text) => Encoding.UTF8.GetBytes(DataEncryptor.Encrypt(Encoding.UTF8.GetString(text)));

    /// <summary>Also one that is carried as plain bytes.</summary>
    static bool IsPicture(string file) => Path.GetExtension(file) is ".svg" or ".png" or ".jpg" or ".bytes";

    static bool IsTable(string file) => file.EndsWith(".csv", StringComparison.Ordinal) && file.Contains("imagebundle", StringComparison.OrdinalIgnoreCase);

    static byte[] Backwards(byte[] content)
    {
        Array.Reverse(content);
        return content;
    }
}
