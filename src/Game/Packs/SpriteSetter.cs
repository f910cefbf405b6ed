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

    /// <param name="callBack">Hears whether all pictures were stored, whether any text was, and the pack's table of pictures.</param>
    public IEnumerator<Wait> SaveAssetBundleSprite(ContentPack? bundle, Action<bool, bool, string> callBack)
    {
        if (bundle == null)
        {
            world.Log.Error("bundle is null");
            yield break;
        }
        var (allPictures, texts, table) = (true, false, "");
        yield return Wait.EndOfFrame;
        for (int i = 0; i < bundle.Names.Count; i++)
        {
            var file = Path.GetFileName(bundle.Names[i]);
            var content = bundle.Read(bundle.Names[i]) ?? [];
            var isStored = content.Length > 0 && Store(file, content);
            if (IsPicture(file)) allPictures &= isStored;
            else texts |= isStored;
            if (IsTable(file)) table = Encoding.UTF8.GetString(content);
            if ((i + 1) % FilesAtOnce == 0) yield return Wait.EndOfFrame;
        }
        callBack(allPictures, texts, table);
    }

    bool Store(string file, byte[] content)
    {
        if (IsTable(file)) return Write($"{TableFolder}/{file}", content);
        if (IsPicture(file)) return Write($"{PictureFolder}/{file}", Backwards(content));
        return Path.GetExtension(file) switch
        {
            ".csv" => Write($"{PictureFolder}/Csv/{file}", content),
            ".json" => Write($"{PictureFolder}/Json/{file}", Encoding.UTF8.GetBytes(DataEncryptor.Encrypt(Encoding.UTF8.GetString(content)))),
            _ => false,
        };
    }

    bool Write(string name, byte[] content) => world.UnpackedFiles.Write(name, content);

    static bool IsPicture(string file) => Path.GetExtension(file) is ".svg" or ".png" or ".jpg";

    static bool IsTable(string file) => file.EndsWith(".csv", StringComparison.Ordinal) && file.Contains("imagebundle", StringComparison.OrdinalIgnoreCase);

    static byte[] Backwards(byte[] content)
    {
        Array.Reverse(content);
        return content;
    }
}
