using System.IO.Compression;
using System.Security.Cryptography;
using Pemko.Engine.Device;
using Pemko.Engine.Resources.Preparing;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Delivery;

/// <summary>
/// Packs that came from an address instead of the store, each in one version. They bring pictures, sounds and tables; whatever else lies in an archive, or
/// wants to lie elsewhere, is left out, so that nothing of it can ever act.
/// </summary>
public sealed class KeptPacks
{
    public const int HashDigits = 32;

    static readonly string[] kinds = [".svg", ".png", ".jpg", ".ogg", ".opus", ".csv", ".json", ".txt", ".bytes"];

    readonly string? folder;
    readonly World world;
    readonly Lock gate = new();

    /// <summary>Keeps none.</summary>
    internal KeptPacks(World world) : this(world, null) { }

    public KeptPacks(World world, string? folder) => (this.folder, this.world) = (folder, world);

    public ContentPack? Open(string name) => FolderOf(name) is { } pack ? new(Path.Combine(pack, name), world.Log) : null;

    /// <summary>Checks and unpacks it beside the game, which a thousand pictures would hold up.</summary>
    /// <param name="hash">The first digits of the archive's SHA-256; its version is called so, too.</param>
    /// <returns>None when the archive is another one, or can't be unpacked; the log then tells why.</returns>
    public Task<ContentPack?> Keep(string name, string hash, byte[] archive) =>
        world.Service<Backstage>().Run(() => Convert.ToHexStringLower(SHA256.HashData(archive))[..HashDigits] == hash ? Unpack(name, hash, archive) : null);

    ContentPack? Unpack(string name, string version, byte[] archive)
    {
        if (folder == null || !StorageName.IsSafe(name)) return null;
        using var alone = gate.EnterScope();
        var (pack, unfinished) = (Path.Combine(folder, name), Path.Combine(folder, "unfinished"));
        try
        {
            Remove(unfinished);
            Unpack(archive, Path.Combine(unfinished, version, name));
            Remove(pack);
            Directory.Move(unfinished, pack);
            return Open(name);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            world.Log.Error($"The pack {name} can't be unpacked: {WholeFiles.Reason(error)}");
            try { Remove(unfinished); }         // on a full disk it would keep the family's own files out
            catch (Exception again) when (again is IOException or UnauthorizedAccessException) { }
            return null;
        }
    }

    string? FolderOf(string name) =>
        folder != null && StorageName.IsSafe(name) && Directory.Exists(Path.Combine(folder, name)) ? Directory.GetDirectories(Path.Combine(folder, name)).FirstOrDefault() : null;

    /// <summary>Whatever wants to lie elsewhere than in the folder is left out.</summary>
    internal static void Unpack(byte[] archive, string target)
    {
        Directory.CreateDirectory(target);
        using var packed = new ZipArchive(new MemoryStream(archive));
        foreach (var entry in packed.Entries)
        {
            if (!StorageName.IsSafe(entry.FullName) || !kinds.Contains(Path.GetExtension(entry.Name))) continue;
            var file = Path.Combine(target, entry.FullName);
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            entry.ExtractToFile(file);
        }
    }

    static void Remove(string folder)
    {
        if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
    }
}
