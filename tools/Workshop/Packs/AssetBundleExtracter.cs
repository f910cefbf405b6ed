using Pemko.Engine.Delivery;
using Pemko.Engine.Device;
using Pemko.Engine.Resources.Pictures;
using Pemko.Engine.Sound;
using Pemko.Engine.Time;
using SkiaSharp;

namespace Pemko.Workshop.Packs;

/// <summary>
/// Lays out the sounds, pictures and plain bytes of a pack as files that every program reads, a few a frame. Their bytes stand backwards, as the game stores its
/// pictures on a family's device.
/// </summary>
sealed class AssetBundleExtracter
{
    const int FilesAtOnce = 30;

    /// <summary>Each pack once.</summary>
    readonly HashSet<string> lstCurrentLaunchExtractedBundle = [];

    /// <summary>Into a folder with the pack's name. What else lies there is somebody's own, so then nothing is written.</summary>
    /// <param name="callBack">Hears true in the end, also when there was nothing to do.</param>
    public IEnumerator<Wait> ExtractAssetBundleAtPath(ContentPack? pack, string rootPath, Action<bool>? callBack)
    {
        if (pack != null && lstCurrentLaunchExtractedBundle.Add(pack.Name))
        {
            var (folder, files) = (Path.Combine(rootPath, StorageName.Check(pack.Name)), new Dictionary<string, byte[]>());
            for (int i = 0; i < pack.Names.Count; i++)
            {
                if (i % FilesAtOnce == 0) yield return Wait.EndOfFrame;
                if (Convert(pack.Names[i], pack.Read(pack.Names[i]) ?? []) is not var (ending, content)) continue;
                Array.Reverse(content);
                files[Path.GetFileNameWithoutExtension(pack.Names[i]) + ending] = content;
            }
            if (files.Count == 0) throw new IOException($"{pack.Name} has no sounds or pictures");
            if (Directory.Exists(folder) && Directory.EnumerateFileSystemEntries(folder).FirstOrDefault(other => !files.ContainsKey(Path.GetFileName(other))) is { } own)
                throw new IOException($"{own} lies where the pack would go: choose another folder");
            NewFiles.Write(folder, files);
        }
        callBack?.Invoke(true);
        yield return Wait.Frame;
    }

    public static byte[] AudioClipToBytes(SoundClip clip) => Wave.Of(clip).Write();

    /// <summary>None for what is neither, or is damaged.</summary>
    static (string Ending, byte[] Content)? Convert(string name, byte[] content)
    {
        switch (Path.GetExtension(name).ToLowerInvariant())
        {
            case ".ogg" or ".opus":
                var clip = new SoundClip(name, () => new MemoryStream(content));
                return clip.Length > 0 ? (".wav", AudioClipToBytes(clip)) : null;
            case ".svg":
                return Drawn(content) is { } picture ? (".png", picture) : null;
            case ".png" or ".jpg" or ".bytes" or ".wav":
                return (Path.GetExtension(name).ToLowerInvariant(), content);
            default:
                return null;
        }
    }

    static byte[]? Drawn(byte[] content)
    {
        try
        {
            using var image = new PictureFiles(file => file == "picture.svg" ? new MemoryStream(content) : null).Read("picture")!.Draw(1);
            using var png = image.Encode(SKEncodedImageFormat.Png, 100);
            return png.ToArray();
        }
        catch (Exception damaged) when (damaged is FormatException or System.Xml.XmlException) { return null; }
    }
}
