using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using System.Text.Unicode;
using Pemko.Engine.Delivery;
using Pemko.Game.Catalogue;
using Pemko.Game.Catalogue.Files;
using Pemko.Game.Catalogue.Tables;
using Pemko.Game.Shell;

namespace Pemko.Game.Packs;

/// <summary>Gives the pictures that came with the picture packs, and the texts that lie beside them.</summary>
public sealed class SpriteGetter : Singleton<SpriteGetter>
{
    public const string Folder = SpriteSetter.PictureFolder;

    /// <summary>In this mode a picture also says how long it can be drawn.</summary>
    const int LengthsMode = 7;

    UnpackedFiles Files => World.UnpackedFiles;

    /// <summary>The picture's name for <see cref="Picture.Sprite"/>, or none when there is no such picture.</summary>
    public string? GetSprite(int modeid, string imageId, string folderName, string format)
    {
        var id = imageId.Trim();
        var name = Find(id, folderName, format) ?? (World.Resources.Has($"Texture/{folderName}/{id}") ? id : null);
        if (name != null && modeid == LengthsMode) ReadLengths(name);
        return name == null ? null : $"{folderName}/{name}";
    }

    /// <summary>Whether a picture pack brought the picture.</summary>
    public bool isImagePathExist(int modeid, string imageId, string folderName, string format) => Find(imageId.Trim(), folderName, format) != null;

    /// <summary>The table that belongs to a picture, or none.</summary>
    public string? GetCsvFileFromPersistantPath(int modeid, string imageId, string folderName, string format)
    {
        var id = imageId.Trim();
        return Text($"{folderName}/Csv/{id}{format}") ?? Text($"{folderName}/Csv/{id.ToLowerInvariant()}{format}") ?? BuiltIn($"{folderName}/Csv/{id}");
    }

    /// <summary>The layout that belongs to a picture, or none.</summary>
    public string? GetJsonFileFromPersistantPath(int modeid, string imageId, string folderName, string format)
    {
        var name = $"{folderName}/Json/{imageId.Trim().ToLowerInvariant()}_layout";
        return Text(name + format) ?? BuiltIn(name);
    }

    /// <summary>The pictures of an unpacked pack as a table; empty when there is none.</summary>
    internal string Table(string pack) => Text($"{SpriteSetter.TableFolder}/{pack}.csv") ?? "";

    /// <summary>Whether the pack's table is there, and a file for every picture that it names.</summary>
    internal bool IsWhole(string pack) => MasterTable.Read(Table(pack)) is { Count: > 0 } rows && rows.TrueForAll(row => Find(row.Id, Folder, ".png") != null);

    protected override void OnCreated()
    {
        base.OnCreated();
        World.Pictures.AddFolder(Folder, Open);
    }

    string? Find(string id, string folder, string format) => Forms(id).FirstOrDefault(form => Endings(format).Any(ending => Files.Has($"{folder}/{form}{ending}")));

    /// <summary>Tables are not always written as the files are named.</summary>
    static IEnumerable<string> Forms(string id) =>
        id == "" ? [] : [id, id.ToLowerInvariant(), char.ToUpperInvariant(id[0]) + id[1..], char.ToLowerInvariant(id[0]) + id[1..]];

    static string[] Endings(string format) => [format, ".svg", ".jpg"];

    Stream? Open(string file)
    {
        if (file == "borders.json") return new MemoryStream(Borders());
        if (!Files.Has($"{Folder}/{file}")) return null;
        byte[] content = Files.Read($"{Folder}/{file}") is { Length: > 0 } read ? read : [0];        // out of reach: as good as lost
        byte[]? picture = IsPicture(content) ? content : [.. content.Reverse()];
        if (IsLost(content) || !IsPicture(picture)) picture = Rescue(file);
        return picture == null ? null : new MemoryStream(picture);
    }

    static bool IsLost(byte[] content) => content is [0, ..] or [.., 0];

    /// <summary>As it came in its pack. Now that one file is spoilt others may be, too, so all come again at the next start.</summary>
    /// <param name="file">Its path below the pictures' folder.</param>
    byte[]? Rescue(string file)
    {
        UnpackAnew();
        var packs = World.PackStore.Names.Where(name => name.StartsWith("imagebundle", StringComparison.OrdinalIgnoreCase)).Select(World.PackStore.Open);
        return packs.FirstOrDefault(pack => pack?.Names.Contains(file) == true)?.Read(file);
    }

    /// <summary>After a power cut some file systems leave files full of zeros, or only their first part. Without their tables all packs are unpacked anew at the next start.</summary>
    void UnpackAnew()
    {
        foreach (var table in Files.In(SpriteSetter.TableFolder)) Files.Expire(table);
    }

    /// <summary>What somebody put there as it is begins like any picture. Drawings are texts, and damaged ones mostly aren't.</summary>
    static bool IsPicture(ReadOnlySpan<byte> content) =>
        content[0] is 0x89 or 0xff || (content.StartsWith("<svg"u8) || content.StartsWith("<?xml"u8)) && !content.Contains((byte)0) && Utf8.IsValid(content);

    string? Text(string name)
    {
        if (!Files.Has(name)) return null;
        byte[] content = Files.Read(name) ?? [0];
        try
        {
            if (!IsLost(content) && DataEncryptor.Decrypt(Encoding.UTF8.GetString(content)) is var text && MakesSense(name, text)) return text;
        }
        catch (CryptographicException) { }
        return Rescue(name[(name.IndexOf('/') + 1)..]) is { } whole ? Encoding.UTF8.GetString(whole) : null;
    }

    /// <summary>Layouts are objects, and lengths are numbers.</summary>
    static bool MakesSense(string name, string text) => name.EndsWith(".json", StringComparison.Ordinal) ? text is ['{', ..]
        : !name.StartsWith($"{Folder}/Csv/", StringComparison.Ordinal) || text.Split('\n')[0].Split(',').All(length => float.TryParse(length, out _));

    string? BuiltIn(string name) => World.Resources.Has(name) ? World.Resources.Text(name) : null;

    void ReadLengths(string name)
    {
        CSVDataReader.Instance.imageSize_mode7.Clear();
        if (LengthTable(name) is [_, _, .. var lengths]) CSVDataReader.Instance.imageSize_mode7.AddRange(lengths);
    }

    /// <summary>First the two ends that keep their form when the picture is stretched, then the lengths that it may have.</summary>
    string[] LengthTable(string name) =>
        GetCsvFileFromPersistantPath(0, name, Folder, ".csv")?.Split('\n')[0].Split(',', StringSplitOptions.TrimEntries) ?? [];

    /// <summary>
    /// The ends of all pictures that can be stretched, as the library reads them: left, top, right, bottom. Tall ones have a T at the end of their names; the tables of
    /// built-in ones begin with the upper end.
    /// </summary>
    byte[] Borders()
    {
        var borders = new Dictionary<string, float[]>();
        Add(World.Resources.In($"{Folder}/Csv"), isBuiltIn: true);
        Add(Files.In($"{Folder}/Csv"), isBuiltIn: false);
        return JsonSerializer.SerializeToUtf8Bytes(borders);

        void Add(IEnumerable<string> tables, bool isBuiltIn)
        {
            foreach (var name in tables.Select(Path.GetFileNameWithoutExtension).OfType<string>())
            {
                if (LengthTable(name) is not [var one, var other, ..]) continue;
                var (first, last) = (float.Parse(one), float.Parse(other));
                borders[name] = !name.EndsWith("_T", StringComparison.Ordinal) ? [first, 0, last, 0] : isBuiltIn ? [0, first, 0, last] : [0, last, 0, first];
            }
        }
    }
}
