using Pemko.Engine.Resources.Pictures;
using Pemko.Game.Shell;
using Pemko.Game.Catalogue;

namespace Pemko.Game.Packs;

/// <summary>Gives the pictures that came with the picture packs, and the texts that lie beside them.</summary>
public sealed class SpriteGetter : Singleton<SpriteGetter>
{
    /// <summary>All picture packs are unpacked into this folder.</summary>
    public const string Folder = "imagebundle1";

    ResourceLibrary packs = null!;

    /// <summary>The picture's name for <see cref="Picture.Sprite"/>, or none when there is no such picture.</summary>
    public string? GetSprite(int modeid, string imageId, string folderName, string format)
    {
        var name = Forms(imageId.Trim()).FirstOrDefault(form => FileOf(form, format) != null);
        if (name == null && World.Resources.Has($"Texture/{folderName}/{imageId.Trim()}")) name = imageId.Trim();
        if (name != null && modeid == 7) ReadLengths(name);
        return name == null ? null : $"{folderName}/{name}";
    }

    /// <summary>Whether a picture pack brought the picture.</summary>
    public bool isImagePathExist(int modeid, string imageId, string folderName, string format) =>
        Forms(imageId.Trim()).Any(form => FileOf(form, format) != null);

    /// <summary>The table that belongs to a picture, or none.</summary>
    public string? GetCsvFileFromPersistantPath(int modeid, string imageId, string folderName, string format) =>
        Text($"Csv/{imageId.Trim()}{format}") ?? Text($"Csv/{imageId.Trim().ToLowerInvariant()}{format}");

    /// <summary>The layout that belongs to a picture, or none.</summary>
    public string? GetJsonFileFromPersistantPath(int modeid, string imageId, string folderName, string format) =>
        Text($"Json/{imageId.Trim().ToLowerInvariant()}_layout{format}");

    internal string? Table(string pack) => packs.Has($"{pack}/{pack}.csv") ? packs.Text($"{pack}/{pack}.csv") : null;

    protected override void OnCreated()
    {
        base.OnCreated();
        packs = new(World.Log);
        if (ContentFolder.Find("Packs") is { } folder) packs.Add(folder);
        World.Pictures.AddFolder(Folder, Open);
    }

    /// <summary>Tables are not always written as the files are named.</summary>
    static IEnumerable<string> Forms(string id) =>
        id == "" ? [] : [id, id.ToLowerInvariant(), char.ToUpperInvariant(id[0]) + id[1..], char.ToLowerInvariant(id[0]) + id[1..]];

    string? FileOf(string name, string format) =>
        ((string[])[format, ".svg", ".jpg"]).Select(ending => Find(name + ending)).FirstOrDefault(file => file != null);

    string? Find(string file)
    {
        for (int pack = 1; pack <= 5; pack++)
            if (packs.Has($"imagebundle{pack}/{file}")) return $"imagebundle{pack}/{file}";
        return null;
    }

    Stream? Open(string file) => Find(file) is { } found ? packs.TryOpen(found) : null;

    string? Text(string file) => Find(file) is { } found ? packs.Text(found) : null;

    /// <summary>The first two numbers are the ends that keep their form when the picture is stretched; the lengths follow.</summary>
    void ReadLengths(string name)
    {
        if (CSVDataReader.Instance is not { } catalogue) return;
        catalogue.imageSize_mode7.Clear();
        if (GetCsvFileFromPersistantPath(0, name, Folder, ".csv")?.Split('\n')[0].Split(',', StringSplitOptions.TrimEntries) is [_, _, .. var lengths])
            catalogue.imageSize_mode7.AddRange(lengths);
    }
}
